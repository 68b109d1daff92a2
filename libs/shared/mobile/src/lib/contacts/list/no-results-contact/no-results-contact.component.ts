import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';

/** Stands in place of a task list in which the searched contact has no task. */
@Component({
  selector: 'no-results-contact',
  imports: [AvatarComponent, PrimaryButtonComponent, TranslationRootModule],
  template: `
    <avatar large aria-hidden="true" [contact]="contact()" />
    <p role="status">{{ 'no_current_tasks_for_contact_name' | transloco: { name: name() } }}</p>
    <primary-button [text]="'view_profile' | transloco" (onClick)="openContactModal()" />
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: var(--space-4);
      padding: var(--space-7) var(--space-5);
      font-size: var(--font-size-lg);
      text-align: center;
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoResultsContactComponent {
  private readonly contactService = inject(ContactService);
  private readonly router = inject(Router);

  readonly contact = input.required<Contact>();

  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));

  openContactModal(): void {
    void this.router.navigate(['/contact', this.contact().id]);
  }
}
