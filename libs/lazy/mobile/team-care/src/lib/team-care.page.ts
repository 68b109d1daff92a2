import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { IonContent } from '@ionic/angular/standalone';
import { translate } from '@jsverse/transloco';
import { TaskLabel } from '@marlo/core/classes/tasks/task-label';
import { TeamMembersTabType } from '@marlo/core/components/team/team-members-tab-type';
import { EventNames } from '@marlo/core/constants/event-names';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { TaskType, TeamCareTaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { languageArrivals } from '@marlo/core/services/locale/message-transpiler';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { FeatureFlagsQuery } from '@marlo/core/store/queries/feature-flags.query';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { openContentModal } from '@marlo/shared/content/library/open-library';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { openPerformance } from '@marlo/shared/team/performance-modal/open-performance';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

const MILESTONE_TYPES: readonly TaskType[] = [
  TaskType.MileAchieved,
  TaskType.MilestoneAchieved,
  TaskType.CloseToMilestone,
];

interface Tile {
  /** Its name in the analytics. */
  button: string;
  icon: string;
  label: string;
  open(): void;
}

/** The way into all that concerns the user's team. */
@Component({
  selector: 'team-care-page',
  imports: [HeaderComponent, IonContent, TrackEventDirective, TranslationRootModule],
  templateUrl: './team-care.page.html',
  styleUrl: './team-care.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TeamCarePage {
  private readonly modalService = inject(MarloModalService);
  private readonly hasMilestones = toSignal(
    inject(FeatureFlagsQuery).getFeatureFlag$(FeatureFlagType.isWayfarer_mobile),
  );

  /** A text key. */
  readonly title: string = inject(ActivatedRoute).snapshot.data['title'] ?? 'team_care';
  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  readonly contacts$ = inject(ContactsFacade).teamMembers$;
  readonly teamCareTaskTypes = computed(
    () =>
      this.mlm()?.teamCareTaskTypes?.filter(type => this.hasMilestones() || !MILESTONE_TYPES.includes(type)) ??
      TeamCareTaskType,
  );

  protected readonly EventNames = EventNames;
  protected readonly tileGroups = computed<Tile[][]>(() => {
    languageArrivals();
    const tile = (key: string, icon: string, open: () => void) => ({ button: key, label: translate(key), icon, open });
    const invite = tile('invite', 'icon-contact-import', () => this.presentTeamMembersModal(true));
    return [
      [tile('performance', 'icon-performance', () => this.presentPerformanceModal())],
      this.teamCareTaskTypes().map(type => ({
        button: 'task_type',
        icon: this.taskIcon(type),
        label: this.taskName(type),
        open: () => this.openTaskListModal(type),
      })),
      [
        tile('team_members', 'icon-teammembers', () => this.presentTeamMembersModal()),
        tile('enrollment_tree', 'icon-enrollment-tree', () => this.presentEnrollmentTreeModal()),
        ...(this.mlm()?.hideInvites ? [] : [invite]),
        tile('shared_content', 'icon-content-outline', () => this.presentSharedContentModal()),
      ],
    ].filter(tiles => tiles.length);
  });

  taskIcon(taskType: TaskType): string {
    return `icon-${TaskLabel.getTaskIcon(taskType, this.mlm()?.id)}`;
  }

  taskName(taskType: TaskType): string {
    return TaskLabel.getTaskActivityTitle(taskType, this.mlm()?.id);
  }

  presentPerformanceModal(): void {
    openPerformance(this.modalService);
  }

  openTaskListModal(taskType: TaskType): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/team/team-care-task-list-modal/team-care-task-list-modal.component').then(
          m => m.TeamCareTaskListModalComponent,
        ),
      { taskType, mlm: this.mlm(), contacts$: this.contacts$ },
      { isMilestone: true },
    );
  }

  presentTeamMembersModal(goToInvite = false): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/team/team-members-modal/team-members-modal.component').then(
          m => m.TeamMembersModalComponent,
        ),
      { activeTab: goToInvite ? TeamMembersTabType.Invite : TeamMembersTabType.Team, mlm: this.mlm() },
    );
  }

  presentSharedContentModal(): void {
    void openContentModal(this.modalService, 'library_team');
  }

  presentEnrollmentTreeModal(): void {
    void this.modalService.open(() =>
      import('@marlo/shared/team/enrollment-tree-modal/enrollment-tree-modal.component').then(
        m => m.EnrollmentTreeModalComponent,
      ),
    );
  }
}
