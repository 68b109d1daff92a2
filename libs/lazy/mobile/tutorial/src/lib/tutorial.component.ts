import { ChangeDetectionStrategy, Component, ElementRef, afterEveryRender, signal, viewChild } from '@angular/core';
import { TutorialStepLayout } from '@marlo/core/classes/onboarding/tutorial';
import { TutorialBaseComponent } from '@marlo/core/components/onboarding/tutorial.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '@marlo/shared/common/empty-state/empty-state.component';
import { TooltipComponent } from '@marlo/shared/common/marlo-tooltip/marlo-tooltip.component';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ProgressDotsComponent } from '@marlo/shared/onboarding/progress-dots/progress-dots.component';
import { selectTarget } from '@marlo/shared/onboarding/tutorial-wrapper/modal-type';
import { TutorialWrapperComponent } from '@marlo/shared/onboarding/tutorial-wrapper/tutorial-wrapper.component';

/** An element that begins further down its screen is scrolled up. */
const LOWEST_TOP = 0.85;

/** A step before may have scrolled it away. */
function isAboveItsList(target: Element): boolean {
  let list = target.parentElement;
  while (list && !list.scrollTop) {
    list = list.parentElement;
  }
  return !!list && target.getBoundingClientRect().top < list.getBoundingClientRect().top;
}

/** The first-run tour: a screen of the app on demo data, a bubble over it, and the way on below. */
@Component({
  selector: 'tutorial-page',
  imports: [
    EmptyStateComponent,
    PrimaryButtonComponent,
    ProgressDotsComponent,
    TooltipComponent,
    TranslationRootModule,
    TutorialWrapperComponent,
  ],
  templateUrl: './tutorial.component.html',
  styleUrl: './tutorial.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class TutorialComponent extends TutorialBaseComponent {
  private readonly tooltip = viewChild<TooltipComponent, ElementRef<HTMLElement>>(TooltipComponent, {
    read: ElementRef,
  });

  private readonly screen = viewChild<unknown, ElementRef<HTMLElement>>('screen', { read: ElementRef });

  /** Where the element is that the step explains; the back end knows only where it should be. */
  protected readonly spot = signal<TutorialStepLayout['tooltip_pos']>(undefined, {
    equal: (a, b) => JSON.stringify(a) === JSON.stringify(b),
  });

  constructor() {
    super();
    afterEveryRender(() => {
      this.spot.set(this.findSpot());
      // the bubble takes its place after this
      requestAnimationFrame(() => this.keepBubbleOffButtons());
    });
  }

  /** At the edge of the element that has more room beside it. */
  private findSpot(): TutorialStepLayout['tooltip_pos'] {
    const screen = this.screen()?.nativeElement;
    const selector = selectTarget(this.currentTutorialStep()?.title ?? '');
    const target = (selector && screen?.querySelector(selector)) || undefined;
    if (!screen || !target) {
      return undefined;
    }
    const frame = screen.getBoundingClientRect();
    if (target.getBoundingClientRect().top > frame.top + frame.height * LOWEST_TOP) {
      // far down a form, where the user can't scroll
      target.scrollIntoView({ block: 'end' });
    } else if (isAboveItsList(target)) {
      target.scrollIntoView({ block: 'center' });
    }
    const box = target.getBoundingClientRect();
    const isBelow = frame.bottom - box.bottom >= box.top - frame.top;
    return {
      x: Math.round(box.left + box.width / 2 - frame.left),
      y: Math.round((isBelow ? box.bottom : box.top) - frame.top),
      x_units: 'px',
      y_units: 'px',
      alignment: isBelow ? 'bottom' : 'top',
    };
  }

  /** The back end places the bubble without knowing the phone: on a short one, it would cover the way on. */
  private keepBubbleOffButtons(): void {
    const bubble = this.tooltip()?.nativeElement.querySelector('div');
    if (bubble?.offsetParent) {
      const roomBelow = bubble.offsetParent.clientHeight - bubble.offsetTop - bubble.offsetHeight;
      bubble.style.translate = `0 ${Math.min(roomBelow, 0)}px`;
    }
  }
}
