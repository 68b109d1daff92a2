const PHONE = /Android|iPhone|iPad|iPod/i;

/**
 * The first-run tutorial shows the app with demo data: in a frame of another page, or on a phone at the
 * tutorial's own address. It is decided once; only a reload of the app changes it.
 */
function isTutorialMode(): boolean {
  const { href } = location;
  const isTutorialFrame = window.self !== window.top && href.includes('is_tutorial=1');
  return isTutorialFrame || (href.includes('/tutorial') && PHONE.test(navigator.userAgent));
}

export function shouldUseMockTasks(): boolean {
  const isMock = isTutorialMode();
  if (isMock) {
    console.log('Is using mock data');
  }
  return isMock;
}

export const shouldUseMockContacts = isTutorialMode;

/** The slices that the selectors read. */
export const tasksTarget = shouldUseMockTasks() ? 'mockTasks' : 'tasks';
export const contactsTarget = shouldUseMockContacts() ? 'mockContacts' : 'contacts';
