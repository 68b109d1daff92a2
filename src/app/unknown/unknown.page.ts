import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** An address that the app doesn't have. Sending it to the start instead could go round in circles. */
@Component({
  selector: 'unknown-page',
  imports: [RouterLink, TranslationRootModule],
  template: `
    <ng-container *transloco="let t">
      <h1>{{ t('page_not_found') }}</h1>
      <a routerLink="/app" replaceUrl>{{ t('back_to_start') }}</a>
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      place-content: center;
      justify-items: center;
      gap: var(--space-4);
      padding: var(--space-5);
      text-align: center;
    }
    h1 {
      margin: 0;
      font-size: var(--font-size-xl);
    }
    a {
      padding: var(--space-3);
      color: var(--link);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class UnknownPage {}
