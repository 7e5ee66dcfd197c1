/*
 * Renders one contribution rule as a description list of funds, reward and ceilings. A rule with
 * the method SINGLE shows just the rate of its first bracket as a percentage. With another method
 * the panel prints an introductory sentence, preceded by the annual wording if the rule is
 * cumulated, and one bullet for each bracket. The bullet texts come from getBracketRuleString. The
 * ceilings row is left out when the list is empty.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { getBracketRuleString } from '../builders/bracket-text';
import type { EmployerContributionModality } from '../models/rules';

/** One rule: which payments and funds it rewards, how much, and up to which ceilings. */
@Component({
  selector: 'app-employer-contribution-modality-panel',
  imports: [ContextUnitPipe, ExternalLinks, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block overflow-hidden' },
  template: `
    @let rule = modality();
    <h2 class="brand bg-primary-A200 px-[16px] py-3 text-base font-semibold">{{ rule.title }}</h2>
    <dl class="divide-y divide-(--app-line) px-[16px] *:grid *:gap-x-4 *:py-3 md:*:grid-cols-[12rem_1fr]">
      <div>
        <dt class="soft text-sm md:text-base">
          {{ 'component.employer-contribution.rules.modality.funds.title' | translate }}
        </dt>
        <dd class="font-bold">{{ rule.affectedFunds }}</dd>
      </div>
      <div>
        <dt class="soft text-sm md:text-base">
          {{ 'component.employer-contribution.rules.modality.funds.bracket.title' | translate }}
        </dt>
        <dd>
          @if (rule.method === 'SINGLE') {
            <b class="amount-lg text-secondary-600">{{ rule.brackets[0]?.rate | contextUnit: percent }}</b>
          } @else {
            <p>
              @if (rule.cumulated) {
                {{ 'component.employer-contribution.rules.modality.funds.bracket.annual' | translate }}
              }
              {{ 'component.employer-contribution.rules.modality.funds.bracket.' + rule.method | translate }}
            </p>
            <ul class="mt-2 list-disc space-y-1 pl-5 marker:text-secondary-600">
              @for (bracket of brackets(); track $index) {
                <li><p class="first-letter:uppercase" [appExternalLinks]="bracket"></p></li>
              }
            </ul>
          }
        </dd>
      </div>
      @if (rule.ceilings.length) {
        <div>
          <dt class="soft text-sm md:text-base">
            {{ 'component.employer-contribution.rules.modality.origin.ceiling' | translate }}
          </dt>
          <dd>
            @for (ceiling of rule.ceilings; track $index) {
              <p>
                {{ 'component.employer-contribution.rules.modality.origin.limited-to' | translate }}
                <b class="amount">{{ ceiling.amount | contextUnit }}</b>
                {{ 'component.common.for' | translate }} {{ ceiling.originLabel | translate }}
              </p>
            }
          </dd>
        </div>
      }
    </dl>
  `,
})
export class ModalityPanel {
  /**
   * The method is more than a switch: unless it is SINGLE, it becomes the last part of a
   * translation key under "funds.bracket.", so a new method value also needs a text there.
   * Ceilings are tested by length, so the list must exist even when it is empty.
   */
  readonly modality = input.required<EmployerContributionModality>();

  private readonly translate = inject(TranslateService);
  /**
   * A template reaches only members of its component, not imported names, hence this field for the
   * enum value.
   */
  protected readonly percent = ContextUnit.PERCENT;
  /**
   * The builder receives the whole rule beside the bracket, not the bracket alone. A computed runs
   * only when it is read, and the template reads this one only outside the SINGLE case, so no
   * texts are built for a single rate.
   */
  protected readonly brackets = computed(() =>
    this.modality().brackets.map((bracket) => getBracketRuleString(bracket, this.modality(), this.translate)),
  );
}
