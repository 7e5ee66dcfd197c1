import { Location } from '@angular/common';
import { DestroyRef, ErrorHandler, inject, Injectable } from '@angular/core';
import { type ActivatedRouteSnapshot, type Params, Router } from '@angular/router';
import {
  asapScheduler,
  delayWhen,
  filter,
  type MonoTypeOperatorFunction,
  observeOn,
  of,
  Subject,
} from 'rxjs';
import type { RouteData } from './route-data';
import { SavingRoute } from './routes/saving-route';

const HOME = `/${SavingRoute.ROOT}`;
/** Far more than the longest flow. Beyond it the oldest page above the root is dropped. */
const MAX_PAGES = 20;

export type Move = 'forward' | 'back' | 'replace' | 'root';

export interface MoveOptions {
  /** By default every move but `root` is animated. */
  animated?: boolean;
  queryParams?: Params;
  /** Handed to the page without showing in its address; see `getState`. */
  state?: Readonly<Record<string, unknown>>;
}

export interface RootOptions extends MoveOptions {
  /** Back does not lead home from this page, such as a step of the sign-in. */
  mandatory?: boolean;
}

export interface StackedPage extends Pick<RootOptions, 'state' | 'mandatory'> {
  readonly url: string;
}

export interface PageOpening {
  readonly page: StackedPage;
  /** The deepest route of the page. */
  readonly route: ActivatedRouteSnapshot;
  readonly move: Move;
  readonly animated: boolean;
}

/** Travels with a navigation as its `info`, which survives the redirects of guards. */
type MoveRequest = RootOptions & { move: Move };

export const deepestOf = (route: ActivatedRouteSnapshot): ActivatedRouteSnapshot =>
  route.firstChild ? deepestOf(route.firstChild) : route;

const pathOf = (url: string): string => url.replace(/[?#].*/, '').replace(/^\/|\/$/g, '');

/**
 * The page on screen and those that stay alive below it: the one way to navigate. A path stands in the stack at most
 * once; opening it again builds its page anew and drops the older copy with all that lay above it.
 *
 * Each move resolves to false when no page opened (a guard refused, a lazy load failed, a later move took over) and
 * never rejects.
 */
@Injectable({ providedIn: 'root' })
export class PageStack {
  private readonly errors = inject(ErrorHandler);
  private readonly router = inject(Router);
  private readonly opening = new Subject<PageOpening>();
  private stack: readonly StackedPage[] = [];

  /** Emits once a navigation can no longer be refused, just before its page is built or shown again. */
  readonly opening$ = this.opening.asObservable();

  constructor() {
    // No router event lies between the lazy load and the page's constructor, but the change of address does.
    inject(DestroyRef).onDestroy(inject(Location).onUrlChange(() => this.record()));
  }

  /** The root first. */
  get pages(): readonly StackedPage[] {
    return this.stack;
  }

  /** The page in front. */
  get current(): StackedPage | undefined {
    return this.stack.at(-1);
  }

  /** Of the navigation under way, if any. */
  get pendingMove(): Move | undefined {
    return this.getRequest()?.move;
  }

  /** Opens a page above the current one. */
  forward(address: string, options?: MoveOptions): Promise<boolean> {
    return this.navigate(address, { ...options, move: 'forward' });
  }

  /** Shows the page below as it was left; from the root, the home page. */
  async back(options?: Pick<MoveOptions, 'animated'>): Promise<boolean> {
    const below = this.stack.at(-2);
    if (below) return this.backTo(below.url, options);
    if (this.stack[0]?.mandatory || this.has(HOME)) return false;
    return this.backTo(HOME, options);
  }

  /**
   * Shows that page as it was left and drops those above it. A page that is not in the stack opens above the one that
   * its route's back link names, or else becomes the root.
   */
  backTo(address: string, options?: MoveOptions): Promise<boolean> {
    const stacked = address.includes('?') ? undefined : this.stack[this.indexOf(address)];
    return this.navigate(stacked?.url ?? address, { ...options, move: 'back' });
  }

  /** Opens a page in place of the current one, which back then skips. */
  replace(address: string, options?: MoveOptions): Promise<boolean> {
    return this.navigate(address, { ...options, move: 'replace' });
  }

  /** Opens a page and drops all others: for the ending page of a demand, whose recap must not come back. */
  root(address: string, options?: RootOptions): Promise<boolean> {
    return this.navigate(address, { ...options, move: 'root' });
  }

  /**
   * For an answer that leads elsewhere: holds it back while another page is about to open. Otherwise it would take the
   * place of a page that the employee has asked for and that still loads. Look afterwards whether the page that waited
   * is still in front; a stream of `onEachVisit` has ended if it isn't.
   */
  afterMove<T>(): MonoTypeOperatorFunction<T> {
    const settled$ = this.router.events.pipe(
      // The router announces the end of a navigation before it ends it.
      observeOn(asapScheduler),
      filter(() => !this.pendingMove),
    );
    return delayWhen(() => (this.pendingMove ? settled$ : of(null)));
  }

  has(address: string): boolean {
    return this.indexOf(address) >= 0;
  }

  /** The `state` that the current page was opened with, also after coming back to it. */
  getState(): Readonly<Record<string, unknown>> {
    return this.current?.state ?? {};
  }

  private async navigate(address: string, request: MoveRequest): Promise<boolean> {
    const url = this.router.parseUrl(address);
    if (request.queryParams) url.queryParams = request.queryParams;
    const onSameUrlNavigation = request.move === 'replace' || request.move === 'root' ? 'reload' : 'ignore';
    try {
      return await this.router.navigateByUrl(url, { info: request, onSameUrlNavigation });
    } catch (error) {
      this.errors.handleError(error);
      return false;
    }
  }

  private getRequest(): MoveRequest | undefined {
    const navigation = this.router.currentNavigation();
    return navigation ? { move: 'forward', ...(navigation.extras.info as Partial<MoveRequest>) } : undefined;
  }

  private record(): void {
    const { url, routerState } = this.router;
    const request = this.getRequest();
    // The router also writes the address when it puts the old one back after a refusal.
    if (!request || this.router.currentNavigation()?.finalUrl?.toString() !== url) return;

    const { move, state, mandatory, animated = move !== 'root' } = request;
    const older = this.stack[this.indexOf(url)];
    const page = move === 'back' && older?.url === url ? older : { url, mandatory };
    if (state) page.state = state;
    const route = deepestOf(routerState.snapshot.root);
    const below = this.keptBelow(url, move, route.data);
    this.stack = [...below.filter((_, index) => below.length < MAX_PAGES || index !== 1), page];
    this.opening.next({ page, route, move, animated });
  }

  private keptBelow(url: string, move: Move, { breadcrumb }: RouteData): readonly StackedPage[] {
    if (move === 'root') return [];
    if (this.has(url)) return this.stack.slice(0, this.indexOf(url));
    if (move === 'back') {
      const parent = breadcrumb?.backRouterLink;
      return parent ? this.stack.slice(0, this.indexOf(parent) + 1) : [];
    }
    return move === 'replace' ? this.stack.slice(0, -1) : this.stack;
  }

  private indexOf(address: string): number {
    return this.stack.findIndex(({ url }) => pathOf(url) === pathOf(address));
  }
}
