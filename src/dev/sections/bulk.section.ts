import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { selectAllTasks } from '@marlo/core/store/selectors/tasks.selectors';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { Store } from '@ngrx/store';

const SHEET = { cssClass: 'mini-pad-modal' };

@Component({
  selector: 'kit-bulk',
  imports: [UiKitMobileModule],
  template: `
    <section id="bulk">
      <h2>One contact</h2>
      <marlo-button id="pick" type="STANDARD" text="Pick a contact" (onClick)="pick()" />
      <p>Picked: {{ picked() }}</p>
      <marlo-button id="note" type="STANDARD" text="Note on the first open task" (onClick)="note()" />

      <h2>The first open tasks</h2>
      <label>How many <input #count id="count" type="number" style="width: 5rem" value="12" /></label>
      <marlo-button id="care" type="STANDARD" text="As customer care" (onClick)="care(count.valueAsNumber)" />
      <marlo-button id="prospecting" type="STANDARD" text="As prospects" (onClick)="prospecting(count.valueAsNumber)" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class BulkSection {
  private readonly modalService = inject(MarloModalService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasks = inject(Store).selectSignal(selectAllTasks);
  private readonly contacts = inject(Store).selectSignal(selectEntitiesContact);

  protected readonly picked = signal('nobody');

  protected async pick(): Promise<void> {
    const answer = await this.modalService.open(() =>
      import('@marlo/shared/contacts/list/contact-select/contact-select.component').then(m => m.ContactSelectComponent),
    );
    this.picked.set(answer?.contact.rawFullName() ?? 'nobody');
  }

  protected note(): void {
    const [task] = this.openTasks(1);
    void this.modalService.open(
      () =>
        import('@marlo/shared/tasks/doing/add-notes-tags-modal/add-notes-tags-modal.component').then(
          m => m.AddNoteTagsModalComponent,
        ),
      { task, contact: this.contacts()[task.contact_id!] },
    );
  }

  protected care(count: number): void {
    this.tasksFacade.setSelectedTasks(this.openTasks(count));
    void this.modalService.open(
      () =>
        import('@marlo/shared/tasks/bulk/bulk-customer-care-action-sheet/bulk-customer-care-action-sheet.component').then(
          m => m.BulkCustomerCareActionSheetComponent,
        ),
      {},
      SHEET,
    );
  }

  protected prospecting(count: number): void {
    this.tasksFacade.setSelectedTasks(this.openTasks(count));
    void this.modalService.open(
      () =>
        import('@marlo/shared/tasks/bulk/bulk-prospecting-action-sheet/bulk-prospecting-action-sheet.component').then(
          m => m.BulkProspectingActionSheetComponent,
        ),
      {},
      SHEET,
    );
  }

  private openTasks(count: number) {
    return this.tasks()
      .filter(task => !task.completed && this.contacts()[task.contact_id ?? ''])
      .slice(0, count);
  }
}
