/*
 * Runs the shared pipes against small tables of input and expected output. Most are injected and
 * called directly, which works because they are injectable as well as pipes; the frame address
 * goes through a template instead. The stubs and English texts are set up anew before each test,
 * so no case depends on another.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslocoService } from '@jsverse/transloco';
import { firstValueFrom, of } from 'rxjs';
import { InventoryProducts } from '../classes/orders/assign-order';
import { Campaign } from '../classes/tasks/campaign';
import { MarloUser } from '../classes/user/marlo-user';
import { SharedCartSignup } from '../classes/orders/shared-cart';
import { TaskType } from '../constants/task-types';
import { CoreModule } from '../modules/core.module';
import { UserFacade } from '../store/facades/user.facade';
import { TasksQuery } from '../store/queries/tasks.query';
import { CapitalizePipe } from './capitalize.pipe';
import { ContentFilterPipe } from './content-filter.pipe';
import { CustomCurrencyPipe } from './custom-currency.pipe';
import { InventoryProductsFilterPipe } from './inventory-products-filter.pipe';
import { SharedCartFilterPipe } from './shared-cart-filter.pipe';
import { TaskTypeOrCampaignLabelPipe } from './task-type-or-campaign-label.pipe';
import { TimezonePipe } from './timezone.pipe';
import { TranslatePlacePipe } from './translate-place.pipe';

/**
 * Angular throws on a plain string bound to an iframe's `src`, so a rendered frame also proves
 * that the pipe returns a value of the kind it accepts.
 */
@Component({ imports: [CoreModule], template: `<iframe title="page" [src]="address() | safeURL"></iframe>` })
class FrameComponent {
  readonly address = signal('');
}

/**
 * The follow-up text has two forms, so the expected label shows which count the pipe asked for.
 */
const texts = {
  'places.Köln': 'Cologne',
  [`task_type.${TaskType.Followup}`]: '{count, plural, one {follow-up} other {follow-ups}}',
};

