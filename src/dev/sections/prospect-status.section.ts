/*
 * Shows the status selector twice, once live and once disabled as it looks while saving. A choice
 * in the first goes into a signal and is printed below it; the second reports nothing here.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { StatusSelectorComponent } from '@marlo/shared/prospects/status-selector/status-selector.component';

@Component({
  selector: 'kit-prospect-status',
  imports: [StatusSelectorComponent],
  template: `
    <section id="status">
      <h2>Prospect status</h2>
      <status-selector (onSelect)="status.set($event)" />
      <p>Picked: {{ status() }}</p>
      <h2>While saving</h2>
      <status-selector disabled consultantLabel="brand partner" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ProspectStatusSection {
  protected readonly status = signal('nothing');
}
