import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderComponent } from '../../common/loader/loader.component';

/** Shown until an identity provider's page opens, and while its answer is checked. */
@Component({
  selector: 'provider-wait',
  imports: [LoaderComponent, TranslationRootModule],
  template: `
    <loader [message]="'home.message.loading' | transloco" />
    <button type="button" class="sign-in__link" (click)="back.emit()">{{ 'back' | transloco }}</button>
  `,
  styles: `
    @use 'sign-in';

    :host {
      display: grid;
      justify-items: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProviderWaitComponent {
  readonly back = output();
}
