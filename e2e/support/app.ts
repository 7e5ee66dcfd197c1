import AxeBuilder from '@axe-core/playwright';
import type { AppEvents, AppEventType } from '@core/events/app-events';
import { expect, type Locator, type Page, type Request } from '@playwright/test';
import type { Action } from '../../keeper/control/actions';
import type { Place } from '../../keeper/http/route-table';
import type { Settings } from '../../keeper/world/settings';
/** Tests reach for `window.simulatedPhone` and `window.eventBus`. */
import type {} from '../../src/app/core/bridge/browser/simulated-phone';
import type {} from '../../src/app/dev/dev-pages.local';
import { ApiRoute } from './api-route';
import { Blemishes } from './blemishes';
import { CAMILLE, type Employee } from './employees';
import { expectLargeTextToFit, takePictures } from './screens';

/** The names of the tabs, which many other buttons contain. */
const TAB_NAMES = new Map<string | RegExp, RegExp>([
  ['Épargne', /^Épargne$/],
  ['Fonds', /^Fonds$/],
  ['Retraite', /^Retraite$/],
  ['Plus', /^Plus( \d.*)?$/],
]);

/** Page object for the app, served by a keeper world of its own. */
export class App {
  /** The notice or question above everything else. */
  readonly notice: Locator;
  /** The identity service, in the in-app browser. */
  readonly identity;
  readonly blemishes: Blemishes;
  private readonly requests: Request[] = [];

  constructor(readonly page: Page) {
    this.notice = page.getByRole('alertdialog');
    this.identity = page.frameLocator('.in-app-browser[open] iframe');
    this.blemishes = new Blemishes(page);
    page.on('request', (request) => this.requests.push(request));
  }

  /** `phone` holds query parameters for the simulated phone, such as "sensor=none". */
  async open(phone = ''): Promise<void> {
    await this.page.goto(`/?${phone}`);
  }

  /** Marks the employees as returning, which skips the first sign-in's steps. */
  async isKnownTo(...employeeIds: string[]): Promise<void> {
    await this.page.addInitScript((ids) => {
      if (window !== window.top || localStorage.getItem('ngx_onBoardingDone')) return;
      localStorage.setItem('ngx_onBoardingDone', JSON.stringify(ids));
      localStorage.setItem('ngx_allowBiometrics', 'false');
    }, employeeIds);
  }

  async signIn(name: string, password = 'epargne1'): Promise<void> {
    // By their names: the identity service speaks French or English, as the device does.
    await this.identity.locator('[name=username]').fill(name);
    await this.identity.locator('[name=password]').fill(password);
    await this.identity.locator('[name=submit]').click();
  }

  /** Opens the app and brings any employee to the home page, past their message, sign-in steps and questions. */
  async enter(employee = CAMILLE, phone = 'sensor=none'): Promise<void> {
    if (employee.isBlocked) await this.switchKeeper('letEverybodyIn');
    if (employee.hasQuestions) await this.keepQuestionsFromHome();
    await this.isKnownTo(employee.id);
    await this.open(phone);
    if (employee.hasFoundation)
      await this.page.evaluate(() => sessionStorage.setItem('donlumo_dialog', 'true'));
    await this.signIn(employee.name);
    if (employee.hasMessage) await this.notice.getByRole('button').click();
    await expect(this.page).not.toHaveURL(({ pathname }) => ['/', '/login'].includes(pathname));
    if (!this.page.url().endsWith('/saving')) await this.goTo('/saving');
    await this.isAtHomeOf(employee);
    // The sign-in asks first, then home: a warning that the journey switches on next is for the next visit.
    await expect.poll(() => this.api('employee.profileWarnings').requests.length).toBeGreaterThan(1);
    // Home asks for this one only after the other has answered: a fault that the journey plants next must not meet it.
    if (await this.isAnswered('transaction.shareholdingOperation'))
      await this.isAnswered('transaction.shareholdingContribution');
  }

  /** Brings Camille to the home page of her second account. */
  async enterSecondAccount(): Promise<void> {
    const account = { ...CAMILLE, id: '2210-0031-07' };
    // Asks the identity service for the choice of account at the first sign-in.
    await this.page.route(/oauth\/authorize/, (route) => {
      const url = new URL(route.request().url());
      url.searchParams.set('additionalData', 'selectAccount=true');
      return route.continue({ url: url.href });
    });
    await this.isKnownTo(account.id);
    await this.open('sensor=none');
    await this.signIn(account.name);
    await this.identity.getByRole('button', { name: account.id }).click();
    await this.isAtHomeOf(account);
  }

  /** Waits for the route's first request to end; true when it has succeeded. */
  async isAnswered(place: Place): Promise<boolean> {
    await expect.poll(() => this.api(place).requests.length, { intervals: [20] }).toBeGreaterThan(0);
    const response = await this.api(place).requests[0]?.response();
    return !!response?.ok();
  }

