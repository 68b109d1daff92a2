import { Injectable } from '@angular/core';

/** Most desktop browsers have none; that is no fault. */
export const lacksShareSheet = (error: unknown): boolean => (error as { code?: string }).code === 'UNAVAILABLE';

/** Hands a text to other apps. */
@Injectable({ providedIn: 'root' })
export class ShareService {
  /** Answers whether the text is on the clipboard. */
  async copy(text: string): Promise<boolean> {
    try {
      const { Clipboard } = await import('@capacitor/clipboard');
      await Clipboard.write({ string: text });
      return true;
    } catch {
      return false;
    }
  }

  /** Answers false when the user leaves the share sheet, and fails where there is none. */
  async share({ text, subject, url }: { text: string; subject?: string; url?: string }): Promise<boolean> {
    const { Share } = await import('@capacitor/share');
    try {
      await Share.share({ text, title: subject, ...(url && { url }) });
      return true;
    } catch (error) {
      if (/cancel|AbortError/i.test(String(error))) {
        return false;
      }
      throw error;
    }
  }
}
