import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { MarloDisclaimerComponent } from '@marlo/ui-kit/marlo-disclaimer/marlo-disclaimer.component';
import { MarloTextAreaComponent } from '@marlo/ui-kit/marlo-textarea/marlo-textarea.component';
import { FieldWatchComponent } from '../field-watch/field-watch.component';

/** The message of a share, with the firm's reminder and its check where the firm has them. */
@Component({
  selector: 'message-editor',
  imports: [
    FeatureFlagDirective,
    FieldWatchComponent,
    MarloDisclaimerComponent,
    MarloTextAreaComponent,
    TranslationRootModule,
  ],
  template: `
    @if (mlm()?.contentFieldCheckDisclaimer; as disclaimer) {
      <marlo-disclaimer *featureFlag="disclaimerFlag" [label]="disclaimer | transloco" />
    }
    <!-- the box takes its text once, so each share gets a new one; its own reports come too late for a quick "send" -->
    @for (id of [contactContent().id]; track id) {
      <marlo-textarea
        [ariaLabel]="'message_preview' | transloco"
        [expandable]="true"
        [text]="contactContent().text"
        (input)="report($event)"
      />
      @if (mlm()?.hasFieldcheck) {
        <field-watch [mobile]="true" [text]="contactContent().text" (onViolations)="onViolations.emit($event)" />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: var(--space-3);
    }

    // a greeting, a few lines and the link
    marlo-textarea ::ng-deep textarea {
      min-height: 11.25rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MessageEditorComponent {
  readonly contactContent = input.required<ContactContent>();
  readonly textChange = output<string>();
  readonly onViolations = output<boolean>();

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly disclaimerFlag = FeatureFlagType.isFieldCheckDisclaimer_mobile;

  protected report(event: Event): void {
    this.textChange.emit((event.target as HTMLTextAreaElement).value);
  }
}
