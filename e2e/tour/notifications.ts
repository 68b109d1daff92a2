/*
 * Lists the tour's stops for notifications, reached through the bell or, in the last row, on a
 * page of their own.
 */
import { Stop, answering, failing, text } from './runner/stop.ts';

const BELL = 'notification-icon button';
/**
 * The last row among its siblings; the hub stop needs it to have a picture in its detail.
 */
const LAST = 'notification-row:last-of-type button';

/**
 * An empty answer and a refused one are separate rows, as they lead to different texts.
 */
export default [
  { name: 'centre', steps: [BELL], shows: 'notification-row', largeTexts: true },
  { name: 'detail', steps: [BELL, 'notification-row:nth-of-type(3) button'], shows: 'notification-detail' },
  { name: 'filter', steps: [BELL, text('all_notifications')], shows: text('month') },
  { name: 'today', steps: [BELL, text('all_notifications'), text('today')], shows: 'notification-modal h2' },
  {
    name: 'empty',
    prepare: answering('user-notifications', []),
    steps: [BELL],
    shows: text('notifications_placeholder_title'),
  },
  { name: 'failing', prepare: failing('user-notifications', { status: 400 }), steps: [BELL], shows: text('try_again') },
  { name: 'hub', path: '/app/notification-hub', steps: [LAST], shows: 'notification-detail img' },
] satisfies Stop[];
