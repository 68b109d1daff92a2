import { ElementRef, Signal, effect, signal } from '@angular/core';

/**
 * For long lists whose entries differ in height: how many to draw. It grows by `step` whenever the element at the
 * list's end comes into sight, and up to `atLeast` also unseen, a step a frame. Call it where `inject` works.
 */
export function drawnCount(
  end: Signal<ElementRef<HTMLElement> | undefined>,
  step: number,
  atLeast = step,
): Signal<number> {
  const drawn = signal(step);
  // watched anew after each step, since the end may still be in sight
  effect(onCleanup => {
    const element = end()?.nativeElement;
    const count = drawn();
    if (element) {
      const observer = new IntersectionObserver(entries => {
        if (count < atLeast || entries.some(({ isIntersecting }) => isIntersecting)) {
          drawn.set(count + step);
        }
      });
      observer.observe(element);
      onCleanup(() => observer.disconnect());
    }
  });
  return drawn.asReadonly();
}
