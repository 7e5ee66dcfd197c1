/*
 * Gathers what the recap shows of the demand, its payment mode and its withdrawal dates, and holds
 * the consent box that must be ticked before paying. The page around it reads two public members:
 * `messages`, to disable its button, and `certificationHasBeenChecked`, before it goes on. Facade
 * streams become signals, while the consent label is fixed once from a snapshot.
 */
import { Component, inject, output, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CapitalizePipe } from '@design-system/formatters/capitalize-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { map, switchMap } from 'rxjs';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { IbanFormatterPipe } from '@design-system/formatters/iban-formatter-pipe';
import { DownloadLink } from '@design-system/links/download-link';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Icon } from '@design-system/text/icon';
import { ConsentBox } from '../consent/consent-box';
import { InvestmentFacade } from '../data/investment-facade';
import { InvestmentMessageFacade } from '../data/investment-message-facade';
import { StepTracer } from '../flow/step-tracer';
import type { DemandProduct } from '../models/investment-demand';
import { periodicityNameOf } from '../models/investment-values';
import { RecapInvestments } from './recap-investments';
import { WithdrawalDays } from './withdrawal-days';

/** Null when every plan is tax-free. The key named "tax-free" is the one for a payment without such a plan. */
function certificationLabelOf(products: readonly DemandProduct[]): string | null {
  // A plan without `taxFreeType` counts as not tax-free.
  const taxFree = products.filter(({ taxFreeType }) => taxFreeType?.status);
  if (!taxFree.length) return 'component.investment.recap.certification.tax-free';
  // With one tax-free plan out of two, 1 < 2 gives the standard text; with two out of two there is
  // no label. An empty list has already returned above.
  return taxFree.length < products.length ? 'component.investment.recap.certification.standard' : null;
}

@Component({
  selector: 'app-recap',
  imports: [
    CapitalizePipe,
    CmsMessages,
    ConsentBox,
    DownloadLink,
    IbanFormatterPipe,
    Icon,
    NavigationCard,
    RecapInvestments,
    TranslatePipe,
    WithdrawalDays,
  ],
  templateUrl: './recap.html',
})
export class Recap {
  readonly goToForcastCalendarEmitter = output();

  private readonly facade = inject(InvestmentFacade);
  private readonly messageFacade = inject(InvestmentMessageFacade);
  private readonly tracer = inject(StepTracer);

  /**
   * `switchMap` drops the messages of the former feature code as soon as a new one arrives, so
   * they can't overwrite the current ones.
   */
  readonly messages = toSignal(
    this.messageFacade.recapFeatureCode$.pipe(switchMap((code) => this.messageFacade.getMessages(code))),
  );
  protected readonly calendar = toSignal(this.facade.forcastCalendarRecap$);
  protected readonly periodicity = toSignal(
    this.facade.createVoluntaryInvestmentDemand$.pipe(
      map(({ periodicity }) => periodicityNameOf(periodicity)),
    ),
  );
  protected readonly withdrawalDays = toSignal(this.facade.withdrawalDaysLabels$, { requireSync: true });
  protected readonly paymentMode = toSignal(this.facade.paymentMode$);
  /**
   * Computed when the component is built; a later change of the products doesn't reach it.
   */
  protected readonly certificationLabel = certificationLabelOf(
    this.facade.getStateSnapshot().createVoluntaryInvestmentDemand.products,
  );
  /**
   * Undefined as long as no consent box is rendered.
   */
  private readonly certification = viewChild(ConsentBox);

  certificationHasBeenChecked(): boolean {
    // No box means nothing to accept, so the answer is true and the payment may go on.
    return this.certification()?.checkUserAccepted() ?? true;
  }

  protected manageExpandVersementTrace(): void {
    this.tracer.view('INVESTMENT_RECAP_PUNCTUAL_EXPAND_BLOC', 'INVESTMENT_RECAP_RECURING_EXPAND_BLOC');
  }
}
