import { Directive, ElementRef, inject } from '@angular/core';

/** The arrow keys lead from a field through its suggestions and back: to each element with the class `component__search`. */
@Directive({
  selector: '[arrowKeys]',
  host: { '(keydown.arrowdown)': 'move($event, 1)', '(keydown.arrowup)': 'move($event, -1)' },
})
export class ArrowKeysDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected move(event: Event, step: number): void {
    const stops = [...this.element.querySelectorAll<HTMLElement>('.component__search')];
    const next = stops[stops.indexOf(event.target as HTMLElement) + step];
    if (next) {
      event.preventDefault();
      next.focus();
    }
  }
}