  /** Answering the questions would change the keeper and the session. Every other page still gets their causes. */
  private async keepQuestionsFromHome(): Promise<void> {
    for (const place of ['employee.profileWarnings', 'message.requests'] as const)
      await this.api(place, 'GET').replace({ items: [] }, () => this.page.url().endsWith('/saving'));
  }

  /** Home's last call has been answered, and no other is open: for a journey that cuts the network or the session next. */
  async hasFinishedLoading(): Promise<void> {
    const call = this.api('message.requests', 'GET');
    await expect.poll(() => call.requests.length).toBeGreaterThan(0);
    await (await call.requests.at(-1)?.response())?.finished();
    // Its deferred cards fetch their script, then their icons.
    await expect(this.page.locator('app-saving-origin-card mat-icon svg').first()).toBeAttached();
    await expect(this.page.locator('.shimmer, mat-icon[data-mat-icon-type=svg]:empty')).toHaveCount(0);
    await this.isAtRest();
  }

  /** No request is open and nothing moves: for a journey that changes the keeper or ends the session next. */
  async isAtRest(): Promise<void> {
    await this.page.waitForFunction(() => window.findBlemishes?.());
  }

  async isAtHomeOf({ id }: Employee): Promise<void> {
    await expect(this.page).toHaveURL('/saving');
    await expect(
      this.page.locator('app-saving-dashboard-page:not(.ion-page-hidden, .ion-page-invisible)'),
    ).toBeVisible();
    expect(this.api('employee.getUserData').requests.at(-1)?.url(), 'who is signed in').toContain(id);
  }

  /** Opens an address as a link inside the app does: a load of the page would end the session. */
  async goTo(address: string, redirectedTo = address): Promise<void> {
    await this.blemishes.inspect();
    await this.page.evaluate((address) => window.pageStack?.forward(address), address);
    await this.page.waitForURL(redirectedTo);
  }

  async logOut(): Promise<void> {
    await this.press('Plus');
    await this.press('Se déconnecter');
    // Home chains its loads: one that follows the logout is refused with an error, which would fail the journey.
    await this.isAtRest();
    await this.notice.getByRole('button', { name: 'Se déconnecter' }).click();
  }

  /** Publishes an event on the app's bus. */
  async publish<K extends AppEventType>(type: K, data?: AppEvents[K]): Promise<void> {
    const event: { type: AppEventType; data: unknown } = { type, data };
    await this.page.evaluate(({ type, data }) => window.eventBus?.publish(type, data), event);
  }

  /** As an upload zone of this name asks for it; the employee has yet to confirm the photo. */
  async takePhoto(zone = 'an upload zone'): Promise<void> {
    await this.publish('TAKE_PICTURE_REQUIRED', zone);
    await this.press('Prendre la photo');
  }

  heading(name: string | RegExp): Locator {
    return this.page.getByRole('heading', { name });
  }

  async press(name: string | RegExp): Promise<void> {
    const button = this.page.getByRole('button', { name: TAB_NAMES.get(name) ?? name });
    // A page or dialog that is closing may still show one of the same name.
    await expect(button).toHaveCount(1, { timeout: 60_000 });
    await this.blemishes.inspect({ patient: false });
    await button.click();
  }

  /** A route of the web API, to make it slow or failing, hold its answers or count its requests. */
  api(place: Place, method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'): ApiRoute {
    return new ApiRoute(this.page, this.requests, place, method);
  }

  /**
   * Sends a demand and waits for its ending while no script can be loaded. An ending that is missing then would leave
   * the last step on screen, which offers to send the demand again.
   */
  async sendWithoutScripts(send: () => Promise<unknown>): Promise<void> {
    const scripts = /\.js$/;
    await this.page.route(scripts, (route) => route.abort());
    await send();
    await this.page.unroute(scripts);
  }

  async setKeeper(settings: Partial<Settings>): Promise<void> {
    const answer = await this.page.request.patch('/__keeper/settings', { data: settings });
    await expect(answer).toBeOK();
  }

  /** A switch of the keeper's page, by the name given to `defineSwitch`. */
  async switchKeeper(name: string, isOn = true): Promise<void> {
    const method = isOn ? 'PUT' : 'DELETE';
    await expect(await this.page.request.fetch(`/__keeper/switches/${name}`, { method })).toBeOK();
  }

  async tellKeeper(action: Action): Promise<void> {
    await expect(await this.page.request.post(`/__keeper/${action}`)).toBeOK();
  }

  /** The whole page as it is now, at 390, 768 and 1440 pixels; for the `pictures.ts` of a feature. */
  async picture(name: string): Promise<void> {
    await takePictures(this.page, this.blemishes, name);
  }

  /** Nothing is too wide for a narrow phone with 200 % text. */
  async fitsLargeText(): Promise<void> {
    await expectLargeTextToFit(this.page);
  }

  /** Runs the accessibility checker on the current screen. */
  async isReadable(): Promise<void> {
    // Legacy mode is faster and skips cross-origin frames.
    const { violations } = await new AxeBuilder({ page: this.page }).setLegacyMode().analyze();
    const faults = violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
    expect(faults).toEqual([]);
  }
}
