/*
 * Draws a list of contacts in a virtual scroll viewport, which keeps only the rows near the
 * visible part in the DOM. One row height, converted from rem to pixels, feeds both the viewport
 * and a CSS variable on the host, so that scrolling and styling work from the same number. Each
 * row shows either the template placed inside the component or the default one with avatar, name
 * and type.
 */
import { ScrollingModule } from '@angular/cdk/scrolling';
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, TemplateRef, contentChild, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactTypeLabelComponent } from '@marlo/core/components/common/contact-type-label.component';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { remToPx } from '@marlo/core/utils/display-settings';
import { AvatarComponent } from '../../../common/avatar/avatar.component';

/**
 * At a root text size of 16px this gives 72px. Rows drawn by a custom template must keep to this
 * height too, since the viewport computes positions from it.
 */
const ROW_HEIGHT_REM = 4.5;

/** Who a bulk change is for; they may be thousands. An `ng-template` inside it draws the rows in another way. */
@Component({
  selector: 'bulk-actions-contact-list',
  imports: [AvatarComponent, ContactTypeLabelComponent, NgTemplateOutlet, ScrollingModule, ViewportSizeDirective],
  template: `
    <cdk-virtual-scroll-viewport tabindex="0" [itemSize]="rowHeight">
      <div
        *cdkVirtualFor="let contact of contacts()"
        class="component__row"
        data-tour="contact-item"
        [id]="'pli-' + contact.id"
      >
        @if (row(); as row) {
          <ng-container *ngTemplateOutlet="row; context: { $implicit: contact }" />
        } @else {
          <div class="list-row">
            <avatar medium aria-hidden="true" [contact]="contact" />
            <span class="list-row__text">
              <span class="list-row__title">{{ contactService.nameInText(contact) }}</span>
            </span>
            <contact-type-label class="list-row__trailing" [contactType]="contact.contact_type" />
          </div>
        }
      </div>
    </cdk-virtual-scroll-viewport>
  `,
  styleUrl: './bulk-actions-contact-list.component.scss',
  host: { '[style.--row-height.px]': 'rowHeight', '[style.--rows]': 'contacts().length' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkActionsContactListComponent {
  protected readonly contactService = inject(ContactService);

  /**
   * Its length also goes to the host as `--rows`, next to the row height, for the stylesheet to
   * use.
   */
  readonly contacts = input.required<readonly Contact[]>();

  /**
   * Undefined when nothing is placed inside, and the default row is drawn then. A given template
   * receives the contact as its implicit value, so `let-contact` is enough to read it.
   */
  protected readonly row = contentChild(TemplateRef);
  protected readonly rowHeight = remToPx(ROW_HEIGHT_REM);
}
