import { computed, Directive, input, output } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { ContextUnit } from '@core/models/context-unit';
import type { FundByFcp } from '../../models/fund-by-fcp';
import { holdingIn } from '../models/fund-figures';
import type { PerformancePeriod } from '../models/performance-period';

/** What all three fund lines take. Texts are translation keys or labels. */
@Directive()
export abstract class FundLineBase {
  /** Without it nothing is drawn. */
  readonly detail = input<FundByFcp | null>();
  /** Euros show the holding's value, any other unit its units. */
  readonly amountUnit = input<ContextUnit>();
  readonly amountLabel = input<string>();
  readonly headerDetailLabel = input<string | null>();
  readonly showGainOrLoss = input<boolean | null>();
  readonly noSimpleInterest = input<boolean | undefined>(false);
  readonly showFundLink = input(true);

  /** The form's own control, with its validators. Without it there is no amount entry. */
  readonly control = input<FormControl | null>();
  readonly formUnit = input<ContextUnit>();
  /** A note on the entry: whether the employer adds to this fund. */
  readonly labelForm = input<string | null>();
  /** The family of error texts: "component.forms.<domain>.errors". */
  readonly businessDomain = input('common');
  readonly hideFormInput = input<boolean>();
  /** Rich text; an error when the entry is hidden. */
  readonly hideFormMessage = input<string | null>();

  /** Only the full line has performances; the others declare it so that forms bind all lines alike. */
  readonly perfDateUnitChange = output<PerformancePeriod>();

  protected readonly holding = computed(() => holdingIn(this.amountUnit(), this.detail()));
}

/** What the full and the light line add: a single fund has a sheet, an alert and shareholding rules. */
@Directive()
export abstract class FundAssetsBase extends FundLineBase {
  /** Replaces the holding in the header, unless it is 0. */
  readonly headerAmount = input<number>();
  readonly showLabelForm = input<boolean>();
  /** The label of the field; by default that of its unit. */
  readonly placeholder = input<string>();
  readonly shareHolding = input<boolean | undefined>(false);
  /** The unit price and the maximum, for the shareholding errors. */
  readonly shareValue = input<number | null>();
  readonly shareHoldingMax = input<number | null>();

  readonly fundClick = output<FundByFcp>();
  readonly createOrUpdateAlert = output<FundByFcp>();

  protected readonly displayHeaderAmount = computed(() => this.headerAmount() || this.holding());
}
