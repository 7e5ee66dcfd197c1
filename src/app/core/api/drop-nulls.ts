import { HttpInterceptorFn, HttpResponse } from '@angular/common/http';
import { tap } from 'rxjs';

/** The web API sends null for what it leaves out elsewhere, and may do so within a list: both mean absent. */
export const dropNulls: HttpInterceptorFn = (request, next) =>
  next(request).pipe(
    tap((event) => {
      if (event instanceof HttpResponse && request.responseType === 'json') dropNullsIn(event.body);
    }),
  );

/** In place: nobody else has seen the answer yet. An `Amount` says by its `value` null that nobody knows it. */
function dropNullsIn(node: unknown): void {
  if (Array.isArray(node)) {
    for (let index = node.length - 1; index >= 0; index--)
      if (node[index] === null) node.splice(index, 1);
      else dropNullsIn(node[index]);
  } else if (typeof node === 'object' && node !== null) {
    for (const [name, value] of Object.entries(node)) {
      if (value !== null) dropNullsIn(value);
      else if (name !== 'value') Reflect.deleteProperty(node, name);
    }
  }
}
