/*
 * Tests the members of the web kit through their rendered DOM, their inputs and their outputs.
 * Most tests put one component up with place, act on it by native events or by its own methods,
 * and read the result with the `all` that place returns. PageComponent serves the tests that need
 * members working together in a template. Globals that a test replaces are put back after it.
 */
import { Component, Type, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarloButtonNewComponent } from './marlo-button-new/marlo-button-new.component';
import { MarloButtonComponent } from './marlo-button/marlo-button.component';
import { MarloCarouselComponent } from './marlo-carousel/marlo-carousel.component';
import { MarloCenterModalComponent } from './marlo-center-modal/marlo-center-modal.component';
import { MarloCheckboxComponent } from './marlo-checkbox/marlo-checkbox.component';
import { MarloInfoTooltipComponent } from './marlo-info-tooltip/marlo-info-tooltip.component';
import { MarloInputComponent } from './marlo-input/marlo-input.component';
import { MarloLineGraphComponent } from './marlo-line-graph/marlo-line-graph.component';
import { MarloProductStackerComponent } from './marlo-product-stacker/marlo-product-stacker.component';
import { MarloRadiosComponent } from './marlo-radios/marlo-radios.component';
import { UiKitWebModule } from './ui-kit-web.module';

/**
 * Sets the inputs before the first change detection, so the component starts with them. `all`
 * detects changes before it queries, so a test sees the effect of its last step without asking for
 * it.
 */
async function place<T>(type: Type<T>, inputs: Record<string, unknown> = {}) {
  const fixture = TestBed.createComponent(type);
  Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  fixture.autoDetectChanges();
  await fixture.whenStable();
  const all = <E = HTMLElement>(selector: string) => {
    fixture.detectChanges();
    return [...fixture.nativeElement.querySelectorAll(selector)] as E[];
  };
  return { fixture, member: fixture.componentInstance, all };
}

/**
 * Stands for a screen that hears the select's options. It collects what they report but leaves
 * `value` alone, so a test decides by itself when the value changes.
 */
@Component({
  imports: [UiKitWebModule],
  template: `
    <p trackEvent eventName="OPEN"></p>
    <marlo-select [value]="value()">
      <marlo-option current label="Choose" />
      <marlo-option options value="old" [disabled]="true" (onSelect)="chosen.push($event)" />
    </marlo-select>
  `,
})
class PageComponent {
  readonly value = signal('');
  readonly chosen: string[] = [];
}

