import { HttpContextToken } from '@angular/common/http';
import type { ApiAuthType } from '../config/api-auth-type';

/** Tells the interceptor which credential a request needs; private by default. */
export const ApiAuthTypeToken = new HttpContextToken<ApiAuthType | undefined>(() => undefined);
