/*
 * Opens one link per test and checks the address that the router is asked for. The rows show that
 * the host is dropped, that the path and scheme decide the target, and that "a%26b" stays encoded,
 * since a decoded "&" would split the parameter.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of } from 'rxjs';
import { CORBELL_WHITELABEL, SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { DeeplinksService } from './deeplinks.service';
import { AppLinksService } from '../platform/app-links.service';

/**
 * Read from the firms' constants, so the rows below follow a change of scheme.
 */
const sorvane = SORVANE_WHITELABEL.deeplinkSchemeName;
const corbell = CORBELL_WHITELABEL.deeplinkSchemeName;

describe('DeeplinksService', () => {
  function open(url: string): string | undefined {
    TestBed.configureTestingModule({ providers: [{ provide: AppLinksService, useValue: { opened$: of(url) } }] });
    // The spy has to be in place before initializeDeeplinks, because of(url) emits as soon as it
    // is subscribed to.
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    TestBed.inject(DeeplinksService).initializeDeeplinks();
    // Undefined means that no navigation took place, while '' is a navigation to the empty
    // address; the tests tell the two apart.
    return navigate.mock.calls[0]?.[0] as string;
  }

  it.each([
    [
      'aubrel://com.aubrel.marlo/app/contacts/email-contacts-importing?code=a%26b',
      '/app/contacts/email-contacts-importing?code=a%26b',
    ],
    ['marlo://app/app/contacts/email-contacts-importing', '/app/contacts/email-contacts-importing?'],
    [`${sorvane}://app/marlo-login?jwt=a.b.c`, '/login?method=jwt&jwt=a.b.c'],
    ['aubrel://com.aubrel.marlo/login?code=1', '/login?method=auto'],
    ['aubrel://com.aubrel.marlo/login/okta?code=1&state=2#top', '/login?method=auth_code&code=1&state=2'],
    ['aubrel://com.aubrel.marlo/contacts', ''],
    ['aubrel://com.aubrel.marlo/logout', ''],
    [`${sorvane}://app/login/gigya?UID=1`, '/login?method=saml&UID=1'],
    [`${sorvane}://app/logout?x=1`, '/logout?finalizeLogout=true'],
    [`${corbell}://app/login?code=1`, '/login?method=auth_code&code=1'],
    [`${corbell}://app/login/corbell`, ''],
    ['marlo://app/connect/oauth?code=1&state=2', '/connect?code=1&state=2'],
    ['marlo://app/contacts', '/deeplink/contacts'],
    ['marlo://app/contact/123-A?x=1', '/deeplink/contact/123-A'],
    ['marlo://app/login', ''],
  ])('leads from %s to "%s"', (url, path) => {
    expect(open(url)).toBe(path);
  });

  it('leads nowhere from an unknown link, and keeps its query to itself', () => {
    const log = vi.spyOn(console, 'log').mockImplementation(() => {});
    expect(open('aubrel://com.aubrel.marlo/elsewhere?code=secret')).toBe(undefined);
    // Comparing all calls proves that there was one entry, and that it holds the scheme and path
    // without the code.
    expect(log.mock.calls).toEqual([['No Deeplink Match :>> ', 'aubrel:/elsewhere']]);
  });
});
