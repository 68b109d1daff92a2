const SLIDE = { duration: 600, easing: 'ease' };

/**
 * Notes where the chips of an area stand. The function that it gives lets them slide from there
 * to where they stand by then; a new chip comes from `origin`.
 */
export function measureChips(area: HTMLElement, origin: HTMLElement): () => void {
  const inputLocation = origin.getBoundingClientRect();
  const first = new Map(Array.from(area.children, chip => [chip, chip.getBoundingClientRect()]));
  const areaBefore = area.getBoundingClientRect();

  return () => {
    if (!('animate' in area) || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      return;
    }
    const chips = Array.from(area.children);
    // a slide under way would falsify the measuring
    chips.forEach(chip => chip.getAnimations().forEach(slide => slide.cancel()));
    const last = chips.map(chip => chip.getBoundingClientRect());
    // a sheet grows upwards, and the chips go along with it
    const areaShift = area.getBoundingClientRect().top - areaBefore.top;
    chips.forEach((chip, index) => {
      const { left, top } = first.get(chip) ?? inputLocation;
      const shift = `translate(${left - last[index].left}px, ${top + areaShift - last[index].top}px)`;
      chip.animate({ transform: [shift, 'none'] }, SLIDE);
    });
  };
}
