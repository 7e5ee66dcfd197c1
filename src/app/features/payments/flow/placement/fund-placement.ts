/*
 * Builds the amount form of the selected plan and tells the host whether, and with which text, it
 * can be submitted. Each plan that arrives gets a new `PlacementForm`, filled from the demand or,
 * on a reload of the same plan, from what was typed. `state` brings the form's validity into
 * signals, from which the minimum check, the submit condition and the button text follow. The host
 * starts `submit` and receives the controls.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormRecord } from '@angular/forms';
import { scan } from 'rxjs';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { EmptyState } from '@design-system/feedback/empty-state';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { Texts } from '@design-system/formatters/texts';
import { fromControl } from '@design-system/inputs/from-control';
import type { FundByFcp } from '@features/funds/public';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { InvestmentFacade } from '../../data/investment-facade';
import type { AmountControl, InvestmentOptionVm, InvestmentProductVm } from '../../models/investment-product';
import { FundCard } from './fund-card';
import { PlacementForm } from './placement-form';

/** The amounts of the selected plan. Nothing reaches the demand before `submit`. */
@Component({
  selector: 'app-fund-placement',
  imports: [EmptyState, FundCard],
  host: { class: 'grid gap-3' },
  template: `
    @if (form()?.product; as product) {
      <header class="tq5-component-card-panel-content bg-primary-A200">
        <h4 class="tq5-component-heading brand mb-0" aria-level="2">{{ product.title }}</h4>
        <p class="soft tq5-theme-p2">{{ summary() }}</p>
      </header>
      @for (line of lines(); track line.investmentOptionId) {
        <app-fund-card
          [investmentOption]="line"
          [fundFormControl]="line.formControl"
          [selectedProduct]="product"
          [noContribution]="noContribution()"
          (fundClick)="openFundDetail($event)"
          (navigateToDirectedSchemeEmitter)="navigateToDirectedSchemeEmitter.emit($event)"
        />
      }
    } @else {
      <app-empty-state
        class="py-8"
        variant="h2"
        title="component.investment.fund-placement.closed.title"
        text="component.investment.fund-placement.closed.text"
      />
    }
  `,
})
export class FundPlacement {
  readonly submitValues = output<ReadonlyMap<InvestmentOptionVm, AmountControl>>();
  readonly navigateToDirectedSchemeEmitter = output<InvestmentProductVm>();

  private readonly facade = inject(InvestmentFacade);
  private readonly texts = inject(Texts);
  private readonly countKey = inject(CountKeyPipe);
  private readonly sheet = inject(FundSheetOpener);
  /**
   * With `requireSync` the signal has a value from the start, and creation throws if the source
   * does not emit at once. It must stay above `form`, whose scan reads it as soon as a plan
   * arrives.
   */
  private readonly demand = toSignal(this.facade.createVoluntaryInvestmentDemand$, { requireSync: true });

  protected readonly noContribution = toSignal(this.facade.hasNoContributionLeft$, { requireSync: true });
  /**
   * The scan remembers the last form, so a plan emitted again under the same id keeps its typed
   * values. Another id starts from the demand. Null drops the form, so the same plan coming after
   * it starts from the demand too.
   */
  protected readonly form = toSignal(
    this.facade.selectedInvestmentProduct$.pipe(
      scan<InvestmentProductVm | null, PlacementForm | undefined>(
        (previous, product) =>
          product
            ? new PlacementForm(
                product,
                this.demand(),
                previous?.product.id === product.id ? previous : undefined,
              )
            : undefined,
        undefined,
      ),
    ),
  );
  /**
   * Hidden schemes are left out of the cards, the count and the fund ids, yet their controls stay
   * in the form, which is built from the full list of options.
   */
  protected readonly lines = computed(
    () =>
      this.form()?.product.investmentOptions.filter(({ isDirectedSchemeHide }) => !isDirectedSchemeHide) ??
      [],
  );
  /**
   * The filter drops a missing blocking period and the `false` of an empty list, so the dot stands
   * only between two texts.
   */
  protected readonly summary = computed(() => {
    const n = this.lines().length;
    const key = this.countKey.transform('component.investment.fund-placement.n-funds', n);
    const count = n > 0 && this.texts.get(key, { n });
    return [this.form()?.product.blockingPeriodLabel, count].filter(Boolean).join(' · ');
  });

  /**
   * The group's own errors come from its minimum validator alone: an invalid field clears `valid`
   * without setting `missesMinimum`. The empty record used when there is no plan is valid, so
   * `canSubmit` also has to ask for a form.
   */
  private readonly state = fromControl(
    computed(() => this.form()?.formGroup ?? new FormRecord<AmountControl>({})),
    ({ valid, errors }) => ({ valid, missesMinimum: !!errors, form: this.form() }),
  );

  readonly missesMinimum = computed(() => this.state().missesMinimum);
  /**
   * Amounts equal to the demand leave nothing to submit: 200 stored and 200 typed gives false,
   * while 250 typed gives true if the form is valid.
   */
  readonly canSubmit = computed(() => {
    const { valid, form } = this.state();
    return valid && !!form?.hasValuesChanges(this.demand());
  });
  /**
   * Goes through `state` because control values are not signals; reading `form()` alone would
   * leave the amount in the label stale while the user types.
   */
  readonly getSubmitLabel = computed(() => {
    const { form } = this.state();
    if (!form) return '';
    const { key, counts } = form.getSubmitText();
    return this.texts.get(key, { ...counts, amount: this.texts.euros(form.getCurrentAmount()) });
  });

  /**
   * Does nothing while `canSubmit` is false. The emitted map also holds lines without an amount,
   * which the receiver has to skip.
   */
  submit(): void {
    const form = this.form();
    if (form && this.canSubmit()) this.submitValues.emit(form.controlsByInvestmentOption);
  }

  protected openFundDetail(fund: FundByFcp): void {
    this.sheet.openLine(fund, {
      fundIds: this.lines().map(({ fundDetailByFcp }) => fundDetailByFcp.id),
      fundOrigin: FundSheetOrigin.INVESTMENT,
      punctualInvestment: this.facade.getStateSnapshot().investmentMethod?.type === 'ONE_TIME',
    });
  }
}
