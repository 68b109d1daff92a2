import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { TaskCommunicationLabelBaseComponent } from '@marlo/core/components/tasks/task-communication-label.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/** By how the method begins. */
const ICONS = Object.entries({
  sms: 'icon-messaged',
  email: 'icon-email-outline',
  linkedin: 'icon-linkedin2',
  instagram: 'icon-instagram',
  messenger: 'icon-messenger',
  whatsapp: 'icon-whatsapp',
  copy: 'icon-external-link',
});

/** Tells how a task's contact was last reached, and opens that channel again. */
@Component({
  selector: 'task-communication-label-mobile',
  imports: [TranslationRootModule],
  templateUrl: './task-communication-label-mobile.component.html',
  styleUrl: './task-communication-label-mobile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskCommunicationLabelMobileComponent extends TaskCommunicationLabelBaseComponent {
  protected readonly icon = computed(() => ICONS.find(([start]) => this.communicationMethod()?.startsWith(start))?.[1]);
  protected readonly channel = computed(() => this.getLastCommunicationPlatform());
  protected readonly leadsSomewhere = computed(() => !!this.contact() && !['', 'copy'].includes(this.channel()));
}
