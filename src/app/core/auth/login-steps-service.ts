import { inject, Injectable } from '@angular/core';
import { firstValueFrom, timeout } from 'rxjs';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';
import { FeatureCode } from '../models/feature-code';
import { MenuIdRoutes } from '../navigation/menu-id-routes';
import { PageStack } from '../navigation/page-stack';
import { LoginRoute } from '../navigation/routes/login-route';
import { OnboardingRoute } from '../navigation/routes/onboarding-route';
import { ProfileRoute } from '../navigation/routes/profile-route';
import { SavingRoute } from '../navigation/routes/saving-route';
import { START_TIMEOUT } from '../startup/start-timeout';
import { StorageHelper } from '../storage/storage-helper';
import { StorageKey } from '../storage/storage-key';
import { LoginHelper } from './login-helper';
import { LoginStore } from './login-store';
import { SAVINGS_PRELOAD } from './savings-preload';

const SAVING = `/${SavingRoute.ROOT}`;

/** The pages that a deep link may open right after the sign-in. */
const DEEP_LINKS = [
  'SC_EP_OP_BO',
  'SC_EP_OP_HIS',
  'SC_EP_FO_SFP',
  'SC_EP_OP_VLIB',
  'SC_EP_OP_TRANSFER',
  'SC_EP_OP_DMD_RMB',
];
const isDeepLink = (path: string): boolean => DEEP_LINKS.some((id) => MenuIdRoutes[id] === path);

/** The steps between the sign-in and the first page. */
@Injectable({ providedIn: 'root' })
export class LoginStepsService {
  /** A link that arrives while somebody is signed in waits, through the restart after logout, for the next sign-in. */
  private static menuId?: string;

  private readonly bus = inject(EventBus);
  private readonly helper = inject(LoginHelper);
  private readonly pages = inject(PageStack);
  private readonly savings = inject(SAVINGS_PRELOAD);
  private readonly store = inject(LoginStore);
  private readonly user = inject(UserProvider);
  private readonly nextRoutes: string[] = [];
  private isLeaving = false;

  set deepLinkMenuId(id: string | undefined) {
    LoginStepsService.menuId = id;
  }

  /** Saves home the wait for its total, which comes while the keeper's messages are loading. */
  prepareHome(): void {
    if (this.findNextRoutes()[0] === SAVING) this.savings.askForTotal();
  }

  initLoginSteps(): void {
    this.nextRoutes.push(...this.findNextRoutes());
    // Whoever signs in next has not opened the link.
    this.deepLinkMenuId = undefined;
  }

  /** Resolves once the next page has opened, so that a step can keep its button locked until then. */
  async navigateToNextRoute(): Promise<void> {
    // A double tap would skip a step.
    const path = this.isLeaving ? undefined : this.nextRoutes.shift();
    if (!path) return;
    this.isLeaving = true;
    await this.navigateTo(path).finally(() => (this.isLeaving = false));
  }

  /** There is no way back from a step, nor to the sign-in. A page that fails to open ends the session. */
  async navigateTo(path: string): Promise<void> {
    const isOpen = isDeepLink(path) ? await this.openDeepLink(path) : await this.open(path, true);
    if (isOpen) return;
    this.bus.publish('NOTIFICATION', {
      content: 'component.login.notifications.error',
      action: 'REDIRECT_LOGIN',
    });
  }

  getMainRoute(): string {
    const { menuId } = LoginStepsService;
    return (menuId && DEEP_LINKS.includes(menuId) && MenuIdRoutes[menuId]) || SAVING;
  }

  private findNextRoutes(): string[] {
    const { helper, store, user } = this;
    const steps: [isNeeded: boolean, path: string][] = [
      [
        store.isSupportingBiometric() && helper.isAllowBiometricsUndefined(),
        LoginRoute.LOGIN_BIOMETRIC_PROMPT,
      ],
      [
        user.isAuthorized(FeatureCode.EP_OP_DDNA) && user.hasMissingBirthInformation(),
        ProfileRoute.UPDATE_BIRTH_DETAILS_LOGIN_LINK,
      ],
      [!user.hasRescueEmail() || user.hasInvalidRescueEmail(), ProfileRoute.UPDATE_RESCUE_MAIL_LOGIN_LINK],
      [user.hasPeriodicControlRequired(), ProfileRoute.PERIODIC_CONTROL_LINK],
    ];
    return [
      ...steps.filter(([isNeeded]) => isNeeded).map(([, path]) => `/${path}`),
      this.hasSeenOnboarding() ? this.getMainRoute() : `/${OnboardingRoute.ONBOARDING}`,
    ];
  }

  private async openDeepLink(path: string): Promise<boolean> {
    return ((await this.hasSavings()) && (await this.open(path))) || this.open(SAVING);
  }

  /** Also true when another navigation, such as a logout, has taken over. */
  private async open(path: string, mandatory = false): Promise<boolean> {
    return (await this.pages.root(path, { mandatory })) || this.pages.pendingMove !== undefined;
  }

  private hasSeenOnboarding(): boolean {
    const seenBy = StorageHelper.getArrayLocalStorage<string | null>(StorageKey.ONBOARDING_DONE);
    return seenBy.includes(this.user.getEmployeeId());
  }

  /** Deep-linked pages need the savings loaded. */
  private async hasSavings(): Promise<boolean> {
    return firstValueFrom(this.savings.load().pipe(timeout(START_TIMEOUT))).then(
      () => true,
      () => false,
    );
  }
}
