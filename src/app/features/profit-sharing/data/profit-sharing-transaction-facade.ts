import { inject, Injectable } from '@angular/core';
import { filter, type Observable } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import type { CharityTerms, ProfitSharing } from '@core/models/profit-sharing';
import { TransactionStore } from './transaction-store';

type Options = readonly { charities?: readonly CharityTerms[] }[];

/** What the donation pages say about taxes. */
@Injectable({ providedIn: 'root' })
export class ProfitSharingTransactionFacade {
  private readonly store = inject(TransactionStore);
  private readonly user = inject(UserProvider);

  /** Silent until the options have answered; an empty list when they failed. */
  readonly profitSharingOptions$ = this.store.select('profitSharingOptions').pipe(filter(Boolean));
  readonly boDonationExampleTab$ = this.store.select('boDonationExampleTab').pipe(filter(Boolean));

  /** An empty list when the load fails. */
  getProfitSharings(): Observable<readonly ProfitSharing[]> {
    return this.store.getProfitSharings(this.user.requireEmployeeId());
  }

  loadProfitSharings(): void {
    this.getProfitSharings().subscribe();
  }

  loadProfitSharingOptions(): void {
    this.store.getProfitSharingOptions(this.user.requireEmployeeId()).subscribe();
  }

  /** In percent. A running value of 0 gives way to the next rate. */
  getMinAndMaxTaxBenefitRate(
    options: Options,
  ): Record<'minTaxBenefitRate' | 'maxTaxBenefitRate', number | null> {
    const rates = options
      .flatMap(({ charities }) => charities ?? [])
      .flatMap((one) => one.taxBenefitRate ?? []);
    const running = (pick: (a: number, b: number) => number) =>
      rates.reduce<number | null>((held, rate) => (held ? pick(held, rate) : rate), null);
    return { minTaxBenefitRate: running(Math.min), maxTaxBenefitRate: running(Math.max) };
  }

  getIntermediaryPayment(options: Options): boolean {
    return options.every(({ charities }) => charities?.every((charity) => charity.intermediaryPayment));
  }
}
