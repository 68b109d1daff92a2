/** What the app does for its users, in six pictures. */
export const LOGIN_SLIDES = [
  { icon: 'sun', title: 'login.slide.daily.title', text: 'login.slide.daily.text' },
  { icon: 'reachout', title: 'login.slide.reach_out.title', text: 'login.slide.reach_out.text' },
  { icon: 'heart-outline', title: 'login.slide.customers.title', text: 'login.slide.customers.text' },
  { icon: 'content-outline', title: 'login.slide.content.title', text: 'login.slide.content.text' },
  { icon: 'teamcare-2', title: 'login.slide.team.title', text: 'login.slide.team.text' },
  { icon: 'trophy', title: 'login.slide.goals.title', text: 'login.slide.goals.text' },
] as const;
