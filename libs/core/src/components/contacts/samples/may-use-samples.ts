import { MarloUser } from '../../../classes/user/marlo-user';

/** Sellers in Japan hand out no samples. */
export function mayUseSamples(user: MarloUser | null | undefined): boolean {
  return user?.getUserIsoCountryCode() !== 'JP';
}
