import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { HeaderComponent } from '../../common/header/header.component';

const TABS = [
  { name: 'add', icon: 'icon-plus-thin', label: 'add' },
  { name: 'lists', icon: 'icon-task-list-outline', label: 'lists' },
  { name: 'daily', icon: 'icon-daily-outline', label: 'daily' },
  { name: 'team-care', icon: 'icon-teamcare-2', label: 'team_care' },
  { name: 'more', icon: 'icon-burger', label: 'more' },
];

/** Looks like a tab page with the tabs below it; they lead nowhere. */
@Component({
  selector: 'tutorial-tab-page',
  imports: [HeaderComponent, TrackEventDirective, TranslationRootModule],
  template: `
    <header inert [title]="selected() | transloco"></header>
    <div class="body" inert><ng-content /></div>
    <div class="tabs" role="tablist">
      @for (tab of tabs; track tab.name) {
        <button
          type="button"
          role="tab"
          trackEvent
          [attr.aria-selected]="tab.name === selected()"
          [eventName]="eventName"
          [eventProperties]="{ clicked: tab.name, page: page() }"
        >
          <i aria-hidden="true" [class]="tab.icon"></i>
          {{ tab.label | transloco }}
        </button>
      }
    </div>
  `,
  styleUrls: ['../../common/bottom-nav-menu/bottom-nav-menu.component.scss', './tutorial-tab-page.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TutorialTabPageComponent {
  readonly selected = input.required<'add' | 'daily'>();
  /** Its name for analytics. */
  readonly page = input.required<string>();

  protected readonly tabs = TABS;
  protected readonly eventName = EventNames.Navigation;
}
