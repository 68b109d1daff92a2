import { ChangeDetectionStrategy, Component, ElementRef, afterEveryRender, viewChild } from '@angular/core';
import { TutorialBaseComponent } from '@marlo/core/components/onboarding/tutorial.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '@marlo/shared/common/empty-state/empty-state.component';
import { TooltipComponent } from '@marlo/shared/common/marlo-tooltip/marlo-tooltip.component';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ProgressDotsComponent } from '@marlo/shared/onboarding/progress-dots/progress-dots.component';
import { TutorialWrapperComponent } from '@marlo/shared/onboarding/tutorial-wrapper/tutorial-wrapper.component';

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

  constructor() {
    super();
    // the bubble takes its place after this
    afterEveryRender(() => requestAnimationFrame(() => this.keepBubbleOffButtons()));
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
