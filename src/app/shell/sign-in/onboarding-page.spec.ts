/*
 * Presses the button of the onboarding page twice and checks that completion is noted once, while
 * each press still asks for home.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { provideTestApp, render } from '@core/testing/test-app';
import { OnboardingPage } from './onboarding-page';

it('is completed once, however often its button is pressed before home has loaded', async () => {
  TestBed.configureTestingModule({ providers: provideTestApp({ employeeId: '1204' }) });
  // Navigation is replaced, so the page stays in place for the second press.
  const root = vi.spyOn(TestBed.inject(PageStack), 'root').mockResolvedValue(true);
  const { element, fixture } = await render(OnboardingPage);
  // Spied on after rendering, or the trace sent by the constructor would be counted too.
  const publish = vi.spyOn(TestBed.inject(EventBus), 'publish');
  const button = element.querySelector<HTMLElement>('app-button button');
  button?.click();
  await fixture.whenStable();
  button?.click();
  expect(publish).toHaveBeenCalledExactlyOnceWith('ACTION', expect.anything());
  expect(StorageHelper.getArrayLocalStorage(StorageKey.ONBOARDING_DONE)).toEqual(['1204']);
  // The guard covers the note and its trace, not the navigation.
  expect(root).toHaveBeenCalledTimes(2);
});
