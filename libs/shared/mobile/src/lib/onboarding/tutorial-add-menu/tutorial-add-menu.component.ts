import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AddMenuComponent } from '../../common/add-menu/add-menu.component';
import { TutorialTabPageComponent } from '../tutorial-tab-page/tutorial-tab-page.component';

/** The add tab as the tutorial shows it. */
@Component({
  selector: 'tutorial-add-menu',
  imports: [AddMenuComponent, TutorialTabPageComponent],
  template: `<tutorial-tab-page selected="add" page="tutorial-add-menu"><add-menu /></tutorial-tab-page>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TutorialAddMenuComponent {}
