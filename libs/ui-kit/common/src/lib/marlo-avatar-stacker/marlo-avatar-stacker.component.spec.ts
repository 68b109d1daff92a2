/*
 * Tests how many avatars are drawn, where the counter stands and what replaces a broken picture. A
 * helper renders the component with a list of contacts and waits until it is stable; the tests
 * then read the DOM.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { MarloAvatarStackerComponent } from './marlo-avatar-stacker.component';

/**
 * The ids count up from 0, so two lists made here share their ids.
 */
const contacts = (count: number) =>
  Array.from({ length: count }, (_, index) => new Contact({ id: `${index}`, first_name: 'Ada', last_name: 'Byron' }));

describe('MarloAvatarStackerComponent', () => {
  // Initials come from this stub, whatever the contact's name.
  beforeEach(() => TestBed.overrideProvider(ContactService, { useValue: { displayInitials: () => 'AB' } }));

  async function show(list: Contact[]) {
    const fixture = TestBed.createComponent(MarloAvatarStackerComponent);
    fixture.autoDetectChanges();
    fixture.componentRef.setInput('contacts', list);
    await fixture.whenStable();
    return { fixture, element: fixture.nativeElement as HTMLElement };
  }

  // The offset is 48px for each avatar short of five: one contact gives (5 - 1) * 48 = 192. Seven
  // contacts show five avatars, so it is 0, but the counter still says 7.
  it.each([
    [1, 1, '192px'],
    [4, 4, '48px'],
    [7, 5, '0px'],
  ])('of %i contacts shows %i and counts all of them under the last one', async (count, shown, right) => {
    const { element } = await show(contacts(count));
    const counter = element.querySelector<HTMLElement>('.component__counter')!;
    expect(element.querySelectorAll('.component__avatar').length).toBe(shown);
    expect([counter.textContent, counter.style.right]).toEqual([`${count}`, right]);
  });

  it('shows initials for a picture that does not load, also in a later list', async () => {
    // Each call builds a new array and contact with the same id, so the second list is a real
    // input change, yet the failed picture must be remembered by id.
    const pictured = () => [new Contact({ ...contacts(1)[0], picture_url: '/gone.png' })];
    const { fixture, element } = await show(pictured());
    element.querySelector('img')!.dispatchEvent(new Event('error'));
    fixture.componentRef.setInput('contacts', pictured());
    await fixture.whenStable();
    expect(element.querySelector('img')).toBeNull();
    expect(element.querySelector('.component__avatar')!.textContent!.trim()).toBe('AB');
  });
});
