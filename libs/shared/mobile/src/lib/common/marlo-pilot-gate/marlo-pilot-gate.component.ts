/*
 * Shows a waiting notice and, while the page is in view, repeats one cycle: reload the feature
 * flags, wait for their success, then navigate to `/app`. The page draws no conclusion from the
 * flags itself.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { ShownPageBase } from '@marlo/core/components/common/shown-page.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { FeatureFlagsFacade } from '@marlo/core/store/facades/feature-flags.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { interval, switchMap, take, tap } from 'rxjs';

/**
 * 300,000 ms. `interval` emits nothing at the start, so the first check comes five minutes after
 * the page is entered.
 */
export const CHECK_PILOT_GATE_INTERVAL = 5 * 60 * 1000;

/** Holds those who are not part of the firm's pilot, and tries the door now and then. */
@Component({
  selector: 'marlo-pilot-gate',
  imports: [TranslationRootModule],
  template: `
    @let appName = mlm()?.appName || 'marlo' | transloco;
    <h1><span aria-hidden="true">✋ </span>{{ 'home.message.pilot_block_header' | transloco }}</h1>
    <p [innerHTML]="'home.message.pilot_block_text' | translocoHtml: { appName }"></p>
  `,
  styleUrl: './marlo-pilot-gate.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class PilotGateComponent extends ShownPageBase {
  private readonly featureFlagsFacade = inject(FeatureFlagsFacade);
  private readonly router = inject(Router);

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  /** The guards of the app decide; they lead back here while the pilot lasts. */
  ionViewDidEnter(): void {
    // `take(1)` lets one success cause one navigation, and `switchMap` drops a wait still open
    // when the next tick comes. A load without success leads nowhere until a later tick.
    // `untilLeft()` stands last so that it also covers the wait inside `switchMap`.
    interval(CHECK_PILOT_GATE_INTERVAL)
      .pipe(
        tap(() => this.featureFlagsFacade.loadFeatureFlags()),
        switchMap(() => this.featureFlagsFacade.loadFeatureFlagsSuccess$.pipe(take(1))),
        this.untilLeft(),
      )
      .subscribe(() => void this.router.navigate(['/app']));
  }
}
