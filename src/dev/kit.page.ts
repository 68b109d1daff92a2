import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/standalone';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { KitButtonsComponent } from './kit-buttons.component';
import { KitCardsComponent } from './kit-cards.component';
import { KitControlsComponent } from './kit-controls.component';
import { KitCropComponent } from './kit-crop.component';
import { KitGraphsComponent } from './kit-graphs.component';
import { KitOverlaysComponent } from './kit-overlays.component';

/** Every member of the kit in its states, in light and dark and with large texts. */
@Component({
  selector: 'kit-page',
  imports: [
    IonContent,
    KitButtonsComponent,
    KitCardsComponent,
    KitControlsComponent,
    KitCropComponent,
    KitGraphsComponent,
    KitOverlaysComponent,
    UiKitMobileModule,
  ],
  template: `
    <ion-content>
      <div class="kit">
        <h1>The kit</h1>
        <marlo-toggle label="Dark" [_value]="darkMode.isDarkTheme()" (valueChanged)="setDark($event)" />
        <marlo-slider
          label="Text size, in percent"
          [min]="100"
          [max]="200"
          [step]="50"
          [_value]="textSize()"
          (valueChanged)="setTextSize($event)"
        />
        <kit-buttons />
        <kit-controls />
        <kit-cards />
        <kit-graphs />
        <kit-overlays />
        <kit-crop />
      </div>
    </ion-content>
  `,
  styleUrl: './kit.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class KitPage {
  protected readonly darkMode = inject(DarkModeService);
  protected readonly textSize = signal(100);

  protected setDark(isDark: boolean): void {
    this.darkMode.activateCorrectTheme(isDark ? 'dark' : 'light');
  }

  protected setTextSize(percent: number): void {
    this.textSize.set(percent);
    document.documentElement.style.fontSize = `${percent}%`;
  }
}
