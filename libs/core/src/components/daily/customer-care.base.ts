import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { getFutureTasks, getTodaysAndBeforeTasks, getTomorrowsTasks } from '../../services/tasks/task-days';
import { PartnerFacade } from '../../store/facades/partner.facade';
import { customerCareTaskTypesOf } from '../search/task-items';
import { TaskTabsBase } from '../tasks/task-tabs.base';
import { TabType } from './tab-type';

/** The behaviour behind customer care: the tasks of its three tabs. */
@Directive()
export abstract class CustomerCareBaseComponent extends TaskTabsBase<TabType> {
  private readonly partnerFacade = inject(PartnerFacade);

  private readonly partnerAsyncTaskID = toSignal(this.partnerFacade.partnerAsyncTaskID$);
  private readonly partnerSyncComplete = toSignal(this.partnerFacade.partnerSyncComplete$);

  readonly isSyncing = computed(
    () => !!this.mlm()?.integration && !!this.partnerAsyncTaskID() && !this.partnerSyncComplete(),
  );

  readonly customerCareTaskTypes = computed(() => customerCareTaskTypesOf(this.mlm()));
  readonly activeTab = signal(TabType.TODAY);

  protected taskTypes(): readonly TaskType[] {
    return this.mlm() ? this.customerCareTaskTypes() : [];
  }

  protected periodsOf(tasks: Task[]): Record<TabType, Task[]> {
    return {
      [TabType.TODAY]: getTodaysAndBeforeTasks(tasks),
      [TabType.TOMORROW]: getTomorrowsTasks(tasks),
      [TabType.LATER]: getFutureTasks(tasks),
    };
  }
}
