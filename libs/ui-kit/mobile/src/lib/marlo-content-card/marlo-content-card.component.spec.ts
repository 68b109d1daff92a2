/*
 * Checks which parts of the card appear for which inputs, what replaces a picture that fails, and
 * that a tap on the heart stays with the heart. The helper sets the inputs after a first render,
 * so the card must also follow later changes.
 */
import { TestBed } from '@angular/core/testing';
import { MarloContentCardComponent } from './marlo-content-card.component';

const cart = { isRecommendedCart: true, recommendedCartIsoCountryCode: 'FR', recommendedCartEstimatedPrice: '€ 84' };

describe('MarloContentCardComponent', () => {
  async function show(inputs: object) {
    const fixture = TestBed.createComponent(MarloContentCardComponent);
    fixture.autoDetectChanges();
    Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
    await fixture.whenStable();
    const element = fixture.nativeElement as HTMLElement;
    // A function, because the page changes after an image error. The names come out in the order
    // of this list, not of the page, so expected strings must keep to it.
    const parts = () =>
      ['img.component__picture', 'div.component__picture', 'marlo-flag', '.component__shares']
        .filter(part => element.querySelector(part))
        .join(' ');
    return { fixture, element, parts };
  }

  // A recommended cart shows its flag where the placeholder would be, and next to a picture if
  // there is one. A share count of 0 shows no shares.
  it.each([
    [{}, 'div.component__picture'],
    [{ imageSrc: '/a.png', shareCount: 0 }, 'img.component__picture'],
    [{ imageSrc: '/a.png', shareCount: 3 }, 'img.component__picture .component__shares'],
    [cart, 'marlo-flag'],
    [{ ...cart, imageSrc: '/a.png' }, 'img.component__picture marlo-flag'],
  ])('with %o shows %s', async (inputs, shown) => {
    expect((await show(inputs)).parts()).toBe(shown);
  });

  it('shows the type’s icon for a picture that does not load', async () => {
    const { fixture, element, parts } = await show({ imageSrc: '/gone.png' });
    element.querySelector('img')!.dispatchEvent(new Event('error'));
    await fixture.whenStable();
    expect(parts()).toBe('div.component__picture');
  });

  it('keeps a tap on the heart from the card', async () => {
    const { fixture, element } = await show({});
    const heard: string[] = [];
    fixture.componentInstance.onFavourite.subscribe(() => heard.push('favourite'));
    // This listener sits on the card's own tag, where the click would arrive by bubbling; it would
    // then add a second entry.
    element.addEventListener('click', () => heard.push('card'));
    element.querySelector('button')!.click();
    expect(heard).toEqual(['favourite']);
  });
});
