/*
 * Fills the app's modal layout in the ways that its footers differ, picked by a single input.
 * 'label' and 'empty' have a case each, while 'action' and 'choice' share the default one and
 * differ in the cancel text alone. The styles section serves as the body wherever there is no
 * empty state.
 */
import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { EmptyStateComponent } from '@marlo/shared/common/empty-state/empty-state.component';
import { ModalColourTheme } from '@marlo/shared/common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '@marlo/shared/common/modal-layout/modal-layout.component';
import StylesSection from './styles.section';

/**
 * A kind added here without a case of its own falls to the default frame, with an empty cancel
 * text.
 */
export type KitFrame = 'label' | 'action' | 'choice' | 'empty';

/** The modal frame with each of its footers. */
@Component({
  selector: 'kit-frame-modal',
  imports: [EmptyStateComponent, ModalLayoutComponent, StylesSection],
  template: `
    @switch (kind()) {
      @case ('label') {
        <modal-layout
          text="Reach-outs"
          tooltipText="People to say hello to today."
          [theme]="themes.Prospects"
          [completedTasksData]="group"
          [showCompletedTasksToggle]="true"
        >
          <kit-styles />
        </modal-layout>
      }
      @case ('empty') {
        <modal-layout text="Prospects" [theme]="themes.Prospects">
          <empty-state
            icon="prospects-outline"
            text="Add someone you'd like to get to know better."
            buttonText="Add prospect"
            secondaryButtonText="Import from my phone"
            [title]="'No prospects yet'"
          />
        </modal-layout>
      }
      @default {
        <modal-layout
          text="Save"
          [title]="'Edit contact'"
          [cancelText]="kind() === 'choice' ? 'Skip' : ''"
          [busy]="isBusy()"
          (callback)="isBusy.set(true)"
          (cancelledCallback)="isBusy.set(false)"
        >
          <kit-styles />
        </modal-layout>
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitFrameModalComponent {
  /**
   * Required, so whoever opens the modal must pass a kind; reading it unset throws.
   */
  readonly kind = input.required<KitFrame>();

  protected readonly themes = ModalColourTheme;
  /**
   * Two open tasks and one completed, so the toggle for completed tasks has something on either
   * side.
   */
  protected readonly group = { tasks: [new Task({}), new Task({})], completedTasks: [new Task({})] };
  /**
   * Confirming sets it and cancelling clears it. No work runs in between, so the busy look lasts
   * until the cancel callback comes.
   */
  protected readonly isBusy = signal(false);
}
