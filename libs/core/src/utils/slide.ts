import { prefersReducedMotion } from './display-settings';

const SLIDE = { duration: 600, easing: 'ease' };

/**
 * Notes where the items of an area stand. The function that it gives lets them slide from there
 * to where they stand by then; a new item comes from `origin`.
 */
export function measureSlide(area: HTMLElement, origin: HTMLElement): () => void {
  const inputLocation = origin.getBoundingClientRect();
  const first = new Map(Array.from(area.children, item => [item, item.getBoundingClientRect()]));
  const areaBefore = area.getBoundingClientRect();

  return () => {
    if (!('animate' in area) || prefersReducedMotion()) {
      return;
    }
    const items = Array.from(area.children);
    // a slide under way would falsify the measuring
    items.forEach(item => item.getAnimations().forEach(slide => slide.cancel()));
    const last = items.map(item => item.getBoundingClientRect());
    // a sheet grows upwards, and the items go along with it
    const areaShift = area.getBoundingClientRect().top - areaBefore.top;
    items.forEach((item, index) => {
      const { left, top } = first.get(item) ?? inputLocation;
      const shift = `translate(${left - last[index].left}px, ${top + areaShift - last[index].top}px)`;
      item.animate({ transform: [shift, 'none'] }, SLIDE);
    });
  };
}
