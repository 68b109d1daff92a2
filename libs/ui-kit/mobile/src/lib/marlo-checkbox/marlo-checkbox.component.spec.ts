/*
 * Puts the checkbox over a list whose counts and form control the tests can change, as both have a
 * say in what the box shows. The host checks on each emitted value that the control already holds
 * it, then collects it. The helper that opens the list returns the box together with a function
 * that sets new counts and describes the look in words.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { MarloCheckboxComponent } from './marlo-checkbox.component';

@Component({
  imports: [MarloCheckboxComponent, ReactiveFormsModule],
  template: `
    <marlo-checkbox
      label="Everyone"
      [selectAll]="true"
      [totalItems]="counts()[1]"
      [selectedItems]="counts()[0]"
      [formControl]="control"
      (valueChanged)="changed($event)"
    />
  `,
})
class ListComponent {
  readonly counts = signal([0, 5]);
  readonly control = new FormControl(false);
  readonly emitted: boolean[] = [];

  changed(value: boolean): void {
    // the form knows before the listener does
    expect(this.control.value).toBe(value);
    this.emitted.push(value);
  }
}

describe('MarloCheckboxComponent over a list', () => {
  // The control is set before the counts. The spread copies the host's fields but not its method;
  // the emitted array stays the same object, so later clicks show up in it.
  async function open(value: boolean, selected = 0) {
    const list = TestBed.createComponent(ListComponent);
    list.autoDetectChanges();
    list.componentInstance.control.setValue(value);
    list.componentInstance.counts.set([selected, 5]);
    await list.whenStable();
    const box = list.nativeElement.querySelector('input') as HTMLInputElement;
    const look = async (selectedItems: number, totalItems: number) => {
      list.componentInstance.counts.set([selectedItems, totalItems]);
      await list.whenStable();
      return `${box.checked ? 'ticked' : 'empty'}${box.classList.contains('some-selected') ? ', partly' : ''}`;
    };
    return { ...list.componentInstance, box, look };
  }

  it('shows all, some or none of the items', async () => {
    const { look } = await open(false);
    expect(await look(3, 5)).toBe('empty, partly');
    expect(await look(5, 5)).toBe('ticked');
    expect(await look(0, 5)).toBe('empty');
    // An empty list counts as fully selected, so 0 of 0 is ticked while 0 of 5 is empty.
    expect(await look(0, 0)).toBe('ticked');
  });

  // The host's listener doesn't touch the counts, so the test itself raises them from 3 to 5 after
  // the first click. Without that step the second click would not start from a full selection.
  it('selects all from a partial selection and clears a full one', async () => {
    const { box, emitted, look } = await open(false);
    await look(3, 5);
    box.click();
    await look(5, 5);
    box.click();
    expect(emitted).toEqual([true, false]);
  });

  // Counts move only what the box shows: at 4 of 5 it is empty, yet the control still holds true,
  // since nobody has clicked.
  it('leaves the form’s value alone when the counts change', async () => {
    const { control, look } = await open(true, 5);
    expect(await look(4, 5)).toBe('empty, partly');
    expect(control.value).toBe(true);
  });

  it('shows the partial mark also without the mode for lists', () => {
    const box = TestBed.createComponent(MarloCheckboxComponent);
    box.componentRef.setInput('totalItems', 5);
    box.componentRef.setInput('selectedItems', 3);
    box.detectChanges();
    expect(box.nativeElement.querySelector('.some-selected')).not.toBeNull();
  });

  it('does not take a tap on its text for one on the box', async () => {
    const { box, emitted } = await open(false);
    box.parentElement!.querySelector('span')!.click();
    expect([box.checked, emitted]).toEqual([false, []]);
  });
});
