import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CarouselBase } from '@marlo/ui-kit/marlo-carousel/marlo-carousel.base';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { MarloLoaderSpinnerComponent } from '../marlo-loader-spinner/marlo-loader-spinner.component';

/** A row of slides that follows the finger and comes to rest on a slide. */
@Component({
  selector: 'marlo-carousel',
  imports: [MarloIconComponent, MarloLoaderSpinnerComponent, NgTemplateOutlet],
  templateUrl: '../../../../common/src/lib/marlo-carousel/marlo-carousel.html',
  styleUrl: '../../../../common/src/lib/marlo-carousel/marlo-carousel.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloCarouselComponent extends CarouselBase {}
