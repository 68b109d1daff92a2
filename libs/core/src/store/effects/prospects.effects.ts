/*
 * Turns prospect actions into service calls and their answers into further actions. The two adding
 * effects share one path: the contact is created first, its new id goes into the tasks, and a
 * single list of actions reports both steps. When the tasks fail after the contact was saved, the
 * error carries that contact along, so the error handler can still report it as added. The export
 * is set off by the success action of the load, so it sends no request of its own.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action } from '@ngrx/store';
import { EMPTY, Observable, catchError, defer, map, mergeMap, of, switchMap, throwError } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactService } from '../../services/contacts/contact.service';
import { ProspectWithoutTask } from '../../services/contacts/prospect-without-task';
import { TasksService } from '../../services/tasks/tasks.service';
import { UtilsService } from '../../services/common/utils.service';
import { ofAction } from '../actions/action';
import { AddContactError, AddContactSuccess } from '../actions/contacts.actions';
import * as actions from '../actions/prospects.actions';
import { AddManyTasksSuccess, AddTaskError, AddTaskSuccess } from '../actions/tasks.actions';
import { errorNotice } from '../error-notice';
import { writeEffect } from '../changes/write-effects';

/** Adds prospects together with their first tasks, and exports them all. */
@Injectable()
export class ProspectsEffect {
  private readonly actions$ = inject(Actions);
  private readonly contactService = inject(ContactService);
  private readonly tasksService = inject(TasksService);
  private readonly utilsService = inject(UtilsService);

  readonly addProspectAndReachout$ = writeEffect(actions.AddProspectAndReachout, {
    // contact_id comes last in the new Task, so the id of the saved contact replaces one that
    // reachout may already hold.
    call: ({ contact, reachout }, user) =>
      this.addWithTasks(contact, user, contact_id =>
        this.tasksService
          .createTask(new Task({ ...reachout, contact_id }), user)
          .pipe(map(task => new AddTaskSuccess(task))),
      ),
    success: results => results,
    error: prospectNotAdded,
  });

  readonly addProspectLogReachoutAddFollowup$ = writeEffect(actions.AddProspectLogReachoutAddFollowup, {
    // Both tasks go out in one call and come back in one action, so a failure of that call counts
    // for the pair.
    call: ({ contact, reachout, followup }, user) =>
      this.addWithTasks(contact, user, contact_id =>
        this.tasksService
          .createMultipleTasks(
            [reachout, followup].map(task => new Task({ ...task, contact_id })),
            user,
          )
          .pipe(map(tasks => new AddManyTasksSuccess(tasks))),
      ),
    success: results => results,
    error: prospectNotAdded,
  });

  readonly getProspects$ = writeEffect(actions.GetProspects, {
    call: () => this.contactService.getProspects(),
    success: result => new actions.GetProspectsSuccess(result),
    error: error => new actions.GetProspectsError(error),
    newestOnly: true,
  });

  /** A file that is no UTF-8 text cannot be saved. */
  readonly exportProspects$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.GetProspectsSuccess),
      mergeMap(({ result }) =>
        defer(() => {
          // Because of defer, an exception thrown here becomes an error of the inner stream. It is
          // caught there, so the outer stream lives on and the next export still works.
          this.utilsService.exportBase64ToCsv(result.file, 'prospects');
          return EMPTY;
        }).pipe(catchError(() => of(errorNotice()))),
      ),
    ),
  );

  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.GetProspectsError),
      map(() => errorNotice()),
    ),
  );

  private addWithTasks(
    contact: Contact,
    user: MarloUser,
    addTasks: (contactId: string) => Observable<Action>,
  ): Observable<Action[]> {
    // Only the task step is wrapped in ProspectWithoutTask. A failure of createContact passes
    // through as it is, and prospectNotAdded tells from this difference whether a contact was
    // saved.
    return this.contactService.createContact(contact, user).pipe(
      switchMap(saved =>
        addTasks(saved.id).pipe(
          map(tasksAdded => [new AddContactSuccess(saved), tasksAdded]),
          catchError(error => throwError(() => new ProspectWithoutTask(error, saved))),
        ),
      ),
    );
  }
}

/** A prospect whose task was refused is there all the same: whoever didn't see them would add them again. */
function prospectNotAdded(error: unknown): Action[] {
  // If contact 'c1' is saved and its task refused, the result is AddContactSuccess for 'c1' plus
  // AddTaskError. If the contact itself is refused, AddContactError is the only action.
  return error instanceof ProspectWithoutTask
    ? [new AddContactSuccess(error.contact), new AddTaskError(error)]
    : [new AddContactError(error)];
}
