import { Pipe, PipeTransform, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { translateRewardName } from '../services/programs/milestone-rules';

/** A programme's reward in the user's language, by its text key. */
@Pipe({ name: 'rewardName' })
export class RewardNamePipe implements PipeTransform {
  private readonly transloco = inject(TranslocoService);

  transform(key: string): string {
    return translateRewardName(key, text => this.transloco.translate(text));
  }
}
