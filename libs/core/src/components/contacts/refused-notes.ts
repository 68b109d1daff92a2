import { Injectable } from '@angular/core';

/** Notes that the server has refused, by what they belong to. The editor offers them again, also after its screen has closed. */
@Injectable({ providedIn: 'root' })
export class RefusedNotes {
  private readonly notes = new Map<string, string>();

  of(owner: string): string | undefined {
    return this.notes.get(owner);
  }

  /** Keeps the note until it, or what takes its place, has arrived. */
  async until(owner: string, note: string, saving?: Promise<{ ok: boolean }>): Promise<boolean> {
    this.notes.delete(owner);
    const outcome = await saving;
    const isRefused = !!outcome && !outcome.ok;
    if (isRefused) {
      this.notes.set(owner, note);
    }
    return !isRefused;
  }
}
