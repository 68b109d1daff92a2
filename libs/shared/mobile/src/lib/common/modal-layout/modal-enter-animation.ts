import { Animation, createAnimation } from '@ionic/angular/standalone';

/** A short fade, for modals whose content draws its own entrance. */
export function modalEnterAnimation(rootElement: HTMLElement): Animation {
  const wrapper = createAnimation()
    .addElement(rootElement.shadowRoot!.querySelector('.modal-wrapper')!)
    .keyframes([
      { offset: 0, opacity: '0', transform: 'none' },
      { offset: 1, opacity: '1', transform: 'translate3d(0px, 0, 0px)' },
    ]);
  return createAnimation().addElement(rootElement).easing('ease').duration(50).addAnimation(wrapper);
}
