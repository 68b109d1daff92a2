import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AbstractControlValueAccessor, MakeProvider } from './control-value-accessor';

@Component({
  selector: 'test-picker',
  template: '<button (click)="value = \'b\'">{{ value }}</button>',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [MakeProvider(PickerComponent)],
})
class PickerComponent extends AbstractControlValueAccessor {}

@Component({
  template: '<test-picker [formControl]="control" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, PickerComponent],
})
class FormComponent {
  readonly control = new FormControl('a');
}

describe('AbstractControlValueAccessor', () => {
  it('shows what the form writes, and tells the form what the user picks', () => {
    const fixture = TestBed.createComponent(FormComponent);
    const button = () => {
      fixture.detectChanges();
      return (fixture.nativeElement as HTMLElement).querySelector('button')!;
    };
    expect(button().textContent).toBe('a');

    button().click();
    expect(fixture.componentInstance.control.value).toBe('b');
    fixture.componentInstance.control.setValue('c');
    expect(button().textContent).toBe('c');
  });

  it('tells of a picked value once, of a written one each time', () => {
    const picker = TestBed.runInInjectionContext(() => new PickerComponent());
    const heard: string[] = [];
    picker.writeValue('early');
    picker.registerOnChange(value => heard.push(value));
    picker.value = 'a';
    picker.value = 'a';
    picker.writeValue('a');
    picker.writeValue('a');
    expect(heard).toEqual(['a', 'a', 'a']);
  });
});
