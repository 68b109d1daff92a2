import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EventEmitter,
  Output,
  afterRenderEffect,
  computed,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { Task } from '@marlo/core/classes/tasks/task';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloButtonNewComponent } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.component';
import { ButtonType } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.enums';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { MarloInfoTooltipComponent } from '@marlo/ui-kit/marlo-info-tooltip/marlo-info-tooltip.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { OwnModal } from '../../services/own-modal';
import { ModalColourTheme, themeClass } from './modal-colour-theme';

/** The frame of nearly every modal: its title, its colour, and the footer with what can be done. */
@Component({
  selector: 'modal-layout',
  imports: [
    MarloButtonNewComponent,
    MarloIconComponent,
    MarloInfoTooltipComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './modal-layout.component.html',
  styleUrl: './modal-layout.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalLayoutComponent {
  private readonly ownModal = inject(OwnModal);

  readonly title = input<string | null>();
  /** Names the modal; on a modal with an action, it is the action button's text. */
  readonly text = input<string | null>();
  readonly tooltipText = input<string | null>();
  readonly theme = input(ModalColourTheme.Default);
  readonly actionButtonType = input<ButtonType | `${ButtonType}`>(ButtonType.Brand);
  readonly cancelButtonType = input<ButtonType | `${ButtonType}`>(ButtonType.None);
  readonly disabled = input(false);
  /** The action is under way: its button shows a spinner and takes no tap. */
  readonly busy = input(false);
  readonly cancelDisabled = input(false);
  readonly cancelText = input<string | null>();
  readonly eventName = input<string>();
  readonly eventProperties = input<Record<string, unknown>>();
  /** Names the action button for the tutorials. */
  readonly tourMarker = input<string>();
  readonly showButton = input(true);
  readonly showCloseButton = input(true);
  readonly showFooter = input(true);
  readonly completedTasksData = input<{ completedTasks?: readonly Task[]; tasks?: readonly Task[] }>();
  readonly showCompletedTasksToggle = input(false);
  readonly showCompleted = model(false);

  // who listens to these decides which buttons there are, and only this kind of output tells
  @Output() readonly callback = new EventEmitter<void>();
  @Output() readonly cancelledCallback = new EventEmitter<void>();
  readonly closedCallback = output<void>();

  private readonly body = viewChild.required<ElementRef<HTMLElement>>('body');
  protected readonly classes = computed(() => `component ${themeClass(this.theme())}`);

  protected get hasAction(): boolean {
    return this.showButton() && this.callback.observed;
  }

  constructor() {
    afterRenderEffect(() => this.ownModal.name(this.title() || this.text() || ''));
  }

  scrollToTop(): void {
    this.body().nativeElement.scrollTop = 0;
  }

  close(): void {
    this.ownModal.dismiss();
    this.closedCallback.emit();
  }

  toggleCompleted(): void {
    this.showCompleted.update(showCompleted => !showCompleted);
  }
}
