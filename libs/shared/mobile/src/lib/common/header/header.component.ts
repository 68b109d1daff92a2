import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { IonHeader, IonTitle, IonToolbar } from '@ionic/angular/standalone';

/** The top bar of the app's full pages. */
@Component({
  selector: 'header',
  imports: [IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title><h1 [innerHTML]="title()"></h1></ion-title>
      </ion-toolbar>
    </ion-header>
  `,
  styles: `
    ion-title {
      padding-inline: var(--space-4);
    }

    h1 {
      font-size: var(--font-size-xl);
      font-weight: var(--font-weight-bold);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  // the bar inside is the page's banner
  host: { role: 'none' },
})
export class HeaderComponent {
  readonly title = input<string>();
}
