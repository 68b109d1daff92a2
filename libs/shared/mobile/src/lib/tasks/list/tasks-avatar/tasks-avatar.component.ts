import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TasksAvatarBaseComponent } from '@marlo/core/components/tasks/tasks-avatar.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

@Component({
  selector: 'tasks-avatar',
  imports: [TranslationRootModule],
  template: `
    @for (face of faces(); track face.taskId) {
      <div class="component__face" aria-hidden="true">
        @if (face.picture) {
          <img
            loading="lazy"
            [alt]="'contact' | transloco"
            [src]="face.picture"
            (error)="hidePicture(face.contact.id)"
          />
        } @else {
          <span>{{ face.initials }}</span>
        }
      </div>
    }
    <span class="component__count">{{ tasks().length }}</span>
  `,
  styleUrl: './tasks-avatar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'component' },
})
export class TasksAvatarComponent extends TasksAvatarBaseComponent {
  protected hidePicture(contactId: string): void {
    this.missingImages.update(ids => [...ids, contactId]);
  }
}
