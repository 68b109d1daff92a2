export const DOUBLE_TAP_MS = 400;
const DOUBLE_TAP_PX = 32;

interface Screen {
  modal: Element | null;
  step?: string;
}

const screenOf = (target: Element): Screen => ({
  modal: target.closest('ion-modal'),
  step: target.closest<HTMLElement>('[data-step]')?.dataset['step'],
});

/**
 * Modals and rows come and go between the two taps of a double tap, and the second would press whatever is under the
 * finger by then: the next row's "delete", say. This drops it, until the function that it gives is called.
 * Where a button stays and the screen above it changes, `data-step` names the screen. A busy phone may draw the next one
 * only after both taps, so there the second is dropped in any case.
 */
export function dropStrayTaps(): () => void {
  let isFinger = false;
  let first: { tap: MouseEvent; screen: Screen; button: Element | null } | undefined;

  // not every phone counts a finger's taps in `detail`
  const repeats = (tap: MouseEvent, before: MouseEvent) =>
    isFinger
      ? tap.timeStamp - before.timeStamp < DOUBLE_TAP_MS &&
        Math.hypot(tap.clientX - before.clientX, tap.clientY - before.clientY) < DOUBLE_TAP_PX
      : tap.detail > 1;

  const onPointerDown = ({ pointerType }: PointerEvent) => (isFinger = pointerType === 'touch');
  const onClick = (tap: MouseEvent) => {
    const target = tap.target as Element;
    const screen = screenOf(target);
    const hasChanged = !!first && (screen.modal !== first.screen.modal || screen.step !== first.screen.step);
    if (first && (hasChanged || screen.step || first.button?.isConnected === false) && repeats(tap, first.tap)) {
      tap.preventDefault();
      tap.stopPropagation();
    } else {
      first = { tap, screen, button: target.closest('button') };
    }
  };

  document.addEventListener('pointerdown', onPointerDown, true);
  document.addEventListener('click', onClick, true);
  return () => {
    document.removeEventListener('pointerdown', onPointerDown, true);
    document.removeEventListener('click', onClick, true);
  };
}
