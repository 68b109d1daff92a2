import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** An address that the app doesn't have. Sending it to the start instead could go round in circles. */
@Component({
  selector: 'unknown-page',
  imports: [RouterLink, TranslationRootModule],
  template: `
    <img alt="" width="140" height="40" src="/assets/img/marlo-wordmark.svg" />
    <h1>{{ 'page_not_found' | transloco }}</h1>
    <p>{{ 'page_not_found.text' | transloco }}</p>
    <a routerLink="/app" replaceUrl>{{ 'back_to_start' | transloco }}</a>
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
    img {
      margin-bottom: var(--space-5);
    }
    h1 {
      font-size: var(--font-size-xl);
    }
    p {
      max-width: 20rem;
      color: var(--text-secondary);
    }
    a {
      display: grid;
      min-height: var(--touch-target);
      padding-inline: var(--space-5);
      place-items: center;
      border-radius: var(--border-radius-sm);
      background: var(--brand-secondary);
      color: var(--item-light);
      font-weight: var(--font-weight-bold);
      text-decoration: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class UnknownPage {}
