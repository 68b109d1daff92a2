/*
 * Turns a user into the record that the support chat registers, with the firm's identifier serving
 * as company id and name alike.
 */
import { MarloUser } from '../../classes/user/marlo-user';
import { SupportChatUser } from '../../services/platform/support-chat.service';

export function toSupportChatUser(user: MarloUser): SupportChatUser {
  const { locale } = user;
  const partner_mlm = user.partner_mlm ?? undefined;
  // A locale of fr_CA gives fr; without one, a browser language of en-US gives en.
  return {
    email: user.getEmail(),
    name: user.displayFullName(),
    avatar: user.getPictureURL(),
    companies: [{ company_id: partner_mlm, id: partner_mlm, name: partner_mlm }],
    custom_attributes: { partner_mlm },
    language_override: locale ? locale.slice(0, 2) : navigator.language.split(/[-_]/)[0],
  };
}
