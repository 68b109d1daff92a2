import { ChangeDetectionStrategy, Component, DestroyRef, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TranslocoService } from '@jsverse/transloco';
import { NotificationSettingsBaseComponent } from '@marlo/core/components/notifications/notification-settings.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloButtonComponent } from '@marlo/ui-kit/marlo-button/marlo-button.component';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { LoadStatusComponent } from '../../common/load-status/load-status.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CheckRowComponent } from '../../settings/check-row/check-row.component';

@Component({
  selector: 'notification-settings-modal',
  imports: [
    AvatarComponent,
    CheckRowComponent,
    FormsModule,
    LoadStatusComponent,
    MarloButtonComponent,
    MarloToggleComponent,
    ModalLayoutComponent,
    TranslationRootModule,
  ],
  templateUrl: './notification-settings-modal.component.html',
  styles: `
    @use '../../settings/options';

    .screen {
      gap: var(--space-4);
    }

    avatar {
      align-self: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationSettingsModalComponent extends NotificationSettingsBaseComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  protected readonly theme = ModalColourTheme.Notifications;

  protected onSaved(): void {
    this.toastService.show(this.transloco.translate('notification_settings_updated'));
    // who has left before the answer may be at work in another modal by now
    if (!this.destroyRef.destroyed) {
      this.modalService.dismissAll();
    }
  }

  protected notifyOfRefusal(): void {
    this.toastService.show(this.transloco.translate('global.error.generic'));
  }
}
