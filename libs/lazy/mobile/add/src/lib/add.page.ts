import { ChangeDetectionStrategy, Component } from '@angular/core';
import { IonContent } from '@ionic/angular/standalone';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { AddMenuComponent } from '@marlo/shared/common/add-menu/add-menu.component';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';

@Component({
  selector: 'add',
  imports: [AddMenuComponent, HeaderComponent, IonContent, TranslationRootModule],
  template: `
    <header [title]="'add' | transloco"></header>
    <ion-content><add-menu /></ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class AddPage {}
