/*
 * Holds the picked contacts and tasks in two separate sets, shared by everything that injects this
 * service. Selecting adds without removing, toggling switches each item, and the getters hand out
 * the current state. A selection lasts until it is toggled off or cleared.
 */
import { Injectable } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';

/** The contacts and tasks that the user has picked, in the order of picking. */
@Injectable({ providedIn: 'root' })
export class SelectionService {
  /**
   * A Set compares objects by identity: another Contact object with the same id counts as a
   * different one.
   */
  private readonly contacts = new Set<Contact>();
  private readonly tasks = new Set<Task>();

  get selectedContacts(): Contact[] {
    // A fresh array each time, so callers cannot change the selection through it.
    return [...this.contacts];
  }

  get selectedTasks(): Task[] {
    return [...this.tasks];
  }

  selectAllContacts(contacts: readonly Contact[]): void {
    contacts.forEach(contact => this.contacts.add(contact));
  }

  selectAllTasks(tasks: readonly Task[]): void {
    tasks.forEach(task => this.tasks.add(task));
  }

  clearAllSelectedContacts(): void {
    this.contacts.clear();
  }

  clearAllSelectedTasks(): void {
    this.tasks.clear();
  }

  isContactSelected(contact: Contact): boolean {
    return this.contacts.has(contact);
  }

  isTaskSelected(task: Task): boolean {
    return this.tasks.has(task);
  }

  toggleContact(contact: Contact): void {
    toggle(this.contacts, contact);
  }

  toggleTask(task: Task): void {
    toggle(this.tasks, task);
  }

  toggleContacts(contacts: readonly Contact[]): void {
    contacts.forEach(contact => this.toggleContact(contact));
  }

  toggleTasks(tasks: readonly Task[]): void {
    tasks.forEach(task => this.toggleTask(task));
  }
}

function toggle<T>(selection: Set<T>, item: T): void {
  // delete() tells whether the item was there, so one call both checks and removes. An item added
  // again goes to the end.
  if (!selection.delete(item)) {
    selection.add(item);
  }
}
