import { NgModule } from '@angular/core';
import { MarloAttachmentCardComponent } from '@marlo/ui-kit-web/marlo-attachment-card/marlo-attachment-card.component';
import { MarloAvatarStackerComponent } from '@marlo/ui-kit-web/marlo-avatar-stacker/marlo-avatar-stacker.component';
import { MarloCarouselSlideComponent } from '@marlo/ui-kit-web/marlo-carousel-slide/marlo-carousel-slide.component';
import { MarloIconComponent } from '@marlo/ui-kit-web/marlo-icon/marlo-icon.component';
import { MarloSliderComponent } from '@marlo/ui-kit-web/marlo-slider/marlo-slider.component';
import { DisabledContactFlipperComponent } from './disabled-contact-flipper/disabled-contact-flipper.component';
import { InputDatepickerComponent } from './input-datepicker/input-datepicker.component';
import { MarloButtonComponent } from './marlo-button/marlo-button.component';
import { MarloButtonNewComponent } from './marlo-button-new/marlo-button-new.component';
import { MarloCarouselComponent } from './marlo-carousel/marlo-carousel.component';
import { MarloCenterModalComponent } from './marlo-center-modal/marlo-center-modal.component';
import { MarloCheckboxComponent } from './marlo-checkbox/marlo-checkbox.component';
import { MarloContentCardComponent } from './marlo-content-card/marlo-content-card.component';
import { MarloDisclaimerComponent } from './marlo-disclaimer/marlo-disclaimer.component';
import { MarloInfoTooltipComponent } from './marlo-info-tooltip/marlo-info-tooltip.component';
import { MarloInputComponent } from './marlo-input/marlo-input.component';
import { MarloLineGraphComponent } from './marlo-line-graph/marlo-line-graph.component';
import { MarloLoaderSpinnerComponent } from './marlo-loader-spinner/marlo-loader-spinner.component';
import { MarloOptionComponent } from './marlo-option/marlo-option.component';
import { MarloPopoverComponent } from './marlo-popover/marlo-popover.component';
import { MarloProductStackerComponent } from './marlo-product-stacker/marlo-product-stacker.component';
import { MarloRadioComponent } from './marlo-radio/marlo-radio.component';
import { MarloRadiosComponent } from './marlo-radios/marlo-radios.component';
import { MarloSelectComponent } from './marlo-select/marlo-select.component';
import { MarloSimpleCardComponent } from './marlo-simple-card/marlo-simple-card.component';
import { MarloTabComponent } from './marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from './marlo-tabs/marlo-tabs.component';
import { MarloToggleComponent } from './marlo-toggle/marlo-toggle.component';
import { MarloUtilityBarComponent } from './marlo-utility-bar/marlo-utility-bar.component';
import { MarloUtilityBarItemComponent } from './marlo-utility-bar-item/marlo-utility-bar-item.component';
import { TrackEventDirective } from './track-event/track-event.directive';

/**
 * Serves as both the imports and the exports of the module. Angular lets a module export a
 * standalone component only if it imports it too, so one list keeps the two in step. A new member
 * has to be standalone, since `imports` refuses a component that a module declares. One that is
 * left out here stays unknown to templates that rely on the module, even if its file exists. The
 * order has no effect on which tags match. No two members may be components that match the same
 * element, as Angular allows just one on each.
 */
const members = [
  DisabledContactFlipperComponent,
  InputDatepickerComponent,
  MarloAttachmentCardComponent,
  MarloAvatarStackerComponent,
  MarloButtonComponent,
  MarloButtonNewComponent,
  MarloCarouselComponent,
  MarloCarouselSlideComponent,
  MarloCenterModalComponent,
  MarloCheckboxComponent,
  MarloContentCardComponent,
  MarloDisclaimerComponent,
  MarloIconComponent,
  MarloInfoTooltipComponent,
  MarloInputComponent,
  MarloLineGraphComponent,
  MarloLoaderSpinnerComponent,
  MarloOptionComponent,
  MarloPopoverComponent,
  MarloProductStackerComponent,
  MarloRadioComponent,
  MarloRadiosComponent,
  MarloSelectComponent,
  MarloSimpleCardComponent,
  MarloSliderComponent,
  MarloTabComponent,
  MarloTabsComponent,
  MarloToggleComponent,
  MarloUtilityBarComponent,
  MarloUtilityBarItemComponent,
  TrackEventDirective,
];

/** The kit for wide screens, mouse and keyboard. Its tags are those of the mobile kit: a template takes one of the two. */
@NgModule({ imports: members, exports: members })
export class UiKitWebModule {}
