import { Box, enterBackgroundTransition, fadeIn } from '../../../tasks/doing/task-actions-modal/enter-transition';

/** Where the tapped row, its avatar and its name stood on the screen. */
export type HeaderCoords = Record<'wrapper' | 'avatar' | 'name', Box>;

interface Parts {
  background: HTMLElement;
  avatar?: HTMLElement;
  name?: HTMLElement;
  /** What has no place in the row, and would hang in the air while the background grows. */
  rest: Element[];
}

const TIMING = { duration: 300, easing: 'ease' };
const NAME_SCALE = 0.7;

/** Grows the profile out of the row that was tapped, or without one out of the corner. */
export function flyIn(host: HTMLElement, { background, avatar, name, rest }: Parts, from?: HeaderCoords): void {
  // the modal may still be on its way: it comes to rest in the middle of the window
  const frame = host.getBoundingClientRect();
  const [left, top] = [(innerWidth - frame.width) / 2, (innerHeight - frame.height) / 2];

  const glide = (element: HTMLElement | undefined, start: Box | undefined, scale: number) => {
    if (element && start) {
      const own = element.getBoundingClientRect();
      const x = start.left - (own.left - frame.left + left);
      const y = start.top - (own.top - frame.top + top);
      element.style.transformOrigin = '0 0';
      element.animate({ transform: [`translate(${x}px, ${y}px) scale(${scale})`, 'none'] }, TIMING);
    }
  };
  glide(avatar, from?.avatar, 1);
  glide(name, from?.name, NAME_SCALE);

  const row = from?.wrapper ?? { left, top, width: 0, height: 0 };
  enterBackgroundTransition(
    background,
    { left: row.left - left, top: row.top - top, width: row.width, height: row.height },
    TIMING,
  );
  rest.forEach(fadeIn);
}
