/** Where a learning task sends the user: one place on the web and one on the phone, a route or a modal each. */
export interface LearningAction {
  icon: string;
  web_modal?: string;
  web_url?: string;
  mobile_modal?: string;
  mobile_url?: string;
}

/** By the name that a learning task carries. */
export const LearningActions: Readonly<Partial<Record<string, LearningAction>>> = {
  daily: { icon: 'icon-daily-outline', web_modal: 'daily', mobile_modal: 'daily' },
  solution_tool: { icon: 'icon-skincare-outline', web_url: '/app/content', mobile_modal: 'content' },
  create_a_custom_list: { icon: 'icon-custom-lists', web_url: '/app/campaigns', mobile_url: '/app/lists' },
  set_ble_date: { icon: 'icon-calendar-outline', web_modal: 'ble', mobile_modal: 'ble' },
  import_contacts: {
    icon: 'icon-contacts-outline',
    web_url: '/app/prospects/import-from-file',
    mobile_url: '/import-contacts',
  },
  programs: { icon: 'icon-trophy', web_url: '/app/programs', mobile_modal: 'programs' },
  create_a_script: { icon: 'icon-content-outline', web_url: '/app/content', mobile_modal: 'content' },
  team_care: { icon: 'icon-vq-teamcare', web_url: '/app/team-care', mobile_url: '/app/team-care' },
};
