import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { AnalyticsService } from '../analytics/analytics-service';
import { AndroidPermissions, AppInfo, AppTracking, InAppBrowser, PhonePlatform } from '../bridge/ports';
import { FakeInAppBrowser } from '../bridge/testing/fake-in-app-browser';
import { StyleProvider } from '../context/style-provider';
import { GoToWebsiteService } from './go-to-website-service';
import { PermissionService } from './permission-service';
import { PlatformService } from './platform-service';

describe('services of the phone', () => {
  let pressBack: (next: () => void) => void;
  const exit = vi.fn();
  const browser = new FakeInAppBrowser();
  // The fake always refuses, so an answer of true can only come from the service itself.
  const permissions = { request: vi.fn(() => Promise.resolve(false)) };
  const tracking = { getStatus: vi.fn(), request: vi.fn() };

  const on = (phone: 'ios' | 'android'): void => {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', children: [] }]),
        { provide: AnalyticsService, useValue: {} },
        { provide: AndroidPermissions, useValue: permissions },
        { provide: AppInfo, useValue: { exit } },
        { provide: AppTracking, useValue: tracking },
        { provide: InAppBrowser, useValue: browser },
        {
          provide: PhonePlatform,
          useValue: {
            isIos: phone === 'ios',
            isAndroid: phone === 'android',
            // Keeps the handler that `PlatformService` registers, so a test can press the button
            // by calling `pressBack`.
            onBackButton: (_: number, answer: typeof pressBack) => {
              pressBack = answer;
              return () => undefined;
            },
          },
        },
        { provide: StyleProvider, useValue: { readAccentPaletteProperty: () => '#431a38' } },
        { provide: TranslateService, useValue: { instant: () => 'Back to My Savings' } },
      ],
    });
  };
  // Forgets the calls but keeps the implementations: `permissions.request` goes on answering
  // false.
  beforeEach(() => vi.clearAllMocks());

  // The options are compared as one string, so their order counts too. The colour and the caption
  // come from the providers above.
  it.each<['ios' | 'android', string]>([
    [
      'ios',
      'location=no,closebuttoncolor=#FFFFFF,toolbarcolor=#431a38,lefttoright=no,hidenavigationbuttons=yes,closebuttoncaption=Back to My Savings,usewkwebview=yes',
    ],
    [
      'android',
      'location=yes,closebuttoncolor=#FFFFFF,toolbarcolor=#431a38,lefttoright=yes,hidenavigationbuttons=yes,closebuttoncaption=Back to My Savings,hideurlbar=yes',
    ],
  ])('open a partner’s page on %s and tell when it is left', (phone, options) => {
    on(phone);
    const left = vi.fn();
    TestBed.inject(GoToWebsiteService).openWebpage('https://partner.example/', false, left);
    expect(browser.page).toMatchObject({ target: '_blank', isShown: true, options });
    // Closing the page stands for the employee leaving it, which has to reach the callback exactly
    // once.
    browser.page.close();
    expect(left).toHaveBeenCalledTimes(1);
  });

  // A fragment does not matter, but a query or a deeper path does: "/login#top" still leaves the
  // app, "/saving?tab=1" does not. On iOS even a first page stays open.
  it.each<['ios' | 'android', string, boolean]>([
    ['android', '/saving', true],
    ['android', '/login#top', true],
    ['android', '/saving/origin', false],
    ['android', '/saving?tab=1', false],
    ['ios', '/saving', false],
  ])('on %s, let the back button at %s leave the app: %s', async (phone, address, leaves) => {
    on(phone);
    // Creating the service registers the handler; without this line `pressBack` would still be
    // undefined.
    TestBed.inject(PlatformService);
    await TestBed.inject(Router).navigateByUrl(address);
    pressBack(vi.fn());
    expect(exit).toHaveBeenCalledTimes(leaves ? 1 : 0);
  });

  it('ask for permissions where the system does not do it by itself', async () => {
    on('ios');
    const onIos = firstValueFrom(TestBed.inject(PermissionService).requestCameraPermission());
    await expect(onIos).resolves.toEqual([true, true]);
    // TestBed takes no new configuration once something has been injected, so the iOS module has
    // to go before the Android one is set up.
    TestBed.resetTestingModule();
    on('android');
    const onAndroid = firstValueFrom(TestBed.inject(PermissionService).requestCameraPermission());
    await expect(onAndroid).resolves.toEqual([false, false]);
  });

  // The second column is what the system answers when asked; undefined means that the known status
  // must be enough and no request may be made.
  it.each([
    ['authorized', undefined, true],
    ['denied', undefined, false],
    ['notDetermined', 'authorized', true],
    ['notDetermined', 'denied', false],
  ])('track an employee whose answer is %s, then %s: %s', async (known, answer, isAllowed) => {
    on('ios');
    tracking.getStatus.mockResolvedValue(known);
    tracking.request.mockResolvedValue(answer);
    await TestBed.inject(PermissionService).requestAppTrackingTransparency();
    // `AnalyticsService` is an empty object here, so the flag exists only if the service has
    // written it.
    expect(TestBed.inject(AnalyticsService).isTrackingAllowed).toBe(isAllowed);
    expect(tracking.request).toHaveBeenCalledTimes(answer ? 1 : 0);
  });
});
