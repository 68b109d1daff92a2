import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/standalone';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { MoreLinksComponent } from '@marlo/shared/settings/more-links/more-links.component';

/** The firm's own sites, at firms that give them a tab instead of a place on the more page. */
@Component({
  selector: 'links-page',
  imports: [HeaderComponent, IonContent, MoreLinksComponent, TranslationRootModule],
  template: `
    <header [title]="'links' | transloco"></header>
    <ion-content>
      <div class="screen">
        <div class="list"><more-links [links]="moreLinks()" /></div>
      </div>
    </ion-content>
  `,
  styles: `
    @use 'menu-page';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class LinksPage {
  protected readonly moreLinks = toSignal(inject(MarloUserQuery).getMarloUserMoreLinks(), { initialValue: [] });
}
