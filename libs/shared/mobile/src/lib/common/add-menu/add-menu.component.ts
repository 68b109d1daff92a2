import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { translate } from '@jsverse/transloco';
import { EventNames } from '@marlo/core/constants/event-names';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { openAddCampaign } from '../../campaigns/add-campaign-modal/open-add-campaign';
import { openAddOrder } from '../../orders/marlo-add-order-modal/open-add-order';
import { openEmailImport, openPhoneImport } from '../../contacts/adding/open-import';
import { openAddContent } from '../../content/editing/open-editing';
import { openCustomerCare } from '../../daily/customer-care-modal/open-customer-care';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ADD_MENU_ENTRIES } from './add-menu-entries';

/** The ways to create something. */
@Component({
  selector: 'add-menu',
  imports: [FeatureFlagDirective, TrackEventDirective, TranslationRootModule],
  template: `
    <div class="screen">
      <div class="list">
        @for (entry of entries(); track entry.id) {
          <button
            *featureFlag="entry.featureFlag"
            type="button"
            trackEvent
            class="list-row"
            [eventName]="EventNames.Navigation"
            [eventProperties]="{ clicked: entry.id }"
            (click)="entry.click()"
          >
            <i class="list-row__icon" aria-hidden="true" [class]="entry.icon"></i>
            <span class="component__label">{{ entry.label | transloco }}</span>
          </button>
        }
      </div>
    </div>
  `,
  styles: `
    @use 'menu-page';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddMenuComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly router = inject(Router);
  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly backButtonRoute = inject(ActivatedRoute).snapshot.queryParamMap.get('returnRoute');

  private readonly actions: Partial<Record<string, () => void>> = {
    back: this.backButtonRoute ? () => this.handleBackButton() : undefined,
    'add-prospect': () => this.openProspectActionModal(),
    'add-customer': () => this.openCustomerActionModal(),
    'add-order': () => void this.presentAddOrderModal(),
    'add-task': () => this.presentAddTaskModal(),
    'add-contact': () => this.presentAddContactModal(),
    'sync-phonebook': () => openPhoneImport(this.modalService),
    'import-email-contacts': () => openEmailImport(this.modalService),
    'add-content': () => this.presentAddContentModal(),
    'add-custom-list': () => this.presentAddCampaign(),
  };

  protected readonly EventNames = EventNames;

  /** The entries that lead somewhere. */
  protected readonly entries = computed(() => {
    const mlm = this.mlm();
    return ADD_MENU_ENTRIES.flatMap(entry => {
      const click = this.actions[entry.id];
      return click && (!entry.isFor || (mlm && entry.isFor(mlm))) ? [{ ...entry, click }] : [];
    });
  });

  handleBackButton(): void {
    void this.router.navigateByUrl(this.backButtonRoute!);
  }

  openProspectActionModal(): void {
    void this.modalService.open(
      () =>
        import('../../prospects/add-prospect-actions-modal/add-prospect-actions-modal.component').then(
          m => m.AddProspectActionModalComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
  }

  openCustomerActionModal(): void {
    void this.modalService.open(
      () =>
        import('../../contacts/adding/add-customer-actions-modal/add-customer-actions-modal.component').then(
          m => m.AddCustomerActionModalComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
  }

  presentAddContactModal(): void {
    void this.modalService.open(() =>
      import('../../contacts/adding/add-contact-modal/add-contact-modal.component').then(
        m => m.AddContactModalComponent,
      ),
    );
  }

  async presentAddOrderModal(): Promise<void> {
    const result = await openAddOrder(this.modalService, {});
    if (result?.completeFlow) {
      openCustomerCare(this.modalService);
    } else if (result?.addCustomer) {
      this.openCustomerActionModal();
    }
  }

  presentAddContentModal(): void {
    void openAddContent(this.modalService, { title: translate('bold_add_content') });
  }

  presentAddCampaign(): void {
    openAddCampaign(this.modalService);
  }

  presentAddTaskModal(): void {
    void this.modalService.open(() =>
      import('../../tasks/scheduling/add-task-modal/add-task-modal.component').then(m => m.AddTaskModalComponent),
    );
  }
}
