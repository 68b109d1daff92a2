import { Injectable } from '@angular/core';

type Send = (message: object, sent: () => void, failed: (error: unknown) => void) => void;

/** The shell puts its Cordova plugins on the page; a browser has neither. */
const plugins = () => window as { KakaoCordovaSDK?: { sendLinkText: Send }; Wechat?: { share: Send } };

const WECHAT_WEB_PAGE = 7;
const WECHAT_CHAT = 0;

/** KakaoTalk and WeChat, which take messages only through their makers' code. Each send answers whether it went out. */
@Injectable({ providedIn: 'root' })
export class MessengersService {
  get hasKakao(): boolean {
    return !!plugins().KakaoCordovaSDK;
  }

  get hasWechat(): boolean {
    return !!plugins().Wechat;
  }

  sendKakao(text: string, url: string): Promise<boolean> {
    const message = { text, link: { webURL: url, mobileWebURL: url } };
    return answerOf((sent, failed) => plugins().KakaoCordovaSDK!.sendLinkText(message, sent, failed));
  }

  sendWechat(text: string, url: string): Promise<boolean> {
    const message = { title: text, description: text, media: { type: WECHAT_WEB_PAGE, webpageUrl: url } };
    return answerOf((sent, failed) => plugins().Wechat!.share({ message, scene: WECHAT_CHAT }, sent, failed));
  }
}

async function answerOf(send: (sent: () => void, failed: (error: unknown) => void) => void): Promise<boolean> {
  try {
    await new Promise<void>(send);
    return true;
  } catch (error) {
    console.warn('The messenger did not take the message', error);
    return false;
  }
}
