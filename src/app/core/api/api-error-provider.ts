/*
 * Listens for HTTP_ERROR on the event bus and publishes a more specific event, chosen by the
 * response body first and the status second.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ApiErrorBody } from '../events/api-events';
import { EventBus } from '../events/event-bus';

const TECHNICAL_ERROR: ApiErrorBody = { errors: [{ code: 'error.technical' }] };
/**
 * A status that is missing here gets no specific event when its body lists errors: a 500 stays a
 * plain HTTP_ERROR.
 */
const BY_STATUS = {
  400: 'HTTP_PARAMETER_ERROR',
  404: 'HTTP_NOT_FOUND_ERROR',
  409: 'HTTP_FUNCTIONAL_ERROR',
} as const;

/**
 * Checks only that errors is an array; its items are not examined.
 */
const hasErrors = (body: unknown): body is ApiErrorBody =>
  typeof body === 'object' && body !== null && Array.isArray((body as ApiErrorBody).errors);

/** Dispatches the web API's failures by their content. Instantiated at start-up; it has no callers. */
@Injectable({ providedIn: 'root' })
export class ApiErrorProvider {
  private readonly bus = inject(EventBus);

  constructor() {
    this.bus
      .of('HTTP_ERROR')
      .pipe(takeUntilDestroyed())
      .subscribe((failure) => this.publishDetail(failure));
  }

  private publishDetail({ status, error: body }: HttpErrorResponse): void {
    // The body decides before the status, so a 400 without an error list is technical too. The
    // constant is cloned so that a subscriber changing its copy cannot affect the next failure.
    if (!hasErrors(body)) this.bus.publish('HTTP_TECHNICAL_ERROR', structuredClone(TECHNICAL_ERROR));
    else if (status in BY_STATUS) this.bus.publish(BY_STATUS[status as keyof typeof BY_STATUS], body);
  }
}
