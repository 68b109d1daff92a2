/*
 * Checks that the link can be tapped only when it has both an address and a text, using a fake
 * service that refuses to open anything.
 */
import { TestBed } from '@angular/core/testing';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { MarloDisclaimerComponent } from './marlo-disclaimer.component';

describe('MarloDisclaimerComponent', () => {
  it.each([
    ['https://example.com', undefined, []],
    [undefined, 'Read more', []],
    ['https://example.com', 'Read more', ['https://example.com']],
  ])('with the link %s and its text %s opens %s', async (link, linkText, opened) => {
    // The rejection has to be caught by the component, or it would surface as an unhandled error
    // of the run.
    const openLink = vi.fn().mockRejectedValue(new Error('No browser'));
    TestBed.overrideProvider(OpenLinksService, { useValue: { openLink } });
    const fixture = TestBed.createComponent(MarloDisclaimerComponent);
    fixture.autoDetectChanges();
    fixture.componentRef.setInput('link', link);
    fixture.componentRef.setInput('linkText', linkText);
    await fixture.whenStable();
    // In the first two rows there is no link to click, so nothing is opened.
    fixture.nativeElement.querySelector('[role=link]')?.click();
    expect(openLink.mock.calls.flat()).toEqual(opened);
  });
});
