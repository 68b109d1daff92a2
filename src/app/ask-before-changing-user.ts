import { inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { escapeParams } from '@marlo/core/utils/texts';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';

/** A link may be the first thing that the app sees: the question waits for its texts. */
export function askBeforeChangingUser(): (user: MarloUser, present: MarloUser | null) => Promise<boolean> {
  const languageService = inject(LanguageService);
  const modalService = inject(MarloModalService);
  return async (user, present) => {
    await languageService.untilLoaded();
    const presentName = present?.displayFullName();
    return modalService.confirm({
      heading: translate('change_user.question', { name: user.displayFullName() || user.email }),
      modalText: translate('change_user.text'),
      confirmationText: translate('yes'),
      cancelText: presentName && translate('change_user.stay', escapeParams({ name: presentName })),
    });
  };
}
