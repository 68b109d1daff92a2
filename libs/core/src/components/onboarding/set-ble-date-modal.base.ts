import { Directive, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MarloUser } from '../../classes/user/marlo-user';
import { UserFacade } from '../../store/facades/user.facade';
import { dayjs } from '../../utils/dates';
import { Saving } from '../../utils/saving';

/** Saves the day that the learning programme counts down to. */
@Directive()
export abstract class SetBLEDateModalBaseComponent {
  private readonly userFacade = inject(UserFacade);

  readonly marloUser = input.required<MarloUser>();

  /** The opener's record would undo what has changed since. */
  private readonly currentUser = toSignal(this.userFacade.marloUser$);
  private readonly saving = new Saving();

  saveLearningDate(learningDate: Date): void {
    const learning_important_date = dayjs(learningDate).format();
    const user = new MarloUser({ ...(this.currentUser() ?? this.marloUser()), learning_important_date });
    this.saving.once(() => this.userFacade.updateUser(user));
  }
}
