import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Values } from '@marlo/core/classes/record';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllContentsSuccess } from '@marlo/core/store/actions/contents.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactContentsEffect } from '@marlo/core/store/effects/contact-contents.effects';
import { ownItem } from '../../../../../../../../src/testing/library';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../../src/testing/writes';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ShareContentDirectModalComponent } from './share-content-direct-modal.component';

it.each<[Values<Contact>, string]>([
  [{ first_name: 'Ann', last_name: 'Lee' }, 'Hi Ann, answer'],
  [{ last_name: 'Lee' }, 'Hi, answer'],
])('greets %j in the message for the solution tool', async (names, greeting) => {
  TestBed.configureTestingModule({
    providers: [provideWholeStore([ContactContentsEffect]), { provide: MarloModalService, useValue: {} }],
  });
  const store = TestBed.inject(Store);
  const contact = new Contact({ id: 'c', ...names });
  const content = ownItem({ name: 'solution_tool', text: '' });
  store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
  store.dispatch(new AddContactSuccess(contact));
  store.dispatch(new LoadAllContentsSuccess([content]));
  const { instance } = render(ShareContentDirectModalComponent, { contact, contentId: content.id });
  await answerWrites();
  expect(instance.selectedContactContent()?.text).toContain(greeting);
});