describe('the web kit', () => {
  afterEach(() => vi.unstubAllGlobals());

  it('tracks "click" and "touch" events, and no others', async () => {
    const track = vi.fn();
    vi.stubGlobal('analytics', { track });
    const { all } = await place(PageComponent);
    // `touchstart` is the counterexample: three events are sent, and two calls are expected.
    ['click', 'touch', 'touchstart'].forEach(type => all('p')[0].dispatchEvent(new Event(type)));
    expect(track.mock.calls.map(([name]) => name)).toEqual(['OPEN', 'OPEN']);
  });

  // The last column counts glyphs: TOGGLE and TEXT have one without being given an icon, SECONDARY
  // has one only with an icon, and PRIMARY has none even with it.
  it.each([
    ['TOGGLE', undefined, 1],
    ['TEXT', undefined, 1],
    ['SECONDARY', undefined, 0],
    ['SECONDARY', 'icon-heart', 1],
    ['PRIMARY', 'icon-heart', 0],
  ])('gives a %s button with the icon %s %i glyph', async (type, icon, count) => {
    const { all } = await place(MarloButtonComponent, { type, icon });
    expect(all('.button-icon')).toHaveLength(count);
  });

  // The third column is the size in force: without one, a utility button gets xs, and an empty
  // text gives a primary button md. The spinner has a smaller size than its button: xs goes with
  // xxxs, lg with sm, md with xs.
  it.each([
    ['utility', undefined, 'xs', '.component--xxxs.component--color-text'],
    ['secondary', 'lg', 'lg', '.component--sm.component--color-text'],
    ['primary', '', 'md', '.component--xs.component--color-white'],
  ])('sizes a busy %s button of the size %j as %s', async (type, size, inForce, spinner) => {
    const { member, all } = await place(MarloButtonNewComponent, { type, size, loader: true });
    expect(member.size()).toBe(inForce);
    expect(all(`button:disabled marlo-loader-spinner ${spinner}`)).toHaveLength(1);
  });

  // Only 3 of 5 is partial; 0 of 0 and 5 of 5 are not. The last column is what the click emits,
  // and the test expects exactly one emission.
  it.each([
    [{ selectAll: true, totalItems: 0, selectedItems: 0 }, false, false],
    [{ totalItems: 5, selectedItems: 3 }, true, true],
    [{ totalItems: 5, selectedItems: 5 }, false, true],
    [{ checked: true }, false, false],
  ])('draws a check box with %o as partial: %s, and a click reports %s', async (inputs, isPartial, reported) => {
    const { member, all } = await place(MarloCheckboxComponent, inputs);
    const changes = vi.fn();
    member.valueChanged.subscribe(changes);
    expect(all('.some-selected').length > 0).toBe(isPartial);
    all('input')[0].click();
    expect(changes.mock.calls).toEqual([[reported]]);
  });

  it('tells the form each keystroke as text, and the screen the finished edit', async () => {
    const { member, all } = await place(MarloInputComponent, { type: 'number' });
    const heard: string[] = [];
    member.registerOnChange(value => heard.push(`form ${JSON.stringify(value)}`));
    member.valueChanged.subscribe(value => heard.push(`screen ${JSON.stringify(value)}`));
    member.writeValue('7');
    const [field] = all<HTMLInputElement>('input');
    expect(field.value).toBe('7');
    for (const text of ['4', '42']) {
      // Setting the property fires no event, so the test sends `input` and `change` itself.
      field.value = text;
      field.dispatchEvent(new Event('input'));
    }
    field.dispatchEvent(new Event('change'));
    // The quotes matter: JSON would show a number as 42, without them. The list also proves that
    // writeValue reports nothing, since "7" isn't in it.
    expect(heard).toEqual(['form "4"', 'form "42"', 'screen "42"']);
  });

  it('picks a radio only for the very same value', async () => {
    const { member, all } = await place(MarloRadiosComponent, { items: ['', '1'].map(value => ({ value })) });
    // Before a write, not even the item with the empty text is picked.
    expect(all(':checked')).toHaveLength(0);
    member.writeValue(1);
    expect(all(':checked')).toHaveLength(0);
    member.writeValue('1');
    expect(all(':checked')[0].id).toBe('1');
  });

  it('keeps a drop-down open until its value changes or a click falls outside; a disabled option reports', async () => {
    const { member, all } = await place(PageComponent);
    const clickThenIsOpen = (selector: string) => {
      all(selector)[0].click();
      return all('.open').length > 0;
    };
    // In turn: the first click opens it, one on the disabled option leaves it open, one on the
    // paragraph closes it, and the last opens it again, so that the change of value below has
    // something to close.
    expect(['[current]', '[options]', 'p', '[current]'].map(clickThenIsOpen)).toEqual([true, true, false, true]);
    expect(member.chosen).toEqual(['old']);
    member.value.set('old');
    expect(all('.open')).toHaveLength(0);
  });

  it('opens a modal once, reports its dismissal, and takes it along when it goes', async () => {
    const { fixture, member } = await place(MarloCenterModalComponent, { backdropTransparent: true });
    // Counts in the whole document, so a dialog outside the fixture's element is found too.
    const dialogs = () => document.querySelectorAll('[role=dialog]').length;
    const dismissed = vi.fn();
    member.isDismissed.subscribe(dismissed);
    member.openModal();
    member.openModal();
    expect(dialogs()).toBe(1);
    document.querySelector<HTMLElement>('.modal-backdrop.modal-backdrop--transparent')!.click();
    expect([dialogs(), dismissed.mock.calls]).toEqual([0, [[true]]]);
    // Opened again, so that destroying the fixture has a dialog to take along.
    member.openModal();
    fixture.destroy();
    expect(dialogs()).toBe(0);
  });

  // The widths are the room beside the 20 px icon, less 10 px: 700 - 10 = 690 to the left, 1000 -
  // 490 - 20 - 10 = 480 and 1000 - 100 - 20 - 10 = 870 to the right.
  it.each([
    [700, 'left', 690],
    [490, 'right', 480],
    [100, 'right', 870],
  ])('opens a tooltip at %i of 1000 px to the %s, %i px wide at most', async (left, side, width) => {
    const { fixture, member } = await place(MarloInfoTooltipComponent, { iconSize: 20 });
    // Position and window width are both replaced before the resize event, after which the results
    // are read.
    fixture.nativeElement.getBoundingClientRect = () => ({ left, top: 40 });
    vi.stubGlobal('innerWidth', 1000);
    window.dispatchEvent(new Event('resize'));
    expect([member.tooltipPos(), member.maxTooltipWidth(), member.tooltipYPos()]).toEqual([side, width, 40]);
  });

  it('shows the order glyph for a product whose picture fails', async () => {
    const { all } = await place(MarloProductStackerComponent, { products: [{ id: '1', image_url: '/gone.png' }] });
    all('img')[0].dispatchEvent(new Event('error'));
    expect(all('.icon-order')).toHaveLength(1);
  });

  it('does nothing when an empty carousel is moved', async () => {
    const { member } = await place(MarloCarouselComponent, { loop: true });
    expect(() => [member.next(), member.prev(), member.select(1)]).not.toThrow();
  });

  it('draws a graph by its rows, a series without points as no path, and nothing without data', async () => {
    // This observer never calls back, so the size stays as the test sets it below.
    vi.stubGlobal(
      'ResizeObserver',
      class {
        observe() {}
        disconnect() {}
      },
    );
    const { fixture, member, all } = await place(MarloLineGraphComponent, { rows: 4 });
    member.width.set(300);
    member.height.set(300);
    // Keeps the first series that the component has by default, and adds one without points.
    fixture.componentRef.setInput('data', [member.data()[0], { name: 'None', series: [] }]);
    expect(all('svg')[0].getAttribute('viewBox')).toBe('0 0 330 325');
    // Four rows need five labels: 600 / 4 = 150 apart, from the top down to 0.
    expect(all('.component__value').map(label => Number(label.textContent))).toEqual([600, 450, 300, 150, 0]);
    expect(all('circle').map(dot => dot.getAttribute('r'))).toEqual(['4', '4', '5']);
    expect(all('.component__series--odd path').map(path => path.getAttribute('d'))).toEqual(['', '']);
    fixture.componentRef.setInput('data', []);
    expect(all('svg')).toHaveLength(0);
  });
});
