import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, model, output } from '@angular/core';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloCheckboxComponent } from '@marlo/ui-kit/marlo-checkbox/marlo-checkbox.component';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { PrimaryButtonComponent } from '../primary-button/primary-button.component';

/**
 * The controls around a list in which several can be selected; the screen keeps the selection.
 * Content marked `controls` stands beside the switch.
 */
@Component({
  selector: 'selectable-list',
  imports: [
    MarloCheckboxComponent,
    MarloToggleComponent,
    NgTemplateOutlet,
    PrimaryButtonComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './selectable-list.component.html',
  styleUrl: './selectable-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SelectableListComponent {
  readonly multiSelect = model(false);
  /** What "Select all" takes: just these. */
  readonly items = input.required<readonly { id: string }[]>();
  /** All that is selected, on show or not. */
  readonly selected = input.required<readonly { id: string }[]>();
  readonly showControls = input(true);
  /** The frame around the list has that button; "Select all" then stands beside the switch. */
  readonly withoutNext = input(false, { transform: booleanAttribute });

  /** Whether all are to be selected, or none. */
  readonly selectAll = output<boolean>();
  readonly next = output<void>();

  /** With others beside them, all that are on show are only a part of the selection. */
  protected readonly selectedItems = computed(() => {
    const ids = new Set(this.selected().map(({ id }) => id));
    const onShow = this.items().filter(({ id }) => ids.has(id)).length;
    if (!onShow) {
      // 0 of 0 would be all
      return undefined;
    }
    return onShow < this.items().length ? onShow : ids.size;
  });
  protected readonly EventNames = EventNames;
}
