import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CoreModule } from '../modules/core.module';

@Component({
  imports: [CoreModule, ReactiveFormsModule],
  template: `
    <input restrictNumerical [formControl]="amount" />
    <button type="button" data-property="name" [appSort]="people" [attr.data-order]="order()">Sort</button>
    <img alt="" />
  `,
})
class HostComponent {
  readonly amount = new FormControl('');
  readonly people = [{ name: 'Bo' }, { name: 'ana' }, { name: 'Cy' }];
  readonly order = signal<string | null>(null);
}

describe('small directives', () => {
  function createHost(order: string | null = null) {
    const fixture = TestBed.createComponent(HostComponent);
    fixture.componentInstance.order.set(order);
    fixture.detectChanges();
    const find = <T extends Element>(selector: string) => fixture.nativeElement.querySelector(selector) as T;
    return { host: fixture.componentInstance, find };
  }

  it('keep a field to digits', () => {
    const { host, find } = createHost();
    const input = find<HTMLInputElement>('input');
    input.value = '12-34 a5';
    input.dispatchEvent(new Event('input'));
    expect([input.value, host.amount.value]).toEqual(['12345', '12345']);
  });

  it.each([
    [null, ['ana', 'Cy', 'ana']],
    ['desc', ['Cy', 'ana', 'Cy']],
  ])('sort a list the other way round at each tap, from "%s" on', (order, firstNames) => {
    const { host, find } = createHost(order);
    const seen = firstNames.map(() => {
      find<HTMLButtonElement>('button').click();
      return host.people[0].name;
    });
    expect(seen).toEqual(firstNames);
  });

  it('load images lazily', () => {
    expect(createHost().find('img').getAttribute('loading')).toBe('lazy');
  });
});
