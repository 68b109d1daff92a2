import { Directive, ElementRef, inject } from '@angular/core';

/** Keeps a field of a form to digits, typed or pasted. */
@Directive({ selector: 'input[restrictNumerical]', host: { '(input)': 'keepDigits()' } })
export class RestrictNumericalDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  protected keepDigits(): void {
    const digits = this.input.value.replace(/[^0-9]/g, '');
    if (digits !== this.input.value) {
      this.input.value = digits;
      // the field's control may have heard of the text before us
      this.input.dispatchEvent(new Event('input'));
    }
  }
}
