import { Directive, forwardRef } from '@angular/core';
import { COMPOSITION_BUFFER_MODE, DefaultValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';

/**
 * A field for a name, a tag, a place: phones leave a blank behind each word that they complete, so its form control
 * holds the text without those around it. The field itself shows what is typed.
 */
@Directive({
  selector: 'input[shortText]',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => ShortTextDirective), multi: true },
    // a tap on a button may come while a Japanese or Korean word is still being put together
    { provide: COMPOSITION_BUFFER_MODE, useValue: false },
  ],
})
export class ShortTextDirective extends DefaultValueAccessor {
  override registerOnChange(report: (text: string) => void): void {
    this.onChange = (text: string) => report(text.trim());
  }
}
