import { Injectable } from '@angular/core';
import { Task } from '../../classes/tasks/task';

/** New tasks join the store only with the server's answer. Until then nobody must get a second one. */
@Injectable({ providedIn: 'root' })
export class ReachOutsUnderWay {
  private readonly sent = new Set<readonly Task[]>();

  during<T>(tasks: readonly Task[], write: Promise<T>): Promise<T> {
    this.sent.add(tasks);
    return write.finally(() => this.sent.delete(tasks));
  }

  contactIdsFor(campaignId: string): Set<string | undefined> {
    const tasks = [...this.sent].flat().filter(task => task.campaign_id === campaignId);
    return new Set(tasks.map(task => task.contact_id));
  }
}
