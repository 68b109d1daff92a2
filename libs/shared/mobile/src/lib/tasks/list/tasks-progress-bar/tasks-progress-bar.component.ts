import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** A thin bar that fills to a percentage. Its host names it by `aria-label`. */
@Component({
  selector: 'tasks-progress-bar',
  template: `<div [style.width.%]="percent()"></div>`,
  styles: `
    :host {
      display: block;
      height: 4px;
      overflow: hidden;
      border-radius: var(--border-radius-full);
      background: color-mix(in srgb, var(--link) 18%, transparent);
    }

    div {
      height: 100%;
      border-radius: inherit;
      background: var(--link);
      transition: width var(--motion-calm) ease;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'progressbar', '[attr.aria-valuenow]': 'percent()' },
})
export class TasksProgressBarComponent {
  readonly progress = input(0);

  protected readonly percent = computed(() => (Number.isFinite(this.progress()) ? this.progress() : 0));
}
