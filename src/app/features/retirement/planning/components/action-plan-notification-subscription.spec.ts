/*
 * Follows one checkbox through a loaded choice, a change whose request fails, and a second load
 * that brings another value.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { RetirementPlanningFacade } from '../data/retirement-planning-facade';
import { planRecord, projectRecord } from '../testing/samples';
import { ActionPlanNotificationSubscription } from './action-plan-notification-subscription';

it('shows the keeper’s choice at the visit after a lost answer', async () => {
  TestBed.configureTestingModule({ providers: [provideTestApp({ employeeId: '1-2' })] });
  const http = TestBed.inject(HttpTestingController);
  // Stands for a visit: it asks for the current project and answers at once with the given choice.
  const load = (hasSubscribedToNotifications: boolean) => {
    TestBed.inject(RetirementPlanningFacade).loadCurrentProject().subscribe();
    http
      .expectOne(({ url }) => url.endsWith('CURRENT'))
      .flush(projectRecord(planRecord({ hasSubscribedToNotifications })));
  };
  load(true);
  const { fixture, element } = await render(ActionPlanNotificationSubscription, { autoSubmit: true });
  const box = element.querySelector('input') as HTMLInputElement;
  const isChecked = async () => {
    await fixture.whenStable();
    return box.checked;
  };
  box.click();
  expect(await isChecked()).toBe(false);
  // The box is already unticked when the request fails; the failure has to tick it again.
  http.expectOne(({ url }) => url.endsWith('NOTIFICATION')).error(new ProgressEvent('error'));
  expect(await isChecked()).toBe(true);
  // The server may have kept the change although its answer was lost, so the next load unticks the
  // box.
  load(false);
  expect(await isChecked()).toBe(false);
});
