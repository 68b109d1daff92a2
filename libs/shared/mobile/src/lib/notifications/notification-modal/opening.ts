/** The size of the header's bell, and of the disc that grows out of it. */
const BELL_SIZE = 30;

/** The bell flies from the header into its place. */
export function enterBellTransition(bell: HTMLElement, from: DOMRect): Animation {
  const { left, top } = bell.getBoundingClientRect();
  return bell.animate(
    {
      transform: [`translate(${from.left - left}px, ${from.top - top}px) scale(0.8)`, 'translate(0, 0) scale(1)'],
      transformOrigin: ['0 0', '0 0'],
    },
    { duration: 300, easing: 'ease' },
  );
}

/** A disc grows out of the header's bell until it covers the screen. */
export function enterBackgroundTransition(background: HTMLElement, { left, top }: DOMRect): Animation {
  const place = `translate(${left}px, ${top}px)`;
  const scale = (Math.max(innerWidth, innerHeight) / BELL_SIZE) * 4;
  return background.animate(
    { transform: [`${place} scale(1)`, `${place} scale(${scale})`] },
    { duration: 500, easing: 'ease', fill: 'forwards' },
  );
}
