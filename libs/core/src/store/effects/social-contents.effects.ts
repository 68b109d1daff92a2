/*
 * Sends a share to the back end and then opens the matching page, in that order. The result of the
 * opening decides between the success and the error action, and each error action leads to a
 * notice. The service that opens the pages is loaded only when a share needs it.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { map, switchMap } from 'rxjs';
import { SocialContent } from '../../classes/content/social-content';
import { SocialContentPlatform } from '../../constants/content-types';
import { ContentService } from '../../services/content/content.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/social-contents.actions';
import { errorNotice } from '../error-notice';
import { writeEffect } from '../changes/write-effects';

/** Records a share and opens the page of its network. */
@Injectable()
export class SocialContentsEffect {
  private readonly actions$ = inject(Actions);
  private readonly contentService = inject(ContentService);
  private readonly injector = inject(Injector);

  /** Of several quick shares only the newest one opens a page. */
  readonly shareSocialContent$ = writeEffect(actions.ShareSocialContent, {
    // The answer is held back until openSharePage has finished. If that promise is rejected, for
    // instance because the import fails, switchMap passes the rejection on as an error of the
    // stream.
    call: ({ content, platform }, user) =>
      this.contentService
        .shareSocialContent(content, user, platform)
        .pipe(switchMap(async socialContent => ({ socialContent, isOpen: await this.openSharePage(socialContent) }))),
    // A share can be recorded and still end as an error: when no page fits the platform, isOpen is
    // false although the request succeeded.
    success: ({ socialContent, isOpen }) =>
      isOpen
        ? new actions.ShareSocialContentSuccess(socialContent)
        : new actions.ShareSocialContentError('Unable to find platform to share social content.'),
    error: error => new actions.ShareSocialContentError(error),
    newestOnly: true,
    expectsRecord: false,
  });

  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.ShareSocialContentError),
      map(() => errorNotice()),
    ),
  );

  /** Whether the share can go on; for the phone's share sheet the caller opens it. */
  private async openSharePage(socialContent: SocialContent): Promise<boolean> {
    const { SocialService } = await import('../../services/social/social.service');
    // The service is fetched through the stored injector because inject() cannot be called after
    // an await, when the injection context is gone.
    const socialService = this.injector.get(SocialService);
    // The platform is read from the saved content the service returned, not from the action.
    switch (socialContent.platform) {
      case SocialContentPlatform.Facebook:
        socialService.goToFacebookSocialShare(socialContent);
        return true;
      case SocialContentPlatform.Linkedin:
        socialService.goToLinkedinSocialShare(socialContent);
        return true;
      case SocialContentPlatform.Pinterest:
        socialService.goToPinterestSocialShare(socialContent);
        return true;
      case SocialContentPlatform.Twitter:
        socialService.goToTwitterSocialShare(socialContent);
        return true;
      case SocialContentPlatform.KakaoTalk:
        socialService.goToKakaoSocialShare(socialContent);
        return true;
      // Nothing is opened for these two, yet they count as success, so the success action still
      // reaches the caller.
      case SocialContentPlatform.Web:
      case SocialContentPlatform.Mobile:
        return true;
      default:
        // A platform without a case, or a missing one, ends here and so leads to the error action.
        return false;
    }
  }
}