describe('pipes', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        { provide: UserFacade, useValue: { marloUser$: of(new MarloUser()) } },
        {
          provide: TasksQuery,
          useValue: {
            // Only `spring` exists; another id yields undefined, as for a campaign that can't be
            // found.
            getCampaignByCampaignID: (id: string) => of(id === 'spring' ? new Campaign({ name: 'Spring' }) : undefined),
          },
        },
      ],
    });
    TestBed.inject(TranslocoService).setTranslation(texts, 'en');
  });

  // A new capital follows a blank, but not a hyphen or an apostrophe, and the rest turns to lower
  // case. Empty text and null pass through.
  it.each([
    ['1st PLACE', '1st Place'],
    ["mARY-jane o'NEIL", "Mary-jane O'neil"],
    ['élan VITAL', 'Élan Vital'],
    ['', ''],
    [null, null],
  ])('capitalize "%s"', (text, capitalized) => {
    expect(TestBed.inject(CapitalizePipe).transform(text)).toBe(capitalized);
  });

  // The item without a name is dropped by a term but kept when there is none.
  it('filter lists by a text in any case', () => {
    const contents = [{ name: 'Spring sale' }, { name: 'Autumn' }, { name: 'SPRING' }, {}];
    const filterContents = (term?: string) => TestBed.inject(ContentFilterPipe).transform(contents, term);
    expect(filterContents('Spr')).toEqual([contents[0], contents[2]]);
    expect(filterContents()).toEqual(contents);

    const signups = [
      new SharedCartSignup({ first_name: 'Ana', last_name: 'Smith' }),
      new SharedCartSignup({ first_name: 'Bo' }),
    ];
    // The blank after "smi" doesn't count, and the last name is searched as well as the first.
    expect(TestBed.inject(SharedCartFilterPipe).transform(signups, 'smi ')).toEqual([signups[0]]);

    const products = [new InventoryProducts({ partner_product: { id: '1', name: 'Night cream' } })];
    const filterProducts = (term: string) => TestBed.inject(InventoryProductsFilterPipe).transform(products, term);
    expect([filterProducts('CREAM'), filterProducts('soap')]).toEqual([products, []]);
  });

  // Without a code the default currency applies. An amount may be a string, and null stays null
  // instead of turning into a zero.
  it.each([
    [12.5, undefined, '$12.50'],
    [12.5, null, '$12.50'],
    ['12.5', 'EUR', '€12.50'],
    [null, 'EUR', null],
  ])('format %s in the currency %s', (amount, code, text) => {
    expect(TestBed.inject(CustomCurrencyPipe).transform(amount, code)).toBe(text);
  });

  // Compared with the pipe's own output for `RWD`, so the test doesn't depend on how that code is
  // laid out.
  it('write reward points under their own code', () => {
    const pipe = TestBed.inject(CustomCurrencyPipe);
    expect(pipe.transform(12, 'XYZ')).toBe(pipe.transform(12, 'RWD'));
  });

  // Browsers skip leading blanks and line breaks inside an address, so the third one still runs as
  // a script; a check of its first letters alone would let it through.
  it.each([
    ['https://video.test/1', 'https://video.test/1'],
    ['javascript:alert(1)', ''],
    [' java\nscript:alert(1)', ''],
    ['data:text/html,<script>alert(1)</script>', ''],
  ])('let only pages of the web into a frame: %s', (address, src) => {
    const fixture = TestBed.createComponent(FrameComponent);
    fixture.componentInstance.address.set(address);
    fixture.detectChanges();
    expect(fixture.nativeElement.querySelector('iframe').getAttribute('src')).toBe(src);
  });

  // Noon UTC in July is 21:00 in Tokyo, nine hours ahead, and 8:00 in New York, four hours behind
  // in summer time.
  it('tell the time in another zone', () => {
    const timeIn = (zone: string) =>
      TestBed.inject(TimezonePipe).transform('2026-07-01T12:00:00Z', zone).format('h:mm a');
    expect([timeIn('Asia/Tokyo'), timeIn('America/New_York')]).toEqual(['9:00 pm', '8:00 am']);
    // An unknown zone name must not break the screen that shows the time.
    expect(() => timeIn('Nowhere/Land')).not.toThrow();
  });

  // A place without a text is shown as given, not as its `places.` key, and undefined becomes an
  // empty string.
  it('translate the places that the app knows', () => {
    const pipe = TestBed.inject(TranslatePlacePipe);
    expect([pipe.transform('Köln'), pipe.transform('St. Ives'), pipe.transform(undefined)]).toEqual([
      'Cologne',
      'St. Ives',
      '',
    ]);
  });

  // A follow-up group puts its type before the campaign's name, while a reachout group shows the
  // name alone, and nothing if the campaign is not found.
  it.each([
    [{ taskType: TaskType.Followup }, 'follow-ups'],
    [{ taskType: TaskType.Followup, campaignID: 'spring' }, 'follow-ups Spring'],
    [{ taskType: TaskType.CampaignReachout, campaignID: 'spring' }, 'Spring'],
    [{ taskType: TaskType.CampaignReachout, campaignID: 'gone' }, ''],
  ])('name the group %o', async (group, label) => {
    const label$ = TestBed.inject(TaskTypeOrCampaignLabelPipe).transform(group, true);
    // `firstValueFrom` subscribes right away, which may start the load of the texts. The promise
    // is awaited only after the flush below; awaited here, it could wait forever.
    const shown = label$ && firstValueFrom(label$);
    // `match` accepts that no request is open, where `expectOne` would throw.
    TestBed.inject(HttpTestingController)
      .match(({ url }) => url === 'i18n/en.json')
      .forEach(request => request.flush(texts));
    expect(await shown).toBe(label);
  });

  // Here the pipe returns null itself, not an observable of null, which is why the test above
  // guards `label$` before it subscribes.
  it('name no campaign group without a campaign', () => {
    const pipe = TestBed.inject(TaskTypeOrCampaignLabelPipe);
    expect(pipe.transform({ taskType: TaskType.CampaignFollowup })).toBe(null);
  });
});
