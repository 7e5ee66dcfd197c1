/*
 * Shows the employee's data for confirmation and offers two answers: it is up to date, or it needs
 * changing. Both run the same write, which deletes the `REQUIRED_PERIODIC_CONTROL` entry of the
 * profile data and then opens a root page. They differ only in the route they pass on.
 */
import { Component, inject } from '@angular/core';
import { PageStack } from '@core/navigation/page-stack';
import { ProfileRoute } from '@core/navigation/routes/profile-route';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { createWrite } from '@core/page/create-write';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { EmployeeFacade } from '@features/employee/public';
import { map } from 'rxjs';
import { PeriodicControlComponent } from '../components/periodic-control-component';

/** A sign-in step. Either answer ends the sequence: what was queued behind it is not visited. */
@Component({
  selector: 'app-periodic-control-page',
  imports: [PageLayout, PeriodicControlComponent],
  template: `
    <app-page-layout [primaryAction]="upToDate" [secondaryAction]="modify">
      <app-periodic-control-component />
    </app-page-layout>
  `,
})
export class PeriodicControlPage {
  private readonly employee = inject(EmployeeFacade);
  private readonly pages = inject(PageStack);
  /**
   * The chosen route travels through the request: `map` replaces the response with it, so the
   * second function knows where to go. Confirming, for example, runs with `SavingRoute.ROOT`, and
   * that same value reaches `pages.root`.
   */
  private readonly answer = createWrite(
    (next: string) => this.employee.deleteProfileData('REQUIRED_PERIODIC_CONTROL').pipe(map(() => next)),
    (next) => this.pages.root(next),
  );

  protected readonly upToDate = new ButtonConfig({
    label: 'page.profile.periodic-control.up-to-date-information',
    dataTestId: 'go-to-saving-action',
    onClick: () => this.answer.run(SavingRoute.ROOT),
  });
  protected readonly modify = new ButtonConfig({
    label: 'page.profile.periodic-control.modify-information',
    variant: 'outline',
    dataTestId: 'go-to-profile-action',
    onClick: () => this.answer.run(ProfileRoute.ROOT),
  });
}
