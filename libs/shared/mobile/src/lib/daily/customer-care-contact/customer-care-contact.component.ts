import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../common/avatar/avatar.component';

/** A customer for whom an order can be added, until the list around it reports one. */
@Component({
  selector: 'customer-care-contact',
  imports: [AvatarComponent, TranslationRootModule],
  template: `
    <div class="list-row" data-tour-anchor="customer-care-contact-item">
      <avatar medium aria-hidden="true" [contact]="contact()" />
      <span class="list-row__text">
        <span class="list-row__title">{{ name() }}</span>
      </span>
      @if (userOrder()) {
        <span class="component__added capitals" role="status">{{ 'order_added' | transloco }}</span>
      } @else {
        <button type="button" class="component__add" (click)="addOrder.emit(contact())">
          <i class="icon-order-add" aria-hidden="true"></i>
          {{ 'add_order' | transloco }}
        </button>
      }
    </div>
  `,
  styleUrl: './customer-care-contact.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomerCareContactComponent {
  private readonly contactService = inject(ContactService);

  readonly contact = input.required<Contact>();
  readonly userOrder = input<UserOrder | null>();
  readonly addOrder = output<Contact>();

  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
}
