/*
 * Turns failed HTTP requests and counted script errors into log records whose details are a JSON
 * string. Both kinds pass through one builder, which adds the employee, time, device and app
 * version, and masks query values while it serializes. Request and response bodies are reduced
 * before that, field by field.
 */
import type { HttpErrorResponse, HttpRequest } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { AuthUrlHelper } from '../api/auth-url-helper';
import { ContextProvider } from '../context/context-provider';
import { UserProvider } from '../context/user-provider';
import { maskAddresses, maskBody, maskFailure } from './mask-values';

export interface ApplicationLog {
  employeeId: string | null;
  level: 'ERROR';
  message: string;
  /** ISO 8601, in UTC. */
  time: string;
  /** A JSON document of its own. */
  content: string;
}

/** One distinct script error and how often it came. */
export interface ErrorEntry {
  message: string;
  /** Of its first occurrence. */
  stack: string;
  count: number;
}

const LONGEST_STACK = 1000;

/**
 * A stack of 1,200 characters becomes its first 1,000 and three dots, 1,003 in all; one of exactly
 * 1,000 stays whole.
 */
const shorten = (stack: string): string =>
  stack.length > LONGEST_STACK ? `${stack.slice(0, LONGEST_STACK)}...` : stack;

@Injectable({ providedIn: 'root' })
export class LogFactory {
  private readonly context = inject(ContextProvider);
  private readonly user = inject(UserProvider);

  /**
   * Bodies keep their field names but not their values: `{ amount: 5 }` is logged as `{ amount:
   * "number" }`. In a failure body, the entries of an `errors` array also keep their `code`. For
   * the authorization server both bodies are null.
   */
  fromHttpError(request: HttpRequest<unknown>, response: HttpErrorResponse): ApplicationLog {
    // The authorization server's bodies hold only codes, tokens and passwords.
    const isPrivate = AuthUrlHelper.isAuthorizationServerUrl(request.url);
    return this.build('HttpRequest Error', {
      gatewayCorrelationID: response.headers.get('X-CorrelationID'),
      requestedUrl: request.url,
      request: {
        method: request.method,
        url: request.url,
        urlWithParams: request.urlWithParams,
        body: isPrivate ? null : maskBody(request.body),
        responseType: request.responseType,
      },
      response: {
        status: response.status,
        // eslint-disable-next-line @typescript-eslint/no-deprecated -- "OK" under HTTP/2, but a member of the record.
        statusText: response.statusText,
        url: response.url,
        message: response.message,
        error: isPrivate ? null : maskFailure(response.error),
      },
    });
  }

  fromErrors(errors: readonly ErrorEntry[]): ApplicationLog {
    return this.build('Script Errors', {
      errors: errors.map(({ message, stack, count }) => ({ message, stack: shorten(stack), count })),
    });
  }

  /**
   * The replacer visits nested strings too, so "/a?id=7" is logged as "/a?id=***" wherever it
   * stands in the content. `message` lies outside the masking, so callers should pass fixed text,
   * as both do here. `content` is spread last: a `device` or `version` key in it would replace the
   * common one.
   */
  private build(message: string, content: object): ApplicationLog {
    return {
      employeeId: this.user.getEmployeeId(),
      level: 'ERROR',
      message,
      time: new Date().toISOString(),
      content: JSON.stringify(
        { device: this.device, version: this.context.version, ...content },
        (_, value: unknown) => (typeof value === 'string' ? maskAddresses(value) : value),
      ),
    };
  }

  /**
   * The web case is settled first, so the Android and iOS flags count only inside the app; with
   * neither set, the result is plain "application".
   */
  private get device(): string {
    const { isAppMobile, isAndroid, isIos, isEdge } = this.context;
    if (!isAppMobile) return isEdge ? 'web - edge' : 'web';
    if (isAndroid) return 'application - android';
    return isIos ? 'application - ios' : 'application';
  }
}
