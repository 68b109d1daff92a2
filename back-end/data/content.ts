/*
 * Holds the sample library of scripts, pictures, videos, documents and links, at three levels: the
 * firm's, the user's own and the team's. The fill functions copy the constant lists into
 * collections that the caller provides, and complete each item with defaults and a creation date.
 * The team's library also takes in two of the user's own items, so the own content has to be
 * filled before it. growFirmContent repeats the firm's items under numbered names to make a long
 * list.
 */
import type { Collection, Fields } from '../collection.ts';
import { daysFromNow } from './random.ts';

/** Pictures and documents that routes/content-media.ts draws. */
const picture = (number: number): string => `/media/content/${number}.svg`;
const document = (name: string): string => `/media/content/${name}.pdf`;
/**
 * Pictures and documents come from this back end, but a video is a link to YouTube. The names have
 * eleven characters, as YouTube's ids do.
 */
const video = (name: string): string => `https://www.youtube.com/watch?v=${name}`;

/**
 * The ground for every item of the firm, laid under the item's own fields. It is global and so
 * names no countries.
 */
const IN_ENGLISH = { language: 'English', countries: [], is_global: true };
/**
 * Spread at the end of an item, where it replaces all three fields of IN_ENGLISH at once. An item
 * that sets countries by hand has to set is_global to false as well, as the spring catalogue does.
 */
const IN_NORTH_AMERICA = { language: 'English', countries: ['United States', 'Canada'], is_global: false };
const IN_SPANISH = { language: 'Español', countries: ['United States', 'Mexico', 'Spain'], is_global: false };

/**
 * An item's position decides its creation date and its turn when the library grows, so add new
 * ones at the end to leave the others as they are. Between them the items cover the cases a list
 * has to cope with: several languages, limits to some countries, no tags, no thumbnail, and a
 * picture given as `url` instead of `image_url`.
 */
const FIRM_CONTENT: readonly Fields[] = [
  {
    name: 'A first hello',
    category: 'partner_script',
    task_type: 'reach_out',
    tags: ['favorite', 'category:Getting started'],
    text: 'It has been a while! I have started something new that I really enjoy, and you came to mind. Do you have ten minutes this week?',
  },
  {
    name: 'Did you get to look at it?',
    category: 'partner_script',
    task_type: 'follow_up',
    tags: ['category:Getting started'],
    text: 'Did you have a chance to look at what I sent you? I am happy to answer whatever came up.',
  },
  {
    name: 'Your next delivery',
    category: 'partner_script',
    task_type: 'upcoming_order',
    tags: [],
    text: 'Your next delivery leaves in a few days. Shall we keep it as it is, or would you like to try something new this time?',
  },
  {
    name: 'The box has arrived',
    category: 'partner_script',
    task_type: 'box_opening',
    tags: ['favorite'],
    text: 'Your box should be there by now. Shall we open it together on a short call? I will show you where to begin.',
  },
  {
    name: 'How do you like it?',
    category: 'partner_script',
    task_type: 'check_in',
    tags: [],
    text: 'You have used it for two weeks now. What do you notice, and is there anything that I can help with?',
  },
  {
    name: 'Te echamos de menos',
    category: 'partner_script',
    task_type: 'reconnect',
    tags: [],
    text: 'Hace tiempo que no hablamos. ¿Cómo estás? Tengo algunas novedades que te pueden gustar.',
    ...IN_SPANISH,
  },
  {
    name: 'Morning routine in five steps',
    category: 'partner_image',
    image_url: picture(1),
    tags: ['featured', 'category:Skin care'],
    text: 'Five steps, five minutes, every morning.',
  },
  {
    name: 'Summer set',
    category: 'partner_image',
    image_url: picture(2),
    tags: ['category:Skin care'],
    text: 'The summer set is here, for as long as it lasts.',
    ...IN_NORTH_AMERICA,
  },
  {
    name: 'Greens: what is inside',
    category: 'partner_image',
    image_url: picture(3),
    tags: ['category:Nutrition'],
    text: 'Eleven plants, nothing else. That is all there is to it.',
  },
  {
    name: 'Thank you card',
    category: 'partner_image',
    image_url: picture(4),
    tags: ['favorite'],
    text: 'Thank you for your order!',
  },
  {
    name: 'Launch evening',
    category: 'partner_image',
    url: picture(5),
    thumbnail_url: picture(5),
    tags: ['category:Events'],
    text: 'Join us online next Thursday at seven.',
  },
  {
    name: 'How we grow our herbs',
    category: 'partner_video',
    url: video('AubrelHerbs'),
    thumbnail_url: picture(22),
    tags: ['featured', 'category:Nutrition'],
    text: 'Two minutes from the fields where it all begins.',
  },
  {
    name: 'Three ways to use the balm',
    category: 'partner_video',
    url: video('AubrelBalm3'),
    thumbnail_url: picture(7),
    tags: ['category:Skin care'],
    text: 'My favourite is the second one.',
  },
  {
    name: 'Meet the founders',
    category: 'partner_video',
    url: video('AubrelMeet1'),
    thumbnail_url: picture(8),
    tags: ['category:Getting started'],
    text: 'Who is behind it, and why they began.',
  },
  {
    name: 'Your first thirty days',
    category: 'partner_pdf',
    file_url: document('first-thirty-days'),
    thumbnail_url: picture(9),
    tags: ['favorite', 'category:Getting started'],
    text: 'A plan for your first month, one small step a day.',
  },
  {
    name: 'Price list',
    category: 'partner_pdf',
    file_url: document('price-list'),
    thumbnail_url: picture(10),
    tags: [],
    text: 'All products and prices at a glance.',
    ...IN_NORTH_AMERICA,
  },
  {
    name: 'Recipes with greens',
    category: 'partner_pdf',
    file_url: document('recipes'),
    thumbnail_url: picture(11),
    tags: ['category:Nutrition'],
    text: 'Twelve recipes that take less than ten minutes.',
  },
  {
    name: 'Find your routine',
    category: 'partner_link',
    url: 'https://aubrel.example/routine',
    thumbnail_url: picture(12),
    tags: ['favorite', 'category:Skin care'],
    text: 'Six questions, and you know what suits your skin.',
  },
  {
    name: 'Questions and answers: Q&A #1',
    category: 'partner_link',
    url: 'https://aubrel.example/help?topic=orders&page=1',
    tags: [],
    text: 'Most questions about orders are answered here.',
  },
  {
    name: 'Become a consultant',
    category: 'partner_link',
    url: 'https://aubrel.example/join',
    thumbnail_url: picture(13),
    tags: ['category:Getting started'],
    text: 'All about starting with us, without any obligation.',
  },
  {
    name: 'Coffret d’été',
    category: 'partner_image',
    image_url: picture(19),
    tags: ['category:Skin care'],
    text: 'Le coffret d’été est arrivé.',
    language: 'Français',
    countries: ['Canada'],
    is_global: false,
  },
  {
    name: 'Spring catalogue, UK and Ireland',
    category: 'partner_pdf',
    file_url: document('spring-catalogue'),
    thumbnail_url: picture(20),
    tags: [],
    text: 'The whole range, with prices in pounds and euros.',
    countries: ['United Kingdom', 'Ireland'],
    is_global: false,
  },
];

