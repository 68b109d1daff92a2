/*
 * Renders a heading button above projected content, and one flag decides whether that content is
 * visible. Closing only hides the content, so it stays in the DOM and keeps its state.
 */
import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';

/** A section that its heading opens and closes. */
@Component({
  selector: 'accordion',
  imports: [MarloIconComponent],
  template: `
    <section class="component" [class.component--open]="isOpen()">
      <button type="button" class="component__heading" [attr.aria-expanded]="isOpen()" (click)="open()">
        <span>{{ title() }}</span>
        <marlo-icon class="component__chevron" icon="chevron-right" [size]="18" />
      </button>
      <div class="component__body" [hidden]="!isOpen()"><ng-content /></div>
    </section>
  `,
  styleUrl: './accordion.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccordionComponent {
  readonly title = input<string>();
  /**
   * A parent can bind this both ways: it may set the flag, and hears of each flip.
   */
  readonly isOpen = model(false);

  /** Opens a closed section and closes an open one. */
  open(): void {
    this.isOpen.update(isOpen => !isOpen);
  }
}
