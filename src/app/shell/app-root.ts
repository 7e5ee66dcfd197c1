/*
 * Sets up the app's frame and keeps it in step with the router, the keyboard and the camera. The
 * constructor chooses the language and theme, subscribes to its sources and starts the app last.
 * Two moments of a navigation matter: at `ResolveEnd` the route is reported on the event bus, and
 * when the page stack opens a page, the header, footer and active menu entry are set from that
 * route's data. Signals carry these states into the template.
 */
import { Component, DOCUMENT, inject, Injector, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRouteSnapshot, ResolveEnd, Router } from '@angular/router';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { Keyboard } from '@core/bridge/ports';
import { AppEnvironment } from '@core/config/app-environment';
import { ContextProvider } from '@core/context/context-provider';
import { StyleProvider } from '@core/context/style-provider';
import { CameraService } from '@core/device/camera-service';
import { EventBus } from '@core/events/event-bus';
import { DateHelper } from '@core/helpers/date-helper';
import { Dictionaries } from '@core/i18n/dictionaries';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import type { MenuId } from '@core/navigation/menu-id';
import { deepestOf, PageStack } from '@core/navigation/page-stack';
import type { RouteData } from '@core/navigation/route-data';
import { IconsRegister } from '@core/startup/icons-register';
import { PageSpinner } from '@design-system/waiting/page-spinner';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { TranslateService } from '@ngx-translate/core';
import { fromEvent, map } from 'rxjs';
import { PageAppMockStore, PageBreadcrumb, PageCamera, PageMenu, SideMenu } from './behind-sign-in';
import { FeatureOverlayOutlet } from './overlays/feature-overlay-outlet';
import { PageAppUpdate } from './overlays/page-app-update';
import { PageConfirmation } from './overlays/page-confirmation';
import { PageNotification } from './overlays/page-notification';
import { PageUnavailable } from './overlays/page-unavailable';
import { PageFocus } from './routes/page-focus';
import { StackedPages } from './routes/stacked-pages';
import { StartUp } from './start-up';

const THEME_CLASS = 'tq5-kvo-ep-front-mobile-velmora';

/**
 * The frame around every page, and the notices above it. Of the notices, a later one covers the earlier ones. The
 * menus load while somebody types a password, not before.
 */
@Component({
  selector: 'app-root',
  imports: [
    FeatureOverlayOutlet,
    IonRouterOutlet,
    PageAppMockStore,
    PageAppUpdate,
    PageCamera,
    PageBreadcrumb,
    PageConfirmation,
    PageFocus,
    PageMenu,
    PageNotification,
    PageSpinner,
    PageUnavailable,
    SideMenu,
    StackedPages,
  ],
  styleUrl: './app-root.css',
  template: `
    <div class="frame" [class.keyboard-open]="keyboardOpen()" [class.camera-open]="cameraOpen()">
      @defer (when isSignedIn(); prefetch on timer(2s)) {
        <app-side-menu />
        <app-page-breadcrumb class="tq5-component-page-header" [hidden]="!showHeader()" />
      }
      <ion-router-outlet id="content" [swipeGesture]="false" />
      @defer (when isSignedIn(); prefetch on timer(2s)) {
        <app-page-menu
          class="tq5-component-page-footer"
          [hidden]="!showFooter()"
          [activeId]="activeMenuId()"
        />
      }
    </div>
    @defer (when isSignedIn(); prefetch on timer(2s)) {
      <app-page-camera-pj-component />
    }
    <ng-container appFeatureOverlayOutlet />
    <app-page-unavailable />
    <app-page-notification />
    <app-page-app-update />
    <app-page-spinner />
    @defer (when isSignedIn(); prefetch on timer(2s)) {
      <app-page-app-mock-store />
    }
    <app-page-confirmation-component />
  `,
})
export class AppRoot {
  private readonly breadcrumbs = inject(BreadcrumbStore);
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly translate = inject(TranslateService);
  private readonly dictionaries = inject(Dictionaries);

  protected readonly isSignedIn = toSignal(this.bus.of('USER_AUTHENTIFIED').pipe(map(() => true)), {
    initialValue: false,
  });
  /**
   * Keeps the last menu entry while the footer is hidden, because pages without a `menuId` do not
   * write to it.
   */
  protected readonly activeMenuId = signal<MenuId | undefined>(undefined);
  protected readonly showHeader = signal(false);
  protected readonly showFooter = signal(false);
  protected readonly keyboardOpen = signal(false);
  /**
   * Undefined until the camera service emits, which the class binding treats like false.
   */
  protected readonly cameraOpen = toSignal(inject(CameraService).cameraOpen$);

