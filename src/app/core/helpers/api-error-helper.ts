import type { HttpErrorResponse } from '@angular/common/http';
import type { ApiErrorBody, ApiErrorItem } from '../events/api-events';

type Params = Map<string, string | undefined>;

function readParams(text: string): Params {
  const params: Params = new Map();
  for (const piece of text.slice(1).split('&')) {
    const [key, value, ...more] = piece.split('=');
    if (key && more.length === 0) params.set(key, value);
  }
  return params;
}

export class ApiErrorHelper {
  /** The web API names its failures in the body. */
  static getFirstError(response?: Pick<HttpErrorResponse, 'error'> | null): ApiErrorItem | undefined {
    return (response?.error as Partial<ApiErrorBody> | null | undefined)?.errors?.[0];
  }

  static getFirstErrorCode(response?: Pick<HttpErrorResponse, 'error'> | null): string | undefined {
    return ApiErrorHelper.getFirstError(response)?.code;
  }

  /** Every code of a refusal, in order; none for any other failure. */
  static getErrorCodes(failure: unknown): string[] {
    const errors = (failure as { error?: Partial<ApiErrorBody> | null } | null | undefined)?.error?.errors;
    return Array.isArray(errors) ? errors.map(({ code }: Partial<ApiErrorItem>) => code ?? '') : [];
  }

  /** The query of the page's address, not decoded. */
  static getLocationParams(): Params {
    return readParams(window.location.search);
  }

  /** The fragment of the page's address, not decoded. */
  static getHashParams(): Params {
    return readParams(window.location.hash);
  }
}
