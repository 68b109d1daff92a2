/*
 * Shows the start's loader for as long as the guard's loading signal says so, which also refreshes
 * this OnPush view. The user's sign-out and a lost connection both end the loader through the
 * guard's stopLoading. The base class does the rest of the start: its constructor subscribes to
 * user, router and network, and ngOnInit waits for the platform.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, inject } from '@angular/core';
import { IonApp, IonRouterOutlet } from '@ionic/angular/standalone';
import { PendingRequestsService } from '@marlo/core/interceptors/pending-requests.interceptor';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { SkeletonTaskListComponent } from '@marlo/shared/common/skeleton-task-type-list/skeleton-task-type-list.component';
import { ToastsComponent } from '@marlo/shared/common/toast/toasts.component';
import { AbMobileAppGuard } from './ab-mobile-app.guard';
import { AppBaseComponent } from './app.base';

/** The frame of the whole app: every page, and the loader of the start above them. */
@Component({
  selector: 'app-root',
  imports: [
    IonApp,
    IonRouterOutlet,
    LoaderComponent,
    SkeletonTaskListComponent,
    ToastsComponent,
    TranslationRootModule,
  ],
  template: `
    <ion-app>
      @if (pendingRequests.isPending()) {
        <div class="component__pending"></div>
      }
      @if (appGuard.loading()) {
        <div class="component__start">
          <loader [elapsedTime]="6000" [message]="'home.message.loading' | transloco" />
          <div class="component__slow">
            <p role="status">{{ 'home.message.slow' | transloco }}</p>
            <button type="button" (click)="signOut()">{{ 'sign_out' | transloco }}</button>
          </div>
          <skeleton-task-type-list />
        </div>
      }
      <ion-router-outlet main (stackDidChange)="removeStartSign()" />
      <toasts />
    </ion-app>
  `,
  styleUrl: './app.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppComponent extends AppBaseComponent {
  /**
   * The guard is one instance for the whole app, so this is the one that the routes ask.
   */
  protected readonly appGuard = inject(AbMobileAppGuard);
  protected readonly pendingRequests = inject(PendingRequestsService);
  private readonly document = inject(DOCUMENT);

  protected signOut(): void {
    // The logout route does not ask this guard, and a start still waiting for an answer would keep
    // the loader up until that came.
    this.appGuard.stopLoading();
    void this.router.navigateByUrl('/logout');
  }

  /** The line of `index.html`, which stands for the first page until it is there. */
  protected removeStartSign(): void {
    // The outlet reports every change of page; from the second on, the element is gone and nothing
    // happens.
    this.document.getElementById('start')?.remove();
  }

  /**
   * The base class calls this just before it opens the no-network page, which the loader would
   * otherwise cover.
   */
  protected disableGuardLoader(): void {
    this.appGuard.stopLoading();
  }
}