  constructor() {
    // Comes first, so the language is chosen before the rest of the setup and before the first
    // page is requested.
    this.chooseLanguage();
    this.context.isAppMobile = true;
    // Set before the style provider is started, so that the theme is already on the context by
    // then.
    this.context.theme = THEME_CLASS;
    inject(StyleProvider).initStyleProvider();
    inject(IconsRegister).initIconRegistry();

    const keyboard = inject(Keyboard);
    // `takeUntilDestroyed()` without an argument needs an injection context. These subscriptions
    // must therefore be made in the constructor; moved to a later callback, the call would throw.
    keyboard.keyboardWillShow$.pipe(takeUntilDestroyed()).subscribe(() => this.keyboardOpen.set(true));
    keyboard.keyboardWillHide$.pipe(takeUntilDestroyed()).subscribe(() => this.keyboardOpen.set(false));
    fromEvent(window, 'resize')
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.showFocusedField());

    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        // `event.state.root` is the top of the route tree; the data of the page itself sits on its
        // deepest route, so that one is reported.
        if (event instanceof ResolveEnd) this.report(deepestOf(event.state.root));
      });
    // Not at `ResolveEnd`: the page's lazy load can still fail then, and the old page would stay under new bars.
    inject(PageStack)
      .opening$.pipe(takeUntilDestroyed())
      .subscribe(({ route }) => this.showBarsOf(route));

    // Stands after the subscriptions, so that no navigation or keyboard event it may cause comes
    // before somebody listens. It is not awaited, as a constructor cannot wait.
    void inject(StartUp).begin();
  }

  /** The keyboard, or a phone that is turned, takes the place where it stood. */
  private showFocusedField(): void {
    const { activeElement } = this.document;
    // Other focused elements, such as buttons, are left where they are. 'nearest' scrolls no
    // further than needed, so a field that is already in full view does not move.
    if (activeElement?.matches('input, textarea')) activeElement.scrollIntoView({ block: 'nearest' });
  }

  private chooseLanguage(): void {
    const { supportedLangs, defaultLang } = AppEnvironment.config.translate;
    // This is the language without its region, so a device set to 'en-GB' gives 'en'; the list of
    // supported languages has to hold such short codes to match.
    const device = this.translate.getBrowserLang() ?? '';
    // With 'fr' and 'en' supported and 'fr' as the default, a device in 'en' gets 'en' and one in
    // 'de' gets 'fr'.
    const language = supportedLangs.includes(device) ? device : defaultLang;
    this.context.currentLanguage$.next(language);
    // Sets `lang` on the `html` element, which screen readers use to choose the pronunciation and
    // browsers use for hyphenation.
    this.document.documentElement.lang = language;
    // Copied into a new array, so the translation service is not given the configuration's own
    // list.
    this.translate.addLangs([...supportedLangs]);
    void this.dictionaries.useSignInTexts(language);
    // Starts the download now; the guard of the first page waits for it and handles a failure.
    DateHelper.locale(language).catch(() => undefined);
  }

  /**
   * Both bars follow the data of the route being opened. A route with only a contextual breadcrumb
   * shows the header too, although the store receives null for it. A route with no breadcrumb of
   * either kind and no `menuId` hides both bars.
   */
  private showBarsOf(route: ActivatedRouteSnapshot): void {
    const { breadcrumb, contextualBreadcrumb, menuId } = route.data as RouteData;
    this.showHeader.set(!!breadcrumb || !!contextualBreadcrumb);
    this.showFooter.set(!!menuId);
    // Skipped for a page without a menu entry, so the footer returns with its earlier entry still
    // marked.
    if (menuId) this.activeMenuId.set(menuId);
    // Null clears the breadcrumb of the previous page, which would otherwise remain in the store.
    this.breadcrumbs.setBreadcrumb(breadcrumb ?? null);
  }

  /**
   * Publishes the resolved route first and the view built from it second; listeners that need both
   * can rely on this order of publishing.
   */
  private report(route: ActivatedRouteSnapshot): void {
    this.bus.publish('ROUTE_RESOLVE_END', route);
    this.bus.publish('VIEW', TraceBuilder.createTraceFromRoute(route, this.injector));
  }
}
