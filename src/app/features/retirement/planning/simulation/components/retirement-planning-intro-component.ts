/*
 * Introduces retirement planning with a price badge, a text and a numbered list of steps. While
 * the user reads, it also loads the birth information that a later screen needs. The two parts are
 * independent: the template shows nothing of the load, and the texts do not wait for it.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Requests } from '@core/api/requests';
import { MediaProvider } from '@core/context/media-provider';
import { onEachVisit } from '@core/page/on-each-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Shadow } from '@design-system/feedback/shadow';
import { Badge } from '@design-system/text/badge';
import { Heading } from '@design-system/text/heading';
import { EmployeeDetailsFacade } from '@features/employee/public';
import { NumberedStep } from './numbered-step';

const TEXTS = 'page.retirement.planning.intro';

@Component({
  selector: 'app-retirement-planning-intro-component',
  imports: [Badge, ExternalLinks, Heading, NumberedStep, Shadow, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading class="[&>*]:mt-2 [&>*]:mb-4" [variant]="media.isMobile() ? 'h1' : 'h2'">{{
      '${TEXTS}.title' | translate
    }}</app-heading>
    <app-shadow variant="xs">
      <div class="grid grid-cols-1 gap-3 p-4 md:p-6">
        <app-badge
          color="success"
          [size]="media.isMobile() ? 'sm' : 'lg'"
          [text]="'${TEXTS}.price' | translate"
        />
        <app-heading variant="h3" class="[&>*]:m-0">{{ '${TEXTS}.subtitle' | translate }}</app-heading>
        <p [appExternalLinks]="'${TEXTS}.content' | translate"></p>
        <hr class="divider" />
        <div role="list" class="grid grid-cols-1 gap-4">
          @for (step of introSteps; track step) {
            <app-numbered-step [number]="$index + 1">
              <p [appExternalLinks]="'${TEXTS}.' + step | translate"></p>
            </app-numbered-step>
          }
        </div>
      </div>
    </app-shadow>
  `,
})
export class RetirementPlanningIntroComponent {
  protected readonly media = inject(MediaProvider);
  /**
   * Each entry is the last part of a translation key under TEXTS. The number shown comes from the
   * position, so 'i-discover-my-pension' at index 0 is step 1, and changing the order renumbers
   * the steps.
   */
  protected readonly introSteps = ['i-discover-my-pension', 'i-determine-my-needs', 'i-make-plans'];

  /**
   * Both services are taken here because the callback given to onEachVisit can run after the
   * constructor, when inject no longer works. The loaded value is not used here, hence the empty
   * subscribe. The form reads the birth date as optional, so it can still open if the load brings
   * none.
   */
  constructor() {
    const employee = inject(EmployeeDetailsFacade);
    const requests = inject(Requests);
    // Brings the user data up to date: the form takes the birth date from there.
    onEachVisit(() =>
      employee.loadBirthInformation().pipe(requests.reportFailure('unavailable')),
    ).subscribe();
  }
}
