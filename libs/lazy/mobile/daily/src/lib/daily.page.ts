import { ChangeDetectionStrategy, Component } from '@angular/core';
import { IonContent } from '@ionic/angular/standalone';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { DailyContainerComponent } from '@marlo/shared/daily/daily-container/daily-container.component';

@Component({
  selector: 'daily-page',
  imports: [DailyContainerComponent, HeaderComponent, IonContent, TranslationRootModule],
  template: `
    <header [title]="'daily' | transloco"></header>
    <ion-content><daily-container /></ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class DailyPage {}
