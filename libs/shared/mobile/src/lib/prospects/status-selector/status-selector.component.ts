import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { prospectStatusLabel } from '@marlo/core/classes/contacts/contact-type-label';
import { StatusSelectorBaseComponent } from '@marlo/core/components/prospects/status-selector.base';
import { STATUS_CHOICES } from './status-choices';

@Component({
  selector: 'status-selector',
  template: `
    <div class="list">
      @for (choice of choices; track choice.status) {
        <button type="button" class="list-row" [disabled]="disabled()" (click)="onSelect.emit(choice.status)">
          <i
            class="list-row__icon"
            aria-hidden="true"
            [class]="choice.icon"
            [style.visibility]="choice.icon ? null : 'hidden'"
          ></i>
          <span class="list-row__text">{{ labelOf(choice.label, consultantLabel()) }}</span>
        </button>
      }
    </div>
  `,
  styles: `
    @use 'list-row';

    :host {
      display: block;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StatusSelectorComponent extends StatusSelectorBaseComponent {
  readonly isMobile = input(false, { transform: booleanAttribute });

  protected readonly choices = STATUS_CHOICES;
  protected readonly labelOf = prospectStatusLabel;
}
