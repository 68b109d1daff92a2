/*
 * Shows one scrolling list in five modes, chosen with chips. The mode signal decides whether the
 * list gets tasks or contacts and which of its switches are on, so a tap on a chip reconfigures
 * the same list instead of creating another. Contacts come from the store with two made-up ones
 * mixed in.
 */
import { TitleCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { BRAND_PARTNER_EMAIL } from '@marlo/core/constants/contacts/withheld-contacts';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { TaskListScrollComponent } from '@marlo/shared/tasks/list/task-list-scroll/task-list-scroll.component';

@Component({
  selector: 'kit-long-lists',
  imports: [TaskListScrollComponent, TitleCasePipe],
  template: `
    <section id="long-lists">
      <h2>A long list</h2>
      <div class="chips">
        @for (name of modes; track name) {
          <button type="button" class="chip" [id]="name" [attr.aria-pressed]="mode() === name" (click)="mode.set(name)">
            {{ name | titlecase }}
          </button>
        }
      </div>
      <task-list-scroll
        [items]="mode() === 'tasks' ? tasks() : contacts()"
        [twoColumn]="mode() !== 'tasks'"
        [contentSenderActive]="mode() === 'send' || mode() === 'tasks'"
        [multiSelect]="mode() === 'select'"
        [teamCare]="mode() === 'team'"
        [invitable]="mode() === 'team'"
      />
    </section>
  `,
  styles: `
    @use 'chip';

    task-list-scroll {
      flex: none;
      width: 100%;
      height: 620px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class LongListsSection {
  private readonly stored = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });

  /**
   * Each name serves as chip label, element id and the value that the template compares with. A
   * name added here gets a chip, but behaves like 'browse' until a binding mentions it.
   */
  protected readonly modes = ['browse', 'send', 'select', 'team', 'tasks'];
  /**
   * Has to start with one of the names above, or no chip is marked as pressed.
   */
  protected readonly mode = signal('browse');
  protected readonly tasks = toSignal(inject(TasksFacade).tasksForUser$, { initialValue: [] });
  /**
   * Puts the special contacts third and fourth, near the top where they show without scrolling.
   * Five stored contacts give seven rows: two stored, two special, three stored. With an empty
   * store just the special two remain. The surname is 6 letters repeated 40 times, 240 in all, and
   * the first name holds markup characters that should appear as plain text.
   */
  protected readonly contacts = computed(() => [
    ...this.stored().slice(0, 2),
    new Contact({ id: 'no-phone', first_name: '<b> 山田', last_name: 'Wolfe'.repeat(40), level: 2 }),
    new Contact({ id: 'withheld', email: BRAND_PARTNER_EMAIL }),
    ...this.stored().slice(2),
  ]);
}
