import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TaskCommunicationLabelBaseComponent } from '@marlo/core/components/tasks/task-communication-label.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';

/** Names the channel that was last used for a task, and opens it again. */
@Component({
  selector: 'last-communicated-button',
  imports: [ModalButtonComponent, TranslationRootModule],
  template: `
    @if (hasCommunication()) {
      <modal-button
        clickyButton
        class="contact"
        [icon]="'icon-' + getIcon()"
        [text]="getLastCommunicationPlatform() || 'contacted' | transloco"
        (click)="$event.stopPropagation(); goToLastCommunication()"
      />
    }
  `,
  styles: ':host { display: grid; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LastCommunicatedButtonComponent extends TaskCommunicationLabelBaseComponent {
  getIcon(): string {
    const channel = this.getLastCommunicationPlatform();
    return ['', 'sms', 'copy'].includes(channel) ? 'messaged' : channel;
  }
}
