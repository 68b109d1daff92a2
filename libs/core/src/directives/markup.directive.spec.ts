/*
 * Changes a label after it was first drawn and checks what the span then holds.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarkupDirective } from './markup.directive';

@Component({
  imports: [MarkupDirective],
  template: `<span [markup]="label()"></span>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class HostComponent {
  readonly label = signal<string | null>('<i>Before</i>');
}

// The third row has an `&` and so is set as HTML; set as plain text it would come back with its
// ampersand escaped twice. Null clears the span.
it.each([
  ['Save', 'Save'],
  ['Call <b>Ann</b>', 'Call <b>Ann</b>'],
  ['Ann &amp; Bo', 'Ann &amp; Bo'],
  ['<b onclick="steal()">Ann</b><script>steal()</script>', '<b>Ann</b>'],
  [null, ''],
])('the label %s takes the place of the last one as "%s"', (label, shown) => {
  const fixture = TestBed.createComponent(HostComponent);
  fixture.detectChanges();
  fixture.componentInstance.label.set(label);
  fixture.detectChanges();
  expect((fixture.nativeElement as HTMLElement).querySelector('span')!.innerHTML).toBe(shown);
});
