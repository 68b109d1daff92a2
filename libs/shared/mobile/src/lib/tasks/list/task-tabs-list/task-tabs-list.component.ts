import {
  ChangeDetectionStrategy,
  Component,
  afterRenderEffect,
  input,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { TaskTabsBase } from '@marlo/core/components/tasks/task-tabs.base';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '../../../common/search-result-item/search-result-item.component';
import { SelectableListComponent } from '../../../common/selectable-list/selectable-list.component';
import { NoResultsContactComponent } from '../../../contacts/list/no-results-contact/no-results-contact.component';
import { CompletedSwitchComponent } from '../../completed/completed-switch/completed-switch.component';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { TaskListScrollComponent } from '../task-list-scroll/task-list-scroll.component';

/** The tasks of a screen with tabs, its search's suggestions and its selection. What is placed inside shows for an empty tab. */
@Component({
  selector: 'task-tabs-list',
  imports: [
    CompletedSwitchComponent,
    NoFilterResultsComponent,
    NoResultsContactComponent,
    SearchResultItemComponent,
    SelectableListComponent,
    TaskListScrollComponent,
    UntilLoadedComponent,
  ],
  templateUrl: './task-tabs-list.component.html',
  styleUrl: './task-tabs-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskTabsListComponent<Tab extends string> {
  readonly screen = input.required<TaskTabsBase<Tab>>();
  readonly showControls = input.required<boolean>();
  readonly hideRows = input.required<boolean>();
  /** A tap on a row selects it. */
  readonly multiSelect = input.required<boolean>();
  /** The user wants to act on the selection. */
  readonly next = output<void>();

  private readonly list = viewChild(TaskListScrollComponent);

  constructor() {
    afterRenderEffect(() => {
      const screen = this.screen();
      screen.activeTab();
      screen.showsCompleted();
      screen.search()?.searchPieces();
      untracked(() => this.list()?.scrollToTop());
    });
  }
}
