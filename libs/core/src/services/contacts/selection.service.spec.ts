/*
 * Checks that the selection holds a contact once and keeps the order of picking.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { SelectionService } from './selection.service';

describe('SelectionService', () => {
  const [ana, bo] = [new Contact({ id: 'a' }), new Contact({ id: 'b' })];

  it('keeps each contact once, in the order of picking', () => {
    const selection = TestBed.inject(SelectionService);
    selection.toggleContact(bo);
    selection.selectAllContacts([ana, bo]);
    expect(selection.selectedContacts).toEqual([bo, ana]);
    // Ana goes; Bo goes and, named twice, comes back.
    selection.toggleContacts([ana, bo, bo]);
    expect(selection.selectedContacts).toEqual([bo]);
  });
});
