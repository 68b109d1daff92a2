import { NgModule } from '@angular/core';
import { ModalController } from '@ionic/angular/standalone';
import { MarloModalService } from './services/marlo-modal.service';

/**
 * The services of which each route group has its own. The two belong together: a modal's content
 * gets the services of the group in which its controller was provided.
 */
@NgModule({ providers: [ModalController, MarloModalService] })
export class SharedMobileModule {}
