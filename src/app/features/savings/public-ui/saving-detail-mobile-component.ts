/*
 * Prepares what the mobile savings card shows: whether net savings appear, and which plan links
 * stand below. The figures come in as inputs, while the user's rights are read from
 * `UserProvider`. Computed signals derive the rest, and a chosen link leaves through `navigate`,
 * so the host does the routing.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SavingDetailMobileTraceBuilder } from '@core/analytics/catalogue/saving-detail-traces';
import { SavingTraceCode } from '@core/analytics/catalogue/saving-traces';
import * as TraceLabels from '@core/analytics/labels';
import type { Trace } from '@core/analytics/trace';
import { UserProvider } from '@core/context/user-provider';
import { Card } from '@design-system/cards/card';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { GainRow } from '@widgets/savings/gain-row';
import {
  mobileTitleOf,
  SavingDetailMobile,
  SavingDetailModel,
  SavingDetailType,
} from '../models/saving-detail';
import { SimpleInterests } from '../overview/components/simple-interests';

/**
 * One row of navigation; `type` names the plan detail that the row stands for.
 */
interface PlanLink {
  type: SavingDetailType;
  label: string;
  trace?: Trace;
}

const { COMPANY, RETIRED } = SavingDetailType;
const { clic } = TraceLabels.mobile;

/**
 * Every trace here shares the total's code and differs in its label alone.
 */
const traceOf = (label: string): Trace =>
  SavingDetailMobileTraceBuilder.createSavingDetailContextualTrace(
    SavingTraceCode.SAVING_DETAIL_TOTAL,
    label,
  );

/** The saving card of the home page, with the links to the plans. Its host hands it every figure. */
@Component({
  selector: 'app-saving-detail-mobile',
  imports: [Card, ContextUnitPipe, GainRow, Icon, Link, SimpleInterests, Tooltip, TranslatePipe],
  host: { class: 'block' },
  templateUrl: './saving-detail-mobile-component.html',
})
export class SavingDetailMobileComponent {
  readonly savingDetailMobile = input<SavingDetailMobile>();
  readonly savingDetailCompany = input<SavingDetailModel | null>();
  readonly savingDetailRetired = input<SavingDetailModel | null>();
  /**
   * Off by default: without it no link is built, even when plan details are there.
   */
  readonly showSavingDetailsNavigation = input(false);
  readonly hasInsuranceProducts = input(false);
  /** Accepted; the card looks the same either way. */
  readonly showActions = input(false);
  readonly navigate = output<SavingDetailType>();

  private readonly user = inject(UserProvider);

  protected readonly netTrace = traceOf(clic.estimerEpargneNetteInfobulle);
  /**
   * All three conditions must hold. Only an amount of exactly 0 hides the net savings; a negative
   * one, or one still absent, passes that test.
   */
  protected readonly hasSavingNet = computed(
    () =>
      !this.hasInsuranceProducts() &&
      this.savingDetailMobile()?.netAmount !== 0 &&
      this.user.isAuthorized('SAVINGS_DETAIL_CARD'),
  );

  /** A link that stands alone has a longer label, and no trace. */
  protected readonly links = computed((): PlanLink[] => {
    // Switched off gives an empty list, never undefined, so the template can loop over it at once.
    if (!this.showSavingDetailsNavigation()) return [];
    const company = this.savingDetailCompany();
    const retired = this.savingDetailRetired();
    // With both plans, each link carries its short title and its own trace, the company plan
    // first.
    if (company && retired) {
      return [
        { type: COMPANY, label: mobileTitleOf(company), trace: traceOf(clic.planEpargne) },
        { type: RETIRED, label: mobileTitleOf(retired), trace: traceOf(clic.planEpargneRetraite) },
      ];
    }
    // Reached with one plan at most, since the pair has returned above.
    if (company) return [{ type: COMPANY, label: 'component.saving-detail-mobile.saving-company-detail' }];
    // Neither plan present also ends in an empty list.
    return retired ? [{ type: RETIRED, label: 'component.saving-detail-mobile.saving-retired-detail' }] : [];
  });
}
