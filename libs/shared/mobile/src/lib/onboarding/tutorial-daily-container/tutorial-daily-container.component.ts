import { ChangeDetectionStrategy, Component } from '@angular/core';
import { DailyContainerComponent } from '../../daily/daily-container/daily-container.component';
import { TutorialTabPageComponent } from '../tutorial-tab-page/tutorial-tab-page.component';

/** The daily tab as the tutorial shows it. */
@Component({
  selector: 'tutorial-daily-container',
  imports: [DailyContainerComponent, TutorialTabPageComponent],
  template: `<tutorial-tab-page selected="daily" page="tutorial-daily-container"
    ><daily-container
  /></tutorial-tab-page>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TutorialDailyContainerComponent {}
