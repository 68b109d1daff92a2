import { HttpBackend, HttpErrorResponse, HttpEvent, HttpRequest, HttpResponse } from '@angular/common/http';
import { Observable, Subscriber } from 'rxjs';

export type Row = Record<string, unknown> & { id: string };
export type Kind = 'tasks' | 'contacts' | 'campaigns';

/** `lost` and `garbled` requests are carried out, but their answer never comes or is no record. */
export type Fate = 'served' | 'refused' | 'failed' | 'lost' | 'garbled';

export interface Call {
  request: HttpRequest<unknown>;
  caller: Subscriber<HttpEvent<unknown>>;
  answer?: { status: number; body?: unknown };
}

const STATUS = { refused: 400, failed: 500, lost: 0 };

/** Tasks, contacts and custom lists on a back end whose calls are served and answered when a test says so, in any order. */
export class ModelServer extends HttpBackend {
  readonly rows = {
    tasks: new Map<string, Row>(),
    contacts: new Map<string, Row>(),
    campaigns: new Map<string, Row>(),
  };
  calls: Call[] = [];
  private readonly changedAt = new Map<string, number>();
  private made = 0;

  /** Some records of the real one don't say when they were changed. */
  constructor(private readonly tellsModified = true) {
    super();
  }

  handle(request: HttpRequest<unknown>): Observable<HttpEvent<unknown>> {
    return new Observable(caller => {
      const call: Call = { request, caller };
      this.calls.push(call);
      // a request that is given up has arrived all the same
      return () => this.calls.includes(call) && !call.answer && this.serve(call);
    });
  }

  put(kind: Kind, values: object): Row {
    const { id = `${kind}-${++this.made}` } = values as Partial<Row>;
    const modified = this.tellsModified ? new Date(++this.made).toISOString() : undefined;
    const row = JSON.parse(JSON.stringify({ ...this.rows[kind].get(id), ...values, id, modified })) as Row;
    this.rows[kind].set(id, row);
    this.changedAt.set(id, Date.now());
    return row;
  }

  serve(call: Call, fate: Fate = 'served'): void {
    if (fate === 'refused' || fate === 'failed') {
      call.answer = { status: STATUS[fate] };
      return;
    }
    const body = this.carryOut(call.request);
    call.answer =
      fate === 'served'
        ? { status: body === undefined ? 404 : 200, body }
        : { status: fate === 'lost' ? STATUS.lost : 200, body: { detail: 'ok' } };
  }

  deliver(call: Call): void {
    if (!call.answer) {
      this.serve(call);
    }
    this.calls = this.calls.filter(other => other !== call);
    const { status, body } = call.answer!;
    if (status === 200) {
      call.caller.next(new HttpResponse({ body }));
      call.caller.complete();
    } else {
      call.caller.error(new HttpErrorResponse({ status }));
    }
  }

  /** Yields nothing for a record that isn't there. */
  private carryOut({ method, urlWithParams, body }: HttpRequest<unknown>): unknown {
    const { pathname, searchParams } = new URL(urlWithParams);
    const [path, id] = pathname.split('/').slice(4);
    const kind = path.split('-')[0] as Kind;
    const rows = this.rows[kind];
    if (method === 'GET') {
      const since = Number(searchParams.get('since_date_timestamp')) * 1000;
      const results = [...rows.values()].filter(row => this.changedAt.get(row.id)! >= since);
      return id ? rows.get(id) : path.endsWith('paginated') ? { count: results.length, results } : results;
    }
    if (method === 'DELETE') {
      const deleted = (id === 'bulk' ? (body as string[]) : [id]).map(one => rows.delete(one));
      return id === 'bulk' || deleted[0] ? null : undefined;
    }
    const write = (row: Row) => (method === 'POST' || rows.has(row.id) ? this.put(kind, row) : undefined);
    return id === 'bulk' ? (body as Row[]).flatMap(row => write(row) ?? []) : write(body as Row);
  }
}
