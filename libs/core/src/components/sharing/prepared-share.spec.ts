import { EnvironmentInjector, createEnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ContactContent } from '../../classes/contacts/contact-content';
import { ContentFacade } from '../../store/facades/content.facade';
import { PreparedShare } from './prepared-share';

it('a share that was not sent is taken back when its screen closes, and none is prepared after that', async () => {
  const contentFacade = {
    clearSelectedContactContent: vi.fn(),
    deselectContactContent: vi.fn(),
    selectContactContent: vi.fn(async (value: ContactContent) => ({ ok: true, value })),
  };
  TestBed.configureTestingModule({ providers: [{ provide: ContentFacade, useValue: contentFacade }] });
  const screen = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
  const share = runInInjectionContext(screen, () => new PreparedShare(() => 'ann'));
  const request = new ContactContent({ contact_id: 'ann' });

  await share.prepare(request);
  expect(contentFacade.deselectContactContent).not.toHaveBeenCalled();
  screen.destroy();
  await share.prepare(request);
  expect(contentFacade.deselectContactContent).toHaveBeenCalledOnce();
  expect(contentFacade.selectContactContent).toHaveBeenCalledOnce();
});
