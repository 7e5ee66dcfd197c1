/*
 * With `deployment.local` off, using the browser's crash reporting, vault and network status must
 * put neither a simulated phone nor a tag manager on `window`.
 */
import type {} from '../../analytics/tealium-utag-service';
import { deployment } from '../../config/deployment';
import { BrowserCrashReporting, BrowserNetworkStatus } from './browser-phone';
import { BrowserVault } from './browser-vault';

it('a deployment in a browser plays no phone, keeps no records and leaves the traces to the tag manager', async () => {
  delete window.simulatedPhone;
  delete window.utag;
  deployment.local = false;
  // Other code reads the same `deployment` object, so the flag is restored even when an
  // expectation fails.
  onTestFinished(() => void (deployment.local = true));

  await new BrowserCrashReporting().setUserId({ userId: '1204-5678-90' });
  await expect(new BrowserVault().isAvailable()).rejects.toThrow();
  expect(await new BrowserNetworkStatus().getStatus()).toEqual({ connected: true });
  expect([window.simulatedPhone, window.utag]).toEqual([undefined, undefined]);
});
