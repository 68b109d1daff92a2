/*
 * Gives a test a content library in a real store, with a signed-in user already there. The item
 * factories make the contents, and setUpLibrary sets up the test bed and fills the store by
 * dispatching the success actions of loading, so the reducers build the state. It hands back the
 * store for further actions and a reader for the messages of the toasts shown.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Content } from '@marlo/core/classes/content/content';
import { ContentFolder, ContentFolderItem } from '@marlo/core/classes/content/content-folder';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { ContentType } from '@marlo/core/constants/content-types';
import { LoadAllContentFolderItemsSuccess } from '@marlo/core/store/actions/content-folder-items.actions';
import { LoadAllContentFoldersSuccess } from '@marlo/core/store/actions/content-folders.actions';
import { LoadAllContentsSuccess } from '@marlo/core/store/actions/contents.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContentFolderItemsEffect, ContentFoldersEffect } from '@marlo/core/store/effects/content-folders.effects';
import { ContentsEffect } from '@marlo/core/store/effects/contents.effects';
import { SocialContentsEffect } from '@marlo/core/store/effects/social-contents.effects';
import { ToastService } from '@marlo/shared/common/toast/toast.service';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { provideWholeStore } from './store';

export const LIBRARY_USER = new MarloUser({ pk: 7, partner_mlm: 'aubrel', has_team_care_feature: true });
/**
 * The ids count from 1 in the order of the names: "Welcome" is 1 and "Skin care" is 2.
 */
export const FOLDERS = ['Welcome', 'Skin care'].map((name, index) => new ContentFolder({ id: index + 1, name }));

/**
 * The given values are spread last and win over the defaults: ownItem({ id: 2 }) keeps the name
 * "Hello" but has the number 2.
 */
const itemOf = (content_type: ContentType) => (values?: Values<Content>) =>
  new Content({ id: 1, name: 'Hello', content_type, ...values });

/** All have the number 1, unless they are given another. */
export const ownItem = itemOf(ContentType.UserContent);
export const teamItem = itemOf(ContentType.TeamContent);
export const firmItem = itemOf(ContentType.PartnerContent);

/** A signed-in user with these items and two folders. Writes go to the HTTP test client. */
export function setUpLibrary(contents: Content[] = [], filings: Values<ContentFolderItem>[] = []) {
  // These replace the default of provideWholeStore, so an action that another effect class listens
  // to changes the state and starts nothing.
  const effects = [ContentsEffect, ContentFoldersEffect, ContentFolderItemsEffect, SocialContentsEffect];
  // This must come before the first inject, after which the test bed takes no more providers.
  TestBed.configureTestingModule({ providers: [provideWholeStore(effects), MarloModalService] });
  const store = TestBed.inject(Store);
  store.dispatch(new GetUserSuccess(LIBRARY_USER));
  store.dispatch(new LoadAllContentsSuccess(contents));
  store.dispatch(new LoadAllContentFoldersSuccess(FOLDERS));
  store.dispatch(new LoadAllContentFolderItemsSuccess(filings.map(filing => new ContentFolderItem(filing))));
  const { toasts } = TestBed.inject(ToastService);
  // Reads the toasts anew at each call, so a test also sees those shown after the setup.
  return { store, toasts: () => toasts().map(({ message }) => message) };
}
