import { OPEN_CREATIONS_KEY, TOKEN_OWNER_KEY } from '../../constants/authentication';

/** A new record of which nobody knows whether it has arrived. */
export interface StoredDoubt<T = object> {
  /** That of `sent`. */
  name: string;
  url: string;
  sent: T;
  sentAt: number;
  twins: readonly string[];
}

/** Keeps them over the end of the app, for as long as its user is signed in. */
export function storeDoubts(doubts: readonly StoredDoubt[]): void {
  localStorage.removeItem(OPEN_CREATIONS_KEY);
  if (!doubts.length || !localStorage.getItem(TOKEN_OWNER_KEY)) {
    return;
  }
  try {
    localStorage.setItem(OPEN_CREATIONS_KEY, JSON.stringify(doubts));
  } catch (error) {
    // the storage may be full
    console.error(error);
  }
}

/** What the last run has left. Whatever is damaged counts as none. */
export function takeStoredDoubts(): StoredDoubt[] {
  const stored = localStorage.getItem(OPEN_CREATIONS_KEY);
  localStorage.removeItem(OPEN_CREATIONS_KEY);
  try {
    return JSON.parse(stored ?? '[]') as StoredDoubt[];
  } catch {
    return [];
  }
}
