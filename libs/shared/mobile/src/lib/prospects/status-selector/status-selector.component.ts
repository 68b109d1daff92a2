import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { StatusSelectorBaseComponent } from '@marlo/core/components/prospects/status-selector.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

@Component({
  selector: 'status-selector',
  imports: [TranslationRootModule],
  template: `
    <div class="list">
      @for (choice of choices; track choice.status) {
        <button type="button" class="list-row" [disabled]="disabled()" (click)="onSelect.emit(choice.status)">
          <i class="list-row__icon" aria-hidden="true" [class]="choice.icon"></i>
          <span class="list-row__text">{{ choice.label | transloco: { consultantLabel: consultantLabel() } }}</span>
        </button>
      }
    </div>
  `,
  styles: `
    @use 'list-row';

    :host {
      display: block;
    }

    .list-row__icon:not([class*='icon-']) {
      visibility: hidden;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StatusSelectorComponent extends StatusSelectorBaseComponent {
  readonly isMobile = input(false, { transform: booleanAttribute });

  protected readonly choices = [
    { status: this.ProspectStatus.FENCE, icon: 'icon-fence', label: 'on_the_fence' },
    { status: this.ProspectStatus.CHANCE, icon: 'icon-lightning', label: 'theres_a_chance' },
    { status: this.ProspectStatus.HOT, icon: 'icon-prospect', label: 'hot_prospect' },
    { status: this.ProspectStatus.POTENTIAL_CONSULTANT, icon: 'icon-diamond', label: 'potential_consultant' },
    { status: this.ProspectStatus.NORMAL, icon: '', label: 'not_sure_yet' },
    { status: this.ProspectStatus.NOT_INTERESTED, icon: 'icon-ghostbusters', label: 'not_interested' },
  ];
}
