/*
 * Tests the top bar on the whole store, with the modal service and the storage sync facade
 * replaced by stubs. Imports are started and ended by dispatching actions, so the real reducers
 * decide what the header gets to see. The tests cover two rules: the buttons and the way back
 * depend on who listens, and saving resumes once for an import that has ended.
 */
import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import * as imports from '@marlo/core/store/actions/contact-imports.actions';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { HeaderComponent } from './header.component';

describe('HeaderComponent', () => {
  const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
  const startImport = () => dispatch({ type: imports.IMPORT_PHONE_CONTACTS });
  // One mock serves all tests, so its calls are cleared before each; otherwise the counts would
  // add up.
  const resumeSave = vi.fn();

  beforeEach(() => {
    resumeSave.mockClear();
    // The header logs a line when it resumes saving, which would clutter the test output.
    vi.spyOn(console, 'log').mockImplementation(() => {});
    TestBed.configureTestingModule({
      providers: [
        provideWholeStore([]),
        { provide: MarloModalService, useValue: {} },
        { provide: StorageSyncFacade, useValue: { resumeSave } },
      ],
    });
  });
  afterEach(() => vi.restoreAllMocks());

  it('has the buttons that are listened to', () => {
    const { instance, set, buttonNames } = render(HeaderComponent);
    // Taken before anybody listens, so that the comparison below leaves just the buttons that the
    // subscriptions bring.
    const before = buttonNames();
    instance.addAction.subscribe();
    instance.goBackAction.subscribe();
    // Subscribing alone doesn't mark an OnPush view as changed; a new input does, and the buttons
    // are drawn again.
    set({ title: 'Lists' });
    expect(buttonNames().filter(name => !before.includes(name))).toEqual(['Back', 'Add']);
  });

  it('goes back in the history unless the page has its own way back', () => {
    const back = vi.spyOn(TestBed.inject(Location), 'back').mockImplementation(() => {});
    const ownWay = vi.fn();
    const { instance, tap } = render(HeaderComponent, { showGoBack: true });
    tap('Back');
    // From here on the output is observed, so the second tap emits instead of calling the history:
    // one call for each way.
    instance.goBackAction.subscribe(ownWay);
    tap('Back');
    expect(back).toHaveBeenCalledOnce();
    expect(ownWay).toHaveBeenCalledOnce();
  });

  it.each([
    ['succeeds', new imports.ImportContactsSuccess([])],
    ['fails', new imports.ImportContactsError(new Error())],
    ['is dropped', new imports.ResetImportContacts()],
  ])('shows an import, and resumes saving once when it %s', (_, end) => {
    const { element, fixture } = render(HeaderComponent);
    startImport();
    fixture.detectChanges();
    expect(element.textContent).toContain('Importing');
    // The step from idle to importing must not count as an end.
    expect(resumeSave).not.toHaveBeenCalled();
    dispatch(end);
    fixture.detectChanges();
    expect(element.textContent).not.toContain('Importing');
    // Success is seen by the completion, the other two ends by importing that stops without one.
    // Exactly one call shows that the two routes don't both fire.
    expect(resumeSave).toHaveBeenCalledOnce();
  });

  it('resumes saving after an import that ended before it was there', () => {
    // The header never sees this import running, so the completion already in the store has to be
    // enough.
    dispatch(new imports.ImportContactsSuccess([]));
    render(HeaderComponent);
    expect(resumeSave).toHaveBeenCalledOnce();
  });
});
