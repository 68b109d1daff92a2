/** In CSS pixels, from the viewport's corner. */
export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

const CARD = { duration: 350, easing: 'ease' };
const BACKGROUND = { duration: 250, easing: 'ease' };

/** The card flies in from the row that was tapped. */
export function enterTransition(card: HTMLElement, row: Box): void {
  const { left, top } = card.getBoundingClientRect();
  card.animate({ transform: [`translate(${row.left - left}px, ${row.top - top}px)`, 'none'] }, CARD);
}

/** The row grows into the whole screen. */
export function enterBackgroundTransition(
  background: HTMLElement,
  { left, top, width, height }: Box,
  timing = BACKGROUND,
): void {
  background.animate(
    {
      width: [`${width}px`, '100%'],
      height: [`${height}px`, '100%'],
      transform: [`translate(${left}px, ${top}px)`, 'none'],
    },
    timing,
  );
}

/** Appears once the card is nearly in its place. */
export function fadeIn(element: Element): void {
  element.animate({ opacity: [0, 0, 1] }, CARD);
}
