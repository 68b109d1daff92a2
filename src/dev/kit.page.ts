import { HttpClient } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

/** Leads to the developers' sections, and sets the colours and the text size in which they show. */
@Component({
  selector: 'kit-page',
  imports: [IonContent, RouterLink, UiKitMobileModule],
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
        <nav class="row" aria-label="Sections">
          @for (name of sections(); track name) {
            <a class="surface" [routerLink]="['/kit', name]">/{{ name }}</a>
          }
        </nav>
      </div>
    </ion-content>
  `,
  styleUrl: './kit.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class KitPage {
  protected readonly darkMode = inject(DarkModeService);
  protected readonly sections = toSignal(inject(HttpClient).get<string[]>('/__kit/sections'));
  protected readonly textSize = signal(100);

  protected setDark(isDark: boolean): void {
    this.darkMode.activateCorrectTheme(isDark ? 'dark' : 'light');
  }

  protected setTextSize(percent: number): void {
    this.textSize.set(percent);
    document.documentElement.style.fontSize = `${percent}%`;
  }
}
