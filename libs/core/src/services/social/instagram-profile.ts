import { Contact } from '../../classes/contacts/contact';

const DATA_MARKER = 'window._sharedData = ';

interface InstagramUser {
  id: string;
  username: string;
  full_name?: string;
  biography?: string;
  is_private?: boolean;
  is_verified?: boolean;
  edge_followed_by?: { count: number };
  edge_follow?: { count: number };
  profile_pic_url_hd?: string;
}

interface InstagramPage {
  entry_data?: { ProfilePage?: { graphql?: { user?: InstagramUser } }[] };
}

/** The contact with what a profile page tells of its owner. Fails for a page without a profile. */
export function withInstagramProfile(contact: Contact, page: string): Contact {
  const user = readPage(page).entry_data?.ProfilePage?.[0]?.graphql?.user;
  if (!user) {
    throw new Error('Instagram ID Not Found');
  }
  const filled = new Contact({
    ...contact,
    instagram_id: user.username,
    instagram_num_id: user.id,
    instagram_is_private: user.is_private,
    instagram_is_verified: user.is_verified,
    instagram_followers: user.edge_followed_by?.count,
    instagram_following: user.edge_follow?.count,
    picture_update_url: user.profile_pic_url_hd,
    notes: user.biography,
  });
  filled.setContactName(user.full_name || user.username);
  return filled;
}

/** The page carries its data as one statement of a script. */
function readPage(page: string): InstagramPage {
  const [, afterMarker] = page.split(DATA_MARKER);
  const statement = afterMarker?.split('</script>')[0].trim();
  return statement ? (JSON.parse(statement.replace(/;$/, '')) as InstagramPage) : {};
}