/**
 * The second and third items are the ones that fillTeamContent shares with the team, so their
 * places matter. An item without a task_type, such as the birthday wishes, belongs to no kind of
 * task.
 */
const OWN_CONTENT: readonly Fields[] = [
  {
    name: 'Coffee this week?',
    category: 'user_script',
    task_type: 'reach_out',
    text: 'I am in your neighbourhood on Wednesday. Do you have time for a coffee?',
  },
  {
    name: 'After the workshop',
    category: 'user_script',
    task_type: 'follow_up',
    text: 'It was lovely to have you at the workshop. Which of the samples did you like best?',
  },
  {
    name: 'Birthday wishes',
    category: 'user_script',
    text: 'Happy birthday! I hope you have a wonderful day and a quiet hour just for yourself.',
  },
  {
    name: 'My before and after',
    category: 'user_image',
    image_url: picture(14),
    text: 'Eight weeks lie between these two pictures.',
  },
  {
    name: 'Workshop invitation',
    category: 'user_image',
    image_url: picture(15),
    text: 'Saturday at ten, at my place. Bring a friend!',
  },
  {
    name: 'My shop',
    category: 'user_link',
    url: 'https://shop.aubrel.example/maya',
    text: 'Here you can order whenever it suits you.',
  },
  {
    name: 'Book a call with me',
    category: 'user_link',
    url: 'https://calls.example/maya',
    text: 'Pick a time that suits you, I will call you.',
  },
  {
    name: 'My evening routine',
    category: 'user_video',
    url: video('MayaEvening'),
    thumbnail_url: picture(16),
    text: 'Filmed in my bathroom, with bad light and much fun.',
  },
];

