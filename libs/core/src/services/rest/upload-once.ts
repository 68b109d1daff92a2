import { Observable, defer, of, tap } from 'rxjs';

/**
 * Sends each picked file once, and yields its address. A picture goes up before its record changes; when the record is
 * refused, the second try has the picture there.
 */
export function uploadOnce<A extends unknown[]>(upload: (file: Blob, ...args: A) => Observable<string>) {
  const arrived = new WeakMap<Blob, string>();
  return (file: Blob, ...args: A): Observable<string> =>
    defer(() =>
      arrived.has(file)
        ? of(arrived.get(file)!)
        : upload(file, ...args).pipe(tap(address => arrived.set(file, address))),
    );
}
