import { ChangeDetectionStrategy, Component, TemplateRef, viewChild } from '@angular/core';

/** One slide of a carousel, which shows it in its row. */
@Component({
  selector: 'marlo-carousel-slide',
  template: `
    <ng-template #template>
      <div class="component"><ng-content /></div>
    </ng-template>
  `,
  styles: `
    .component {
      width: 100%;
      height: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloCarouselSlideComponent {
  readonly template = viewChild.required<TemplateRef<unknown>>('template');
}