/** Each team item of the user's own names the item it was made from. */
const TEAM_CONTENT: readonly Fields[] = [
  {
    name: 'Call plan for new team members',
    category: 'team_script',
    owner_id: 9001,
    text: 'Monday: list twenty names. Tuesday: write to five of them. Wednesday: call those who answered.',
  },
  {
    name: 'Team training on Mondays',
    category: 'team_link',
    owner_id: 9001,
    url: 'https://meet.example/aubrel-mondays',
    text: 'Every Monday at eight in the evening, half an hour.',
  },
  {
    name: 'Our summer goals',
    category: 'team_image',
    owner_id: 9001,
    image_url: picture(17),
    text: 'We can do this together!',
  },
  {
    name: 'How I found my first customers',
    category: 'team_video',
    owner_id: 9002,
    url: video('TeamStories'),
    thumbnail_url: picture(18),
    text: 'Clara tells how she began.',
  },
  { name: 'Checklist for workshops', category: 'team_pdf', owner_id: 9002, file_url: document('workshop-checklist') },
];

/** Newer and older items in turn, as lists grow. */
const createdOf = (index: number): string => daysFromNow(-5 - ((index * 37) % 160));

/**
 * The firm's id comes after the item's own fields, so the same list can serve any firm. The
 * collection would set `created` to now; the date given here replaces it, while `modified` still
 * shows the time of filling. createdOf gives 5 days ago for index 0, 42 for 1 and 30 for 5, so the
 * order of the list is not the order in time.
 */
export function fillFirmContent(collection: Collection, partner_mlm: string): void {
  FIRM_CONTENT.forEach((content, index) =>
    collection.add({ ...IN_ENGLISH, ...content, partner_mlm, created: createdOf(index) }),
  );
}

/** Fills a firm's library up to a large one. */
export function growFirmContent(collection: Collection, partner_mlm: string, size: number): void {
  // Starts from what is there already, so a library that has reached `size` stays as it is, and a
  // second call adds only what is missing.
  for (let index = collection.size; index < size; index++) {
    // Goes round the list again and again: with 22 items, index 22 is the first one once more.
    const content = FIRM_CONTENT[index % FIRM_CONTENT.length];
    // Numbers the rounds, to keep the names apart: index 22 gives 'A first hello 2' and index 44
    // 'A first hello 3'. This counts on the plain items having been filled in first, as round one.
    const name = `${content['name']} ${Math.floor(index / FIRM_CONTENT.length) + 1}`;
    // The numbered name must follow the content, or the item's own name would replace it.
    collection.add({ ...IN_ENGLISH, ...content, name, partner_mlm, created: createdOf(index) });
  }
}

/**
 * The firm comes as unknown because it is read from the user's untyped fields; it is only
 * compared. Own items mostly name neither tags nor a language, so both get a default here.
 */
export function fillOwnContent(collection: Collection, partnerMlm: unknown): void {
  OWN_CONTENT.forEach((content, index) =>
    collection.add({ tags: [], language: 'English', ...content, created: createdOf(index) }),
  );
  // Two more links for this firm's users, with names written like keys and not like titles. They
  // come after the others, so the items that fillTeamContent picks by position stay the same.
  if (partnerMlm === 'vq') {
    collection.add({ name: 'solution_tool', category: 'user_link', url: 'https://sorvane.example/solutions' });
    // The same address as the `website` of the account with pk 3 in accounts.ts; keep the two
    // alike.
    collection.add({ name: 'personal_website', category: 'user_link', url: 'https://haruka.sorvane.example' });
  }
}

/**
 * Needs `ownContent` to be filled already; from an empty one only the fixed items arrive. `pk`
 * becomes the owner of the shared items, which sets them apart from those of the owners 9001 and
 * 9002.
 */
export function fillTeamContent(collection: Collection, ownContent: Collection, pk: number): void {
  // `hidden` is written out as false, so every item has the field.
  TEAM_CONTENT.forEach((content, index) =>
    collection.add({ tags: [], language: 'English', hidden: false, ...content, created: createdOf(index) }),
  );
  // A collection lists its records in the order they were added, so this takes the second and
  // third of the user's own: 'After the workshop' and 'Birthday wishes'. The id is taken out of
  // the copy, because add would otherwise keep it and could overwrite a team item with the same
  // id.
  for (const { id, ...content } of ownContent.list().slice(1, 3)) {
    // Turns user_script into team_script; the part after the prefix, which tells the kind of
    // content, stays.
    const category = String(content['category']).replace('user_', 'team_');
    // user_content_id leads back to the item it was made from. In a collection that numbers its
    // records from 1, the second item is visible and the third hidden, which gives one of each;
    // with ids of another kind neither is hidden.
    collection.add({ ...content, category, user_content_id: id, owner_id: pk, hidden: id === 3 });
  }
}
