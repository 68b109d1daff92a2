/*
 * Checks, through a small client made for the test, that `MarloBaseService` encodes path values
 * and turns a bare list into records.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Task } from '../../classes/tasks/task';
import { MarloBaseService } from './marlo-base.service';

@Injectable({ providedIn: 'root' })
class TasksOfContact extends MarloBaseService {
  ofContact = (contact_id: string) => this.list(Task, this.url('/api/{contact_id}/tasks?all=1', { contact_id }));
}

describe('MarloBaseService', () => {
  it('lists records at an address that no value can change', () => {
    const found: Task[] = [];
    TestBed.inject(TasksOfContact)
      .ofContact('../me?$&')
      .subscribe(tasks => found.push(...tasks));
    // The slash, question mark, `$` and `&` are encoded, so the value stays one path segment. A
    // plain replacement string would have turned `$&` into the placeholder's own text.
    const url = 'https://api.test/api/..%2Fme%3F%24%26/tasks?all=1';
    TestBed.inject(HttpTestingController)
      .expectOne(url)
      .flush([{ id: 'a' }]);
    expect(found).toEqual([new Task({ id: 'a' })]);
  });
});
