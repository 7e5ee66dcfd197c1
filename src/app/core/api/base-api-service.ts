import {
  HttpClient,
  HttpContext,
  HttpErrorResponse,
  HttpHeaders,
  HttpParams,
  HttpResponse,
} from '@angular/common/http';
import { inject } from '@angular/core';
import { map, Observable, of, Subscription, switchMap, throwError } from 'rxjs';
import type { ApiGroup, ApiRoute, AppConfig } from '../config/app-config';
import { AppEnvironment } from '../config/app-environment';
import { DateHelper, DateInput } from '../helpers/date-helper';
import { ObjectUtils } from '../helpers/object-utils';
import type { ItemsList } from '../models/common';
import { ApiAuthTypeToken } from './api-auth-type-token';

/** The groups of the route table; a service names its own: `extends BaseApiService<Apis['employee']>`. */
export type Apis = AppConfig['apis'];

export type RouteKey<G extends ApiGroup> = keyof G['routes'] & string;

type PathValue = string | number | boolean;
type Placeholder<Url> = Url extends `${string}\${${infer Name}}${infer Rest}`
  ? Name | Placeholder<Rest>
  : never;
type UrlOf<G extends ApiGroup, K extends RouteKey<G>> = G['routes'][K]['url'];
/** One value for each placeholder of the route's path. */
type PathValues<Url> = string extends Url
  ? [values?: Readonly<Record<string, PathValue>>]
  : [Placeholder<Url>] extends [never]
    ? []
    : [values: Readonly<Record<Placeholder<Url>, PathValue>>];

/** Absent values are left out, a list is sent once with its items joined by commas. */
export type QueryValues = Readonly<Record<string, PathValue | readonly PathValue[] | null | undefined>>;
export type ExtraHeaders = HttpHeaders | Readonly<Record<string, string>>;

export interface ApiOptions {
  headers: HttpHeaders;
  params?: HttpParams;
  context?: HttpContext;
}

/**
 * Builds the URLs and options of one group of routes. Build the URL first and the options in the same expression: they
 * take the credential of the route last looked up.
 */
export abstract class BaseApiService<G extends ApiGroup = ApiGroup> {
  private readonly client = inject(HttpClient);
  private readonly group: ApiGroup | undefined = this.getConfigApi();
  private currentRoute?: ApiRoute;

  readonly routes = this.group?.routes;
  readonly rootUrl = this.group?.rootUrl || AppEnvironment.config.apis.rootUrl;
  readonly baseUrl = below(this.rootUrl, this.group?.url);
  protected readonly httpOptions: ApiOptions = optionsFor(this.group?.type);

  /** Absent for a service that is given absolute URLs. */
  abstract getConfigApi(): G | undefined;

  static getApiDateParam(date?: DateInput): string | undefined {
    return date ? DateHelper.formatYYYYMMDD(date) : undefined;
  }

  getRouteUrl<K extends RouteKey<G>>(key: K, ...[values]: PathValues<UrlOf<G, K>>): string {
    const route = this.setCurrentRoute(key);
    if (!route) return '';
    return this.formatParams(below(route.rootUrl ?? this.baseUrl, route.url), values);
  }

  setCurrentRoute(key: RouteKey<G>): ApiRoute | undefined {
    const route = this.routes?.[key];
    if (route) this.currentRoute = route;
    return route;
  }

  getApiUrl(path: string, values?: Readonly<Record<string, PathValue>>): string {
    return this.formatParams(this.rootUrl + path, values);
  }

  /** Values are inserted unchanged: callers encode them. */
  formatParams(url: string, values: Readonly<Record<string, PathValue>> = {}): string {
    return Object.entries(values).reduce(
      (filled, [name, value]) => filled.replace(`\${${name}}`, () => String(value)),
      url,
    );
  }

  /** The URL of a link from an earlier response; it is called with the credential of the named route. */
  getHateoasUrl(key: RouteKey<G>, path = ''): string {
    const route = this.setCurrentRoute(key);
    return route ? encodeURI((route.rootUrl ?? this.rootUrl) + path) : '';
  }

  getHateoasUrlForPost(path: string): string {
    return this.rootUrl + path;
  }

  /** First step of a download: gets the file's URL. */
  getAPIFileURL(url: string, options: Partial<ApiOptions> = {}): Observable<string | null> {
    return this.client
      .get(url, { ...this.httpOptions, ...options, observe: 'response' })
      .pipe(map(locationOf));
  }

  getHttpOptions(): ApiOptions {
    return optionsFor(this.currentRoute?.type ?? this.group?.type);
  }

  getHttpOptionsWithParams(params?: QueryValues): ApiOptions {
    return this.getHttpOptionsWithParamsAndExtraHeaders(params);
  }

