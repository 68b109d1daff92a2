import { NgModule } from '@angular/core';
import { MarloButtonNewComponent } from './marlo-button-new/marlo-button-new.component';
import { MarloIconComponent } from './marlo-icon/marlo-icon.component';
import { MarloLoaderSpinnerComponent } from './marlo-loader-spinner/marlo-loader-spinner.component';
import { TrackEventDirective } from './track-event/track-event.directive';

const members = [MarloButtonNewComponent, MarloIconComponent, MarloLoaderSpinnerComponent, TrackEventDirective];

/** Hands out the kit's members to the templates of screens. */
@NgModule({ imports: members, exports: members })
export class UiKitMobileModule {}
