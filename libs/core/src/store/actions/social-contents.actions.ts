/*
 * Defines the request to share a piece of content on a platform through an NgRx store, and its two
 * possible answers.
 */
import { Action } from '@ngrx/store';
import { Content } from '../../classes/content/content';
import { SocialContent } from '../../classes/content/social-content';
import { SocialContentPlatform } from '../../constants/content-types';

export const SHARE_SOCIAL_CONTENT = '[SOCIAL_CONTENT] SHARE_SOCIAL_CONTENT';
export const SHARE_SOCIAL_CONTENT_SUCCESS = '[SOCIAL_CONTENT] SHARE_SOCIAL_CONTENT_SUCCESS';
export const SHARE_SOCIAL_CONTENT_ERROR = '[SOCIAL_CONTENT] SHARE_SOCIAL_CONTENT_ERROR';

export class ShareSocialContent implements Action {
  readonly type = SHARE_SOCIAL_CONTENT;
  constructor(
    readonly content: Content,
    readonly platform: SocialContentPlatform,
  ) {}
}

/**
 * Returns a SocialContent, a different type from the Content that was sent, so it cannot simply
 * replace the request's object in a list.
 */
export class ShareSocialContentSuccess implements Action {
  readonly type = SHARE_SOCIAL_CONTENT_SUCCESS;
  constructor(readonly socialContent: SocialContent) {}
}

/**
 * Names neither content nor platform; a message that mentions them needs them from elsewhere.
 */
export class ShareSocialContentError implements Action {
  readonly type = SHARE_SOCIAL_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}
