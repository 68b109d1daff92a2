/*
 * Puts three toggles on one page, each fed in its own way: by a model, by a plain value and by a
 * form control. The tests find them by position, 0 to 2 in that order, and check that state flows
 * in silently and that only a click flows out.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { MarloToggleComponent } from './marlo-toggle.component';

@Component({
  imports: [FormsModule, MarloToggleComponent, ReactiveFormsModule],
  template: `
    <marlo-toggle label="News" [(ngModel)]="model" (valueChanged)="seen.push([$event, model()])" />
    <marlo-toggle [_value]="allowed()" (valueChanged)="allowed.set(false)" />
    <marlo-toggle [formControl]="control" />
  `,
})
class SettingsComponent {
  readonly model = signal(false);
  readonly allowed = signal(false);
  readonly control = new FormControl(false);
  /**
   * Pairs of the emitted value and what the model held at that moment.
   */
  readonly seen: boolean[][] = [];
}

describe('MarloToggleComponent', () => {
  // The wait is needed because ngModel writes its first value to the toggle asynchronously.
  async function open() {
    const settings = TestBed.createComponent(SettingsComponent);
    settings.autoDetectChanges();
    await settings.whenStable();
    const boxes = settings.nativeElement.querySelectorAll('input') as NodeListOf<HTMLInputElement>;
    return { settings, boxes, page: settings.componentInstance };
  }

  it('hands a change to the model before it tells of it', async () => {
    const { boxes, page } = await open();
    boxes[0].click();
    // Had the event come before the model's update, the pair would be true and false.
    expect(page.seen).toEqual([[true, true]]);
  });

  it('does not take a tap on its words for one on the switch', async () => {
    const { settings, page } = await open();
    settings.nativeElement.querySelector('.component__label').click();
    expect(page.seen).toEqual([]);
  });

  it('leaves the form untouched until the user changes it', async () => {
    const { settings, boxes, page } = await open();
    const heard = vi.fn();
    page.control.valueChanges.subscribe(heard);
    // The control keeps quiet about this change itself, so a recorded call could only come from
    // the toggle writing the value back.
    page.control.setValue(true, { emitEvent: false });
    await settings.whenStable();
    expect([boxes[2].checked, page.control.dirty, heard.mock.calls]).toEqual([true, false, []]);
    boxes[2].click();
    expect([page.control.value, page.control.dirty]).toEqual([false, true]);
  });

  // The listener of this toggle sets the state to false. If the toggle emitted when its value is
  // set from outside, the box would not stay checked.
  it('follows the state that a screen without a form sets', async () => {
    const { settings, boxes, page } = await open();
    page.allowed.set(true);
    await settings.whenStable();
    expect([boxes[1].checked, boxes[1].className]).toEqual([true, expect.stringContaining('checked')]);
  });
});
