import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { DeeplinkBase } from './deeplink.base';

/** A link to the list of contacts. */
@Component({
  selector: 'deeplink-contacts',
  imports: [LoaderComponent, TranslationRootModule],
  templateUrl: './deeplink.page.html',
  styleUrl: './deeplink.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeeplinkContactsPage extends DeeplinkBase {
  ionViewWillEnter(): void {
    void this.openContactsModal();
  }
}
