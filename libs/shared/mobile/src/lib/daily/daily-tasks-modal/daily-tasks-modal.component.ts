import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { DailyContainerComponent } from '../daily-container/daily-container.component';

/** The daily list, for users whose daily tab also offers a learning programme. */
@Component({
  selector: 'daily-tasks-modal',
  imports: [DailyContainerComponent, ModalLayoutComponent, TranslationRootModule],
  template: `<modal-layout [title]="'daily' | transloco" [theme]="theme"><daily-container /></modal-layout>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DailyTasksModalComponent {
  protected readonly theme = ModalColourTheme.Prospects;
}
