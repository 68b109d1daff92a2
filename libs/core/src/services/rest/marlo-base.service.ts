import { HttpClient, HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable, OperatorFunction, catchError, map, of, throwError } from 'rxjs';
import { Values, changesOf, recordsFrom } from '../../classes/record';
import { API } from '../../constants/core.config';
import { withoutQuery } from '../../utils/web-address';
import { withContactId } from './attached-contact';
import { Creation, Creations, GroupCreation } from './creations';

/** What a path template may hold in place of its `{placeholders}`. */
export type PathValues = Record<string, string | number | null | undefined>;

/** Base of every REST client. */
@Injectable()
export abstract class MarloBaseService {
  protected readonly http = inject(HttpClient);
  protected readonly api = inject(API);
  private readonly creations = inject(Creations);

  /** The address of an endpoint; each placeholder is replaced once, by a value that cannot change the address. */
  protected url(template: string, values: PathValues = {}): string {
    let path = template;
    for (const name in values) {
      path = path.replace(`{${name}}`, () => encodeURIComponent(values[name] ?? ''));
    }
    return this.api + path;
  }

  /** Saves an edited copy of a stored record, or several: only what has been changed in them goes out. */
  protected patch<Answer>(url: string, edited: object): Observable<Answer> {
    const changes = Array.isArray(edited)
      ? (edited as object[]).map(changesOf)
      : isDemo(edited)
        ? edited
        : changesOf(edited);
    // eslint-disable-next-line no-restricted-syntax -- this is the one place
    return this.http.patch<Answer>(url, changes).pipe(catchError(this.handleError));
  }

  /** Creates a record. A form that stays open after a failure marks it by `filledIn`. */
  protected create<T extends object, Answer = Values<T>>(
    record: NoInfer<Values<T>>,
    creation: Creation<T, Answer>,
  ): Observable<T> {
    return this.createEach([record as T], creation).pipe(map(([created]) => created));
  }

  /** Creates many records, at most `atOnce` at a time. Fails with `PartlyRefused` if only some have arrived. */
  protected createEach<T extends object, Answer = Values<T>>(
    records: readonly T[],
    { read, ...creation }: Creation<T, Answer>,
    atOnce?: number,
  ): Observable<T[]> {
    return this.createTogether<T, Answer>(
      records,
      { ...creation, size: 1, body: ([record]) => withContactId(record), read: answer => [read(answer)] },
      atOnce,
    );
  }

  /** Creates many records by requests that carry several. */
  protected createTogether<T extends object, Answer>(
    records: readonly T[],
    creation: GroupCreation<T, Answer>,
    atOnce?: number,
  ): Observable<T[]> {
    const { url, options } = creation;
    const send = (body: object, id?: string | number) =>
      id
        ? this.patch<Answer>(`${url}/${id}`, body)
        : this.postRepeatable<Answer>(url, body, options).pipe(catchError(this.handleError));
    return this.creations.create(records, creation, send, atOnce);
  }

  /** A POST that does no harm when it arrives twice: it creates nothing, or what may be there twice. */
  protected postRepeatable<Answer>(url: string, body: unknown, options = {}): Observable<Answer> {
    // eslint-disable-next-line no-restricted-syntax -- this is the one place
    return this.http.post<Answer>(url, body, options);
  }

  /** The records that an endpoint answers as a bare list. */
  protected list<T>(record: new (values: Values<T>) => T, url: string): Observable<T[]> {
    return this.http.get<Values<T>[]>(url).pipe(
      map(list => recordsFrom(record, list)),
      catchError(this.handleError),
    );
  }

  /** The records that an endpoint answers under `results`. */
  protected listResults<T>(record: new (values: Values<T>) => T, url: string): Observable<T[]> {
    return this.http.get<{ results: Values<T>[] }>(url).pipe(
      map(({ results }) => recordsFrom(record, results)),
      catchError(this.handleError),
    );
  }

  /** Logs a failed request and fails again with the same error. */
  readonly handleError = (error: HttpErrorResponse): Observable<never> => {
    logFailure(error);
    return throwError(() => error);
  };

  /** Answers a deletion with its record. One that is gone already, deleted on another phone, counts as deleted. */
  protected answerDeleted<T>(record: T): OperatorFunction<unknown, T> {
    return answer$ =>
      answer$.pipe(
        map(() => record),
        catchError((error: HttpErrorResponse) =>
          error.status === HttpStatusCode.NotFound ? of(record) : this.handleError(error),
        ),
      );
  }

  /** For lists that the caller can do without. */
  readonly handleArrayErrorButDontCare = (error: HttpErrorResponse): Observable<never[]> => {
    logFailure(error);
    return of([]);
  };
}

/** It goes whole: the phone answers it with its own body. */
function isDemo(record: { is_demo_data?: boolean }): boolean {
  return !!record.is_demo_data;
}

function logFailure(error: HttpErrorResponse): void {
  if (error.error instanceof ErrorEvent) {
    console.error('An error occurred:', error.error.message);
    return;
  }
  console.error(error.url ? new HttpErrorResponse({ ...error, url: withoutQuery(error.url) }) : error);
  console.error(`Backend returned code ${error.status}, body was: ${bodyText(error.error)}`);
}

function bodyText(body: unknown): string {
  return typeof body === 'string' ? body : JSON.stringify(body);
}
