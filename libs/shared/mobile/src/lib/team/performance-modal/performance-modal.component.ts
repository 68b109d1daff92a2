/*
 * Puts the performance view into a modal with the person's name as its title. The contact goes
 * both to the name and to the view inside, so the two speak of the same person. It is optional all
 * the way down.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { PerformanceComponent } from '../performance/performance.component';

@Component({
  selector: 'marlo-performance-modal',
  imports: [ModalLayoutComponent, PerformanceComponent, TranslationRootModule],
  template: `
    <modal-layout [title]="name()" [text]="'performance' | transloco" [theme]="modalTheme()">
      <div class="screen"><performance [contact]="contact()" /></div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PerformanceModalComponent {
  private readonly contactService = inject(ContactService);

  /** None for the user's own. */
  readonly contact = input<Contact>();
  readonly theme = input<ModalColourTheme>();

  /**
   * A theme handed in wins; null and undefined both fall back to the team-care colours.
   */
  readonly modalTheme = computed(() => this.theme() ?? ModalColourTheme.TeamCare);
  /**
   * Also asked without a contact, so displayFullName has to accept undefined.
   */
  protected readonly name = computed(() => this.contactService.displayFullName(this.contact()));
}
