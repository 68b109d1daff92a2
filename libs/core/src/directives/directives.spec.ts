/*
 * Tests several small directives together on one host component: digits only, trimmed text,
 * sorting by tap and lazy images. createHost renders the host and returns it with a finder for its
 * elements. The tests act through DOM events and then compare the page with the host's controls or
 * list.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CoreModule } from '../modules/core.module';
import { ShortTextDirective } from './short-text.directive';

@Component({
  imports: [CoreModule, ReactiveFormsModule, ShortTextDirective],
  template: `
    <input restrictNumerical [formControl]="amount" />
    <input shortText id="city" [formControl]="city" />
    <button type="button" data-property="name" [appSort]="people" [attr.data-order]="order()">Sort</button>
    <img alt="" />
  `,
})
class HostComponent {
  readonly amount = new FormControl('');
  readonly city = new FormControl('Rome ');
  readonly people = [{ name: 'Bo' }, { name: 'ana' }, { name: 'Cy' }];
  readonly order = signal<string | null>(null);
}

describe('small directives', () => {
  function createHost(order: string | null = null) {
    const fixture = TestBed.createComponent(HostComponent);
    // Set before the first change detection, so that the attribute is already there when the
    // button is first rendered.
    fixture.componentInstance.order.set(order);
    fixture.detectChanges();
    const find = <T extends Element>(selector: string) => fixture.nativeElement.querySelector(selector) as T;
    return { host: fixture.componentInstance, find };
  }

  it('keep a field to digits', () => {
    const { host, find } = createHost();
    const input = find<HTMLInputElement>('input');
    input.value = '12-34 a5';
    // Assigning a value in code raises no event, so the input event is sent by hand as typing
    // would do.
    input.dispatchEvent(new Event('input'));
    expect([input.value, host.amount.value]).toEqual(['12345', '12345']);
  });

  it('report a short text without the blanks around it, and leave alone what the field shows', () => {
    const { host, find } = createHost();
    const field = find<HTMLInputElement>('#city');
    expect([field.value, host.city.value]).toEqual(['Rome ', 'Rome ']);
    // The composition is never ended, so the values below have to reach the control while it is
    // still running.
    field.dispatchEvent(new Event('compositionstart'));
    // The field must keep the blank after "New ", or the next letter would give "NewY"; only the
    // control gets the trimmed text. The last value ends in an ideographic space, which counts as
    // a blank too.
    const seen = ['New ', 'New Y', 'New ', ' ', '東京\u3000'].map(value => {
      Object.assign(field, { value }).dispatchEvent(new Event('input'));
      return [field.value, host.city.value];
    });
    expect(seen).toEqual([
      ['New ', 'New'],
      ['New Y', 'New Y'],
      ['New ', 'New'],
      [' ', ''],
      ['東京\u3000', '東京'],
    ]);
    host.city.reset();
    expect(field.value).toBe('');
  });

  // The attribute gives the order of the first tap: "desc" starts with Cy, none starts with ana,
  // and each further tap turns the order round. That ana comes before Bo shows that case is
  // ignored.
  it.each([
    [null, ['ana', 'Cy', 'ana']],
    ['desc', ['Cy', 'ana', 'Cy']],
  ])('sort a list the other way round at each tap, from "%s" on', (order, firstNames) => {
    const { host, find } = createHost(order);
    const seen = firstNames.map(() => {
      find<HTMLButtonElement>('button').click();
      // The host never replaces its array, so the new first name shows that the list was sorted in
      // place.
      return host.people[0].name;
    });
    expect(seen).toEqual(firstNames);
  });

  it('load images lazily', () => {
    expect(createHost().find('img').getAttribute('loading')).toBe('lazy');
  });
});
