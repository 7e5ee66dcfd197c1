/*
 * Records how much of the savings the employee wants to redeem and announces the page that
 * follows. An answer about the deductible payments is held in local signals, which change the
 * amount on the total card and the route taken by the other choices. The store is written only
 * when a card is chosen, and before the output is emitted, so the next page finds the choice in
 * place.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { TranslatePipe } from '@ngx-translate/core';
import { uniq } from 'es-toolkit';
import { WebLogFeatureCode } from '@core/analytics/log-feature-codes';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ExternalLinks } from '@design-system/directives/external-links';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { RadioButton } from '@design-system/inputs/radio-button';
import { ChoiceCard } from '../../components/choice-card';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionMode } from '../../models/redemption-values';
import { injectNavigationLog } from '../data/navigation-log';

/** Everything or a part? Before that, where they are taxed as income: with the deductible payments or without? */
@Component({
  selector: 'app-redemption-choice-component',
  imports: [
    AlertComponent,
    ChoiceCard,
    ContextUnitPipe,
    EscapeHtmlPipe,
    ExternalLinks,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    TooltipText,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './redemption-choice-component.html',
})
export class RedemptionChoiceComponent {
  readonly goToRedemptionMode = output();
  readonly goToRecap = output();
  readonly goToPlace = output();

  protected readonly facade = inject(RedemptionFacade);
  private readonly log = injectNavigationLog();

  // Read once: a total with the exclusion reduces the tree, and the question must stay on this page.
  private readonly savings = this.facade.getStateSnapshot().redeemableSavingData;
  /**
   * Both conditions are needed: without voluntary investments or without income tax there is
   * nothing to exclude, and the question is not asked.
   */
  protected readonly asksForExclusion = !!this.savings?.hasVoluntaryInvestments && this.savings.hasIncomeTax;
  /**
   * Several savings can share a product code, so repeats are removed: PEE, PEE, PERCO reads "PEE,
   * PERCO". Without such savings the string is empty.
   */
  protected readonly excludeVoluntaryPaymentsTooltipProducts = uniq(
    this.facade.getRedeemableSavingOnlyC1()?.redeemableSavings.map(({ productCode }) => productCode) ?? [],
  ).join(', ');
  protected readonly isAvailableRoute = this.facade.isRedemptionTypeAvailable();

  protected readonly earlyReleaseItem = toSignal(this.facade.selectedEarlyRelease$);
  protected readonly inputModesAvailable = toSignal(this.facade.inputModesAvailable$, { initialValue: [] });
  protected readonly amounts = toSignal(this.facade.redeemableSavingsAmounts$);

  /**
   * Holds the strings 'true' and 'false', and null until an answer is given; the required
   * validator accepts both strings and refuses null.
   */
  protected readonly contributionFormGroup = new FormControl<'true' | 'false' | null>(
    null,
    Validators.required,
  );
  protected readonly excludeVoluntaryPayments = signal(false);
  /**
   * Needed beside the answer itself, because excludeVoluntaryPayments is false both before any
   * answer and after a "no".
   */
  protected readonly excludeVoluntaryPaymentsChoiceMade = signal(false);

  /** Of the total card. */
  protected readonly totalCardAmount = computed(() => {
    const amounts = this.amounts();
    // The exclusion comes first, since it overrides the course. After that, a chosen early release
    // opens the whole amount, and without one only the available part counts.
    if (this.excludeVoluntaryPayments()) return amounts?.withoutDeductibleVoluntaryPaymentsAmount;
    return this.earlyReleaseItem() ? amounts?.amount : amounts?.availableAmount;
  });

  constructor() {
    this.contributionFormGroup.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((answer) => this.registerUserChoice(answer === 'true'));
  }

  /**
   * With the exclusion, the facade makes the whole selection in one call. Otherwise the flag and
   * the amount shown on the card are stored before the mode is set to TOTAL.
   */
  protected setChoiceAsTotalAndGoToRecap(): void {
    if (this.excludeVoluntaryPayments()) this.facade.selectAllWithoutVoluntaryPayments();
    else {
      this.includeVoluntaryPayments(this.totalCardAmount());
      this.facade.updateRedemptionChoice('TOTAL');
    }
    this.goToRecap.emit();
  }

  /**
   * Takes the locked-in amount alone, under a mode of its own, and clears the exclusion whatever
   * was answered.
   */
  protected setChoiceAsTotalBlockedAndGoToRecap(): void {
    this.includeVoluntaryPayments(this.amounts()?.lockedInAmount);
    this.facade.updateRedemptionChoice('TOTAL_LOCKED');
    this.goToRecap.emit();
  }

  /**
   * Without the exclusion the employee still has to pick a mode, so only the amount is stored
   * here. With it the mode is already settled and that page is skipped.
   */
  protected setChoiceAsPartialAndGoToMode(): void {
    if (this.excludeVoluntaryPayments()) this.setChoiceAsDetailedAndGoToPlace();
    else {
      this.includeVoluntaryPayments(this.amounts()?.amount);
      this.goToRedemptionMode.emit();
    }
  }

  /** One amount would be drawn from all origins: only a detailed demand can leave one out. */
  private setChoiceAsDetailedAndGoToPlace(): void {
    this.facade.updateExcludeDeductibleVoluntaryPayments(true);
    this.facade.updateRedemptionChoice('QUALIFIED');
    this.facade.updateRedemptionMode(RedemptionMode.DETAILED);
    this.goToPlace.emit();
  }

  private registerUserChoice(isExcluded: boolean): void {
    this.excludeVoluntaryPayments.set(isExcluded);
    this.excludeVoluntaryPaymentsChoiceMade.set(true);
  }

  /**
   * Shared by the choices that keep the deductible payments. It resets the flag explicitly, as an
   * earlier pass may have left it true, and stores 0 when the amounts are not there yet.
   */
  private includeVoluntaryPayments(amount = 0): void {
    this.log(WebLogFeatureCode.REDEMPTION_BLOCKED_CHOICE_C1);
    this.facade.updateExcludeDeductibleVoluntaryPayments(false);
    this.facade.updateSimplePlaceAmount(amount);
  }
}
