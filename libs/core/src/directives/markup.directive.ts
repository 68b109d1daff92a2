import { Directive, ElementRef, SecurityContext, effect, inject, input } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';

/** `[innerHTML]` for labels, which are mostly plain: the sanitiser builds a whole document for each that it is given. */
@Directive({ selector: '[markup]' })
export class MarkupDirective {
  readonly markup = input.required<string | null | undefined>();

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const sanitizer = inject(DomSanitizer);
    effect(() => {
      const markup = this.markup() ?? '';
      if (/[<&]/.test(markup)) {
        element.innerHTML = sanitizer.sanitize(SecurityContext.HTML, markup) ?? '';
      } else {
        element.textContent = markup;
      }
    });
  }
}
