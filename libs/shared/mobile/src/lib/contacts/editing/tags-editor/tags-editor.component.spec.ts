import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { UserEffect } from '@marlo/core/store/effects/user.effects';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { getMarloUser } from '@marlo/core/store/selectors/user.selectors';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { TagsEditorComponent } from './tags-editor.component';

describe('the tags editor', () => {
  const loadUser = (recent_tags = ['party', 'skin']) =>
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, recent_tags })));
  const user = () => TestBed.inject(Store).selectSignal(getMarloUser)()!;

  function open() {
    TestBed.configureTestingModule({ providers: [provideWholeStore([UserEffect])] });
    loadUser();
    const editor = render(TagsEditorComponent, {
      tags: Object.freeze(['Zeta', 'alpha']),
      readonlytags: Object.freeze(['samples_sent']),
      contactTags: ['vip', 'Vegan', 'event', 'alpha'],
      showSuggestedTags: true,
    });
    const heard: string[][] = [];
    editor.instance.onUpdatedTags.subscribe(tags => heard.push(tags));
    const [field] = editor.all<HTMLInputElement>('input');
    const send = (event: Event) => editor.act(() => field.dispatchEvent(event));
    const type = (text: string) => {
      field.value = text;
      send(new Event('input'));
    };
    const enter = (text: string) => {
      type(text);
      editor.act(() => field.form!.dispatchEvent(new Event('submit')));
    };
    const tap = (selector: string) => editor.act(() => editor.all(selector)[0].click());
    return { ...editor, heard, field, send, type, enter, tap };
  }

  it.each([
    ['v', ['vip', 'Vegan']],
    ['VI', ['vip']],
    ['vipx', []],
    ['al', []],
    ['', []],
  ])('offers for "%s" %j', (text, matches) => {
    const { type, texts } = open();
    type(text);
    expect(texts('.component__matches button')).toEqual(matches);
  });

  it('keeps the matches for a tap, and hides them when the focus goes elsewhere', () => {
    const { type, send, all } = open();
    type('v');
    send(new FocusEvent('focusout', { bubbles: true }));
    expect(all('.component__matches')).toHaveLength(1);
    send(new FocusEvent('focusout', { bubbles: true, relatedTarget: document.body }));
    expect(all('.component__matches')).toHaveLength(0);
  });

  it('adds in order and without the blanks around it, refuses nothing and doubles, and removes', () => {
    const { enter, tap, heard, texts } = open();
    [' beta ', '', ' ', 'alpha '].forEach(enter);
    tap('.component__tags button');
    expect(heard).toEqual([
      ['Zeta', 'alpha', 'beta'],
      ['alpha', 'beta'],
    ]);
    expect(texts('.component__tags .chip')).toEqual(['alpha', 'beta', 'Samples sent']);
  });

  it('adds nothing at the Enter that confirms a Japanese word', () => {
    const { type, send, heard } = open();
    type('やまだ');
    send(new KeyboardEvent('keydown', { key: 'Enter', isComposing: true }));
    send(new KeyboardEvent('keyup', { key: 'Enter' }));
    expect(heard).toEqual([]);
  });

  it('keeps the edits through a refresh, and takes tags that have changed', () => {
    const { enter, set, texts } = open();
    enter('beta');
    set({ tags: ['Zeta', 'alpha'] });
    expect(texts('.component__tags button')).toEqual(['Zeta', 'alpha', 'beta']);
    set({ tags: ['other'] });
    expect(texts('.component__tags button')).toEqual(['other']);
  });

  it("makes added tags the user's latest, which outlast a refresh and go out with the next save", () => {
    const { enter, tap, texts } = open();
    enter('beta');
    tap('.component__suggested button');
    loadUser();
    expect(texts('.component__suggested button')).toEqual(['party', 'skin']);

    void TestBed.inject(UserFacade).updateUser(user());
    const save = TestBed.inject(HttpTestingController).expectOne({ method: 'PATCH' });
    expect(save.request.body.recent_tags).toEqual(['skin', 'beta', 'party']);
    save.flush({ pk: 1, recent_tags: ['skin', 'beta', 'party'] });
    loadUser(['from another phone']);
    expect(user().recent_tags).toEqual(['from another phone']);
  });
});
