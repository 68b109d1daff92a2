import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FieldWatchBaseComponent } from '@marlo/core/components/sharing/field-watch.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** Tells whether a message keeps to the firm's rules. */
@Component({
  selector: 'field-watch',
  imports: [TranslationRootModule],
  template: `
    <div class="component" role="status" [class.component__mobile]="mobile()">
      @if (mobile()) {
        <img alt="" width="30" height="30" src="/assets/img/third_party/field_check_icon.png" />
      } @else {
        <img alt="" width="100" height="30" src="/assets/img/third_party/field_check_logo.png" />
      }
      @if (checkingCompliance()) {
        <span class="component__message">{{ 'checking_compliance' | transloco }}</span>
      } @else if (hasCheckFailed()) {
        <span class="component__message">{{ 'checking_compliance.failed' | transloco }}</span>
      } @else if (fieldWatchResponse()?.has_violation) {
        <span class="component__message component__violations">{{ 'non_compliant' | transloco }}</span>
      } @else {
        <span class="component__message component__no_violations">{{ 'compliant' | transloco }}</span>
      }
    </div>
  `,
  styleUrl: './field-watch.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FieldWatchComponent extends FieldWatchBaseComponent {}
