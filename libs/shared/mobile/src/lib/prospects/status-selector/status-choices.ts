import { ProspectStatus } from '@marlo/core/constants/contacts/contact-types';

/** A prospect's stages as screens offer them; `label` is a text key. */
export const STATUS_CHOICES = [
  { status: ProspectStatus.FENCE, icon: 'icon-fence', label: 'on_the_fence' },
  { status: ProspectStatus.CHANCE, icon: 'icon-lightning', label: 'theres_a_chance' },
  { status: ProspectStatus.HOT, icon: 'icon-prospect', label: 'hot_prospect' },
  { status: ProspectStatus.POTENTIAL_CONSULTANT, icon: 'icon-diamond', label: 'potential_consultant' },
  { status: ProspectStatus.NORMAL, icon: '', label: 'not_sure_yet' },
  { status: ProspectStatus.NOT_INTERESTED, icon: 'icon-ghostbusters', label: 'not_interested' },
];
