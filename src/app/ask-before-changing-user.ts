import { inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { displayFullName } from '@marlo/core/services/contacts/contact-names';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { escapeParams } from '@marlo/core/utils/texts';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { Observable, defer, tap } from 'rxjs';

const QUESTION_ID = 'change-user';

const nameOf = (user: MarloUser | null) => displayFullName(user, user?.locale ?? '');

/** A link may be the first thing that the app sees: the question waits for its texts. It goes when another link has come. */
export function askBeforeChangingUser(): (user: MarloUser, present: MarloUser | null) => Observable<boolean> {
  const languageService = inject(LanguageService);
  const modalService = inject(MarloModalService);
  const close = () => modalService.dismiss(undefined, QUESTION_ID);
  const ask = async (user: MarloUser, present: MarloUser | null) => {
    await Promise.all([close(), languageService.untilLoaded()]);
    const presentName = nameOf(present);
    return modalService.confirm({
      id: QUESTION_ID,
      heading: translate('change_user.question', { name: nameOf(user) || user.email }),
      modalText: translate('change_user.text'),
      confirmationText: translate('yes'),
      cancelText: presentName ? translate('change_user.stay', escapeParams({ name: presentName })) : undefined,
    });
  };
  return (user, present) => defer(() => ask(user, present)).pipe(tap({ unsubscribe: () => void close() }));
}
