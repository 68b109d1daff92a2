/*
 * Draws one button for each link it is given and passes the tapped address to the link service. A
 * row gets the disabled class if its link is flagged so or has no address: a link with an empty
 * url looks disabled even when its flag is unset.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { MoreLink } from '@marlo/core/constants/more-links';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';

/** The firm's own sites, as rows of its host's list. */
@Component({
  selector: 'more-links',
  imports: [TranslationRootModule],
  template: `
    @for (link of links(); track $index) {
      <button
        type="button"
        class="list-row"
        [class.component--disabled]="link.disabled || !link.url"
        (click)="openLink(link.url)"
      >
        <span class="component__label">{{ link.name | transloco }}</span>
        <i class="icon-external-link component__sign" aria-hidden="true"></i>
      </button>
    }
  `,
  styles: `
    @use 'menu-page';

    :host {
      display: block;
    }

    button + button {
      border-top: 1px solid var(--divider);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MoreLinksComponent {
  private readonly openLinksService = inject(OpenLinksService);

  /**
   * The host must bind this list, and it is only read here. Rows are tracked by position, so two
   * links with the same name or address do not clash.
   */
  readonly links = input.required<readonly MoreLink[]>();

  openLink(url: string): void {
    void this.openLinksService.openLink(url);
  }
}
