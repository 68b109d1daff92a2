import { NgModule } from '@angular/core';
import { MarloAttachmentCardComponent } from '@marlo/ui-kit/marlo-attachment-card/marlo-attachment-card.component';
import { MarloAvatarStackerComponent } from '@marlo/ui-kit/marlo-avatar-stacker/marlo-avatar-stacker.component';
import { MarloCarouselSlideComponent } from '@marlo/ui-kit/marlo-carousel-slide/marlo-carousel-slide.component';
import { MarloFlagComponent } from '@marlo/ui-kit/marlo-flag/marlo-flag.component';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { MarloSliderComponent } from '@marlo/ui-kit/marlo-slider/marlo-slider.component';
import { AccordionComponent } from './accordion/accordion.component';
import { DisabledContactListItemComponent } from './disabled-contact-list-item/disabled-contact-list-item.component';
import { ErrorMessageComponent } from './error-message/error-message.component';
import { MarloButtonNewComponent } from './marlo-button-new/marlo-button-new.component';
import { MarloButtonComponent } from './marlo-button/marlo-button.component';
import { MarloCarouselComponent } from './marlo-carousel/marlo-carousel.component';
import { MarloCheckboxComponent } from './marlo-checkbox/marlo-checkbox.component';
import { MarloContentCardComponent } from './marlo-content-card/marlo-content-card.component';
import { MarloDisclaimerComponent } from './marlo-disclaimer/marlo-disclaimer.component';
import { MarloInfoTooltipComponent } from './marlo-info-tooltip/marlo-info-tooltip.component';
import { MarloLineGraphComponent } from './marlo-line-graph/marlo-line-graph.component';
import { MarloLoaderSpinnerComponent } from './marlo-loader-spinner/marlo-loader-spinner.component';
import { MarloMessageComponent } from './marlo-message/marlo-message.component';
import { MarloPopoverComponent } from './marlo-popover/marlo-popover.component';
import { MarloProductStackerComponent } from './marlo-product-stacker/marlo-product-stacker.component';
import { MarloSimpleCardComponent } from './marlo-simple-card/marlo-simple-card.component';
import { MarloTabComponent } from './marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from './marlo-tabs/marlo-tabs.component';
import { MarloTextAreaComponent } from './marlo-textarea/marlo-textarea.component';
import { MarloToggleComponent } from './marlo-toggle/marlo-toggle.component';
import { TrackEventDirective } from './track-event/track-event.directive';

/**
 * One list serves as both imports and exports, so the two can't drift apart. Both are needed:
 * Angular lets a module export a standalone member only if it also imports it, and what is
 * imported but not exported stays out of reach for the templates of importers. Each entry must be
 * standalone, since nothing is declared here. The entries run by name, whatever path they come
 * from; their order doesn't decide what a template can use.
 */
const members = [
  AccordionComponent,
  DisabledContactListItemComponent,
  ErrorMessageComponent,
  MarloAttachmentCardComponent,
  MarloAvatarStackerComponent,
  MarloButtonComponent,
  MarloButtonNewComponent,
  MarloCarouselComponent,
  MarloCarouselSlideComponent,
  MarloCheckboxComponent,
  MarloContentCardComponent,
  MarloDisclaimerComponent,
  MarloFlagComponent,
  MarloIconComponent,
  MarloInfoTooltipComponent,
  MarloLineGraphComponent,
  MarloLoaderSpinnerComponent,
  MarloMessageComponent,
  MarloPopoverComponent,
  MarloProductStackerComponent,
  MarloSimpleCardComponent,
  MarloSliderComponent,
  MarloTabComponent,
  MarloTabsComponent,
  MarloTextAreaComponent,
  MarloToggleComponent,
  TrackEventDirective,
];

/**
 * Hands out the kit's members to the templates of screens. One is missing: the date field would bring its calendar
 * into every one of them, so who places it imports it by itself.
 */
@NgModule({ imports: members, exports: members })
export class UiKitMobileModule {}
