import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BusinessRefresh } from '@marlo/core/components/business/business-refresh';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PartnerBusinessFacade } from '@marlo/core/store/facades/partner-business.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { LoaderComponent } from '../../common/loader/loader.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';

/** Stands in for a dashboard whose figures have not come. */
@Component({
  selector: 'business-empty-state',
  imports: [EmptyStateComponent, LoaderComponent, TranslationRootModule],
  template: `
    @if (awaitsMetrics()) {
      <loader [message]="'loading_ellipsis' | transloco" />
    } @else {
      <empty-state
        icon="dollar"
        [title]="'wheres_my_business_data' | transloco"
        [text]="'my-business.message.empty-state' | transloco: { appName: mlm()?.appName ?? '' | transloco }"
        [buttonText]="
          (refresh.buttonClicked() ? 'my-business.message.refreshing' : 'refresh_business_data') | transloco
        "
        (action)="refresh.refreshBusinessData()"
      />
    }
  `,
  styles: `
    :host {
      margin-block: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BusinessEmptyStateComponent {
  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly metricsAnswered = toSignal(inject(PartnerBusinessFacade).metricsAnswered$);
  /** Other firms' figures are loaded only at the user's word. */
  protected readonly awaitsMetrics = computed(() => this.mlm()?.metricsType === 'metrics' && !this.metricsAnswered());
  protected readonly refresh = new BusinessRefresh();
}