  getHttpOptionsWithExtraHeaders(headers?: ExtraHeaders): ApiOptions {
    return this.getHttpOptionsWithParamsAndExtraHeaders({}, headers);
  }

  getHttpOptionsWithParamsAndExtraHeaders(params?: QueryValues, headers?: ExtraHeaders): ApiOptions {
    if (!params && !headers) return this.httpOptions;
    return {
      ...this.getHttpOptions(),
      params: paramsOf(params),
      headers: this.getFinalHeaders(headers),
    };
  }

  getHttpOptionsWithExtraOptionsAndExtraHeaders<O extends object>(
    options: O,
    headers?: ExtraHeaders,
  ): Omit<ApiOptions, keyof O> & O {
    return { ...this.getHttpOptions(), headers: this.getFinalHeaders(headers), ...options };
  }

  getFinalHeaders(headers?: ExtraHeaders): HttpHeaders {
    return headers instanceof HttpHeaders ? headers : new HttpHeaders(headers);
  }

  cancelRequest(call?: Subscription): void {
    call?.unsubscribe();
  }

  protected get<T>(url: string, query: QueryValues = {}, headers?: ExtraHeaders): Observable<T> {
    return this.client.get<T>(url, this.getHttpOptionsWithParamsAndExtraHeaders(query, headers));
  }

  /** Fails when the answer has no list: who has nothing gets an empty one. */
  protected getList<T extends ItemsList<unknown>>(url: string, query?: QueryValues): Observable<T> {
    return this.getValid<T>(url, query, (answer) => Array.isArray(answer?.items));
  }

  /** Fails when the answer is empty. */
  protected getRecord<T extends object>(url: string, query?: QueryValues): Observable<T> {
    return this.getValid<T>(url, query, (answer) => !ObjectUtils.isEmpty(answer));
  }

  protected getText(url: string, query: QueryValues, headers: ExtraHeaders): Observable<string> {
    const extra = { params: paramsOf(query), responseType: 'text' } as const;
    return this.client.get(url, this.getHttpOptionsWithExtraOptionsAndExtraHeaders(extra, headers));
  }

  /** The full response: its headers name the file. */
  protected getFile(url: string, headers: ExtraHeaders): Observable<HttpResponse<Blob>> {
    const extra = { observe: 'response', responseType: 'blob' } as const;
    return this.client.get(url, this.getHttpOptionsWithExtraOptionsAndExtraHeaders(extra, headers));
  }

  protected post<T>(url: string, body: unknown, options = this.getHttpOptions()): Observable<T> {
    return this.client.post<T>(url, body, options);
  }

  protected put<T>(url: string, body: unknown, headers?: ExtraHeaders): Observable<T> {
    return this.client.put<T>(url, body, this.getHttpOptionsWithExtraHeaders(headers));
  }

  protected putForResponse(url: string, body: unknown): Observable<HttpResponse<unknown>> {
    return this.client.put(url, body, { ...this.getHttpOptions(), observe: 'response' });
  }

  protected patch<T>(url: string, body: unknown): Observable<T> {
    return this.client.patch<T>(url, body, this.getHttpOptions());
  }

  protected remove<T>(url: string, options = this.getHttpOptions()): Observable<T> {
    return this.client.delete<T>(url, options);
  }

  /** First step of an upload: gets the target URL. */
  protected postForLocation(url: string, query: QueryValues = {}): Observable<string | null> {
    const options = this.getHttpOptionsWithParams(query);
    return this.client.post(url, {}, { ...options, observe: 'response' }).pipe(map(locationOf));
  }

  /** An invalid answer fails like one that is no JSON. */
  private getValid<T>(
    url: string,
    query: QueryValues | undefined,
    isValid: (answer: T | null) => boolean,
  ): Observable<T> {
    const failure = new HttpErrorResponse({ status: 200, statusText: 'Unexpected answer', url });
    return this.get<T>(url, query).pipe(
      switchMap((answer) => (isValid(answer) ? of(answer) : throwError(() => failure))),
    );
  }
}

const below = (root: string, path?: string): string => (path ? `${root}/${path}` : root);

const optionsFor = (type?: ApiRoute['type']): ApiOptions => ({
  headers: new HttpHeaders(),
  ...(type && { context: new HttpContext().set(ApiAuthTypeToken, type) }),
});

const paramsOf = (values: QueryValues = {}): HttpParams => {
  const present = Object.entries(values).filter(([, value]) => value !== undefined && value !== null);
  return new HttpParams({
    fromObject: Object.fromEntries(present.map(([name, value]) => [name, String(value)])),
  });
};

const locationOf = ({ headers }: HttpResponse<unknown>): string | null => headers.get('Location');
