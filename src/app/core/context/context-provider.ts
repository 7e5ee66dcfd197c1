/*
 * Holds mutable state shared through one root instance: the language, the platform, the theme and
 * the registered routes. The fields are plain and set from outside, so a reader sees whatever has
 * been set by then; only the language can be subscribed to.
 */
import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { AppEnvironment } from '../config/app-environment';

interface RegisteredRoute {
  id: string;
  path?: string;
  requireProfileWarnings?: boolean;
  displayMenu?: boolean;
}

/** Facts of the running app that many parts read. */
@Injectable({ providedIn: 'root' })
export class ContextProvider {
  readonly LANG_FR = 'fr';
  /**
   * A new subscriber gets the current language at once, French until another is set.
   */
  readonly currentLanguage$ = new BehaviorSubject<string>(this.LANG_FR);

  isAppMobile?: boolean;
  isIos?: boolean;
  isAndroid?: boolean;
  isEdge = false;
  /** The class of the element that carries the theme's colours. */
  theme?: string;
  version = '';
  hasAppUpdate = false;

  pageKey?: string;
  pageParams?: unknown;
  csrf?: string;
  csrfHeader?: string;
  logos?: unknown;
  config?: unknown;

  private readonly routes = new Map<string, RegisteredRoute>();

  get currentLanguage(): string {
    return this.currentLanguage$.value;
  }

  isAppMobileProduction(): boolean {
    // An unset `isAppMobile` counts as no. The local layer is built on the production one and also
    // has the name PROD, so local runs pass this test as well.
    return this.isAppMobile === true && AppEnvironment.config.envName === 'PROD';
  }

  isFrenchLanguage(): boolean {
    return this.currentLanguage === this.LANG_FR;
  }

  registerRoute(route: RegisteredRoute): void {
    // Registering an id again replaces the earlier route.
    this.routes.set(route.id, route);
  }

  getRoute(id: string): string | undefined {
    // Undefined for an unknown id and also for a route registered without a path.
    return this.routes.get(id)?.path;
  }

  isRouteWithProfilWarning(id: string): boolean {
    return this.routes.get(id)?.requireProfileWarnings ?? false;
  }

  isRouteWithMenu(id: string): boolean {
    // Unlike the profile warnings, the menu is on by default: only an explicit false hides it, and
    // unknown ids show it.
    return this.routes.get(id)?.displayMenu ?? true;
  }
}
