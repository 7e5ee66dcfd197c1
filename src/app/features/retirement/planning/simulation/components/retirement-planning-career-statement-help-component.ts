/*
 * Lists three numbered steps that lead to the career statement, the first with a link to the
 * retirement website taken from the configuration.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { Link } from '@design-system/links/link';
import { NumberedStep } from './numbered-step';

/**
 * The start of the translation keys of all three steps, inserted into the template string when the
 * component is defined.
 */
const TEXTS = 'component.retirement.planning.career-statement.help';

/** Where to find one's career statement. */
@Component({
  selector: 'app-retirement-planning-career-statement-help-component',
  imports: [Link, NumberedStep, TranslatePipe],
  host: { role: 'list', class: 'soft grid grid-cols-1 gap-3' },
  template: `
    <app-numbered-step [number]="1">
      {{ '${TEXTS}.step-1' | translate }}
      <app-link class="wrap-anywhere" target="_blank" [inline]="true" [href]="retirementWebsiteLink">{{
        retirementWebsiteLink
      }}</app-link>
    </app-numbered-step>
    <app-numbered-step [number]="2">{{ '${TEXTS}.step-2' | translate }}</app-numbered-step>
    <app-numbered-step [number]="3">{{ '${TEXTS}.step-3' | translate }}</app-numbered-step>
  `,
})
export class RetirementPlanningCareerStatementHelpComponent {
  /**
   * Serves as the link's target and as its visible text, so a long address must be able to wrap.
   */
  protected readonly retirementWebsiteLink = AppEnvironment.config.links.infoRetraite;
}
