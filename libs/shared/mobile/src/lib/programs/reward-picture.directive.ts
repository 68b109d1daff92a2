import { Directive, input, linkedSignal } from '@angular/core';
import { REWARD_IMAGE } from '@marlo/core/constants/programs/reward-image';

/** A reward's picture, or a gift where it has none that loads. */
@Directive({
  selector: 'img[rewardPicture]',
  host: { '[src]': 'shown()', '(error)': 'shown.set(REWARD_IMAGE)' },
})
export class RewardPictureDirective {
  readonly rewardPicture = input.required<string | null | undefined>();

  protected readonly REWARD_IMAGE = REWARD_IMAGE;
  protected readonly shown = linkedSignal(() => this.rewardPicture() || REWARD_IMAGE);
}
