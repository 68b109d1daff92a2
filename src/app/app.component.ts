import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IonApp, IonRouterOutlet } from '@ionic/angular/standalone';
import { PendingRequestsService } from '@marlo/core/interceptors/pending-requests.interceptor';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { ToastsComponent } from '@marlo/shared/common/toast/toasts.component';
import { AbMobileAppGuard } from './ab-mobile-app.guard';
import { AppBaseComponent } from './app.base';

/** The frame of the whole app: every page, and the loader of the start above them. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet, LoaderComponent, ToastsComponent, TranslationRootModule],
  template: `
    <ion-app>
      @if (pendingRequests.isPending()) {
        <div class="component__pending"></div>
      }
      @if (appGuard.loading()) {
        <loader class="component__loader" [elapsedTime]="6000" [message]="'home.message.loading' | transloco" />
      }
      <ion-router-outlet main />
      <toasts />
    </ion-app>
  `,
  styleUrl: './app.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent extends AppBaseComponent {
  protected readonly appGuard = inject(AbMobileAppGuard);
  protected readonly pendingRequests = inject(PendingRequestsService);
}
