import { Injectable } from '@angular/core';

/** Notes that the server has refused, by what they belong to. The editor offers them again, also after its screen has closed. */
@Injectable({ providedIn: 'root' })
export class RefusedNotes {
  private readonly notes = new Map<string, readonly string[]>();

  /** The oldest: each has its turn. */
  of(owner: string): string | undefined {
    return this.notes.get(owner)?.[0];
  }

  /** Keeps the note until it has arrived. It takes the place of all earlier ones, or only of the one `offered`. */
  async until(owner: string, note: string, saving?: Promise<{ ok: boolean }>, offered?: string): Promise<boolean> {
    const others = () => (this.notes.get(owner) ?? []).filter(other => offered !== undefined && other !== offered);
    this.notes.set(owner, others());
    const outcome = await saving;
    const isRefused = !!outcome && !outcome.ok;
    this.notes.set(owner, isRefused ? [...others(), note] : others());
    return !isRefused;
  }
}
