import { HttpContextToken } from '@angular/common/http';
import type { ApiAuthType } from '../config/api-auth-type';

/** Tells the interceptor which credential a request needs. A request that says nothing is a private one. */
export const ApiAuthTypeToken = new HttpContextToken<ApiAuthType | undefined>(() => undefined);
