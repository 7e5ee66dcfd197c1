/*
 * Lays a reply out for a last look or for reading back, and tells the parent whether the needed
 * consents are given. The inputs feed buildRecap, and the placement total, the charities and the
 * validity all draw on that one recap. Two checkboxes live in form controls that are turned into
 * signals, so ticking one recomputes isValid and, when the result changes, emits it. The
 * acceptance of the shareholding terms is also copied to BoFacade, while the donation box stays
 * local and depends on options that ngOnInit loads.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  input,
  type OnInit,
  output,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { isNil } from 'es-toolkit';
import { map, takeWhile } from 'rxjs';
import { ContextUnit } from '@core/models/context-unit';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import type { PaymentSender } from '@core/models/redemption-values';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { BoFacade } from '../../data/bo-facade';
import { ProfitSharingTransactionFacade } from '../../data/profit-sharing-transaction-facade';
import type { BoComputedContribution } from '../../models/bo-contribution';
import type { BoPlace } from '../../models/bo-place';
import type { BoAmount, BoPlaceReply } from '../../models/bo-reply';
import { buildRecap, isPaidThroughIntermediary } from '../builders/bo-recap';
import { BoRecapTracer } from '../data/bo-recap-tracer';
import { BoShareholdingTerms } from './bo-shareholding-terms';
import { BoSynthesisComputedContribution } from './bo-synthesis-computed-contribution';
import { BoSynthesisItem } from './bo-synthesis-item';
import { BoSynthesisPayout } from './bo-synthesis-payout';
import { BoSynthesisPlacement } from './bo-synthesis-placement';

const { INVEST_ALL, MIXED, RECEIVE_ALL } = ProfitSharingReplyType;

/** A reply laid out as what is given, invested and paid out, with the boxes to tick before it is sent. */
@Component({
  selector: 'app-bo-synthesis',
  imports: [
    AlertComponent,
    BoShareholdingTerms,
    BoSynthesisComputedContribution,
    BoSynthesisItem,
    BoSynthesisPayout,
    BoSynthesisPlacement,
    Checkbox,
    ContextUnitPipe,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  templateUrl: './bo-synthesis.html',
  styles: `
    h2 {
      margin: 0.5rem 0.25rem 0;
      font-size: var(--app-h3);
      line-height: var(--app-h3-line);
    }
  `,
})
export class BoSynthesis implements OnInit {
  readonly boAmount = input<BoAmount | null>();
  readonly boPlace = input<BoPlace | null>();
  readonly boPlaceReply = input<BoPlaceReply | null>();
  readonly replyType = input<ProfitSharingReplyType | null>();
  /** The reply exists already. */
  readonly modifyMode = input(false);
  /** Shows the boxes. */
  readonly showButtons = input(true);
  readonly selectedUnit = input<ContextUnit | null>();
  readonly paymentSender = input<PaymentSender | null>();
  readonly computedContribution = input<BoComputedContribution | null>();
  readonly showPaymentMethod = input(true);
  /** Whether every consent that the reply needs is given. */
  readonly formValidationChange = output<boolean>();

  private readonly destroyRef = inject(DestroyRef);
  private readonly facade = inject(BoFacade);
  private readonly options = inject(ProfitSharingTransactionFacade);
  protected readonly tracer = inject(BoRecapTracer);

  protected readonly shareholdingAccept = new FormControl(false);
  protected readonly donationMicrodon = new FormControl(false);
  /**
   * Without an initial value the signal is undefined until the box first changes; the double
   * negation in the computed values below reads that as not ticked.
   */
  private readonly acceptsTerms = toSignal(this.shareholdingAccept.valueChanges);
  private readonly acceptsIntermediary = toSignal(this.donationMicrodon.valueChanges);
  /** Unknown until the options have answered or failed. */
  protected readonly showDonationOptIn = signal<boolean | undefined>(undefined);

  protected readonly recap = computed(() => buildRecap(this.boPlace(), this.boPlaceReply()));
  /**
   * Falls back to euros, so isInEuros is true when the parent passes no unit.
   */
  protected readonly unit = computed(() => this.selectedUnit() ?? ContextUnit.EUR);
  protected readonly isInEuros = computed(() => this.unit() === ContextUnit.EUR);
  /**
   * A total of 0 hides the placement total even when the reply invests, and RECEIVE_ALL hides it
   * whatever the amount.
   */
  protected readonly showTotalPlacement = computed(
    () =>
      (this.replyType() === INVEST_ALL || this.replyType() === MIXED) &&
      this.recap().totalPlacementAmount > 0,
  );
  protected readonly showRegulation = computed(
    () => this.replyType() === RECEIVE_ALL || this.replyType() === MIXED,
  );
  /**
   * Becomes null when both amounts are missing. Zero is not nil, so a simulation with an
   * employerAmount of 0 is kept.
   */
  protected readonly contribution = computed(() => {
    const simulated = this.computedContribution();
    return isNil(simulated?.employerAmount ?? simulated?.shareHoldingAmount) ? null : simulated;
  });

  private readonly termsRead = computed(() => this.recap().hasShareHolding && !!this.acceptsTerms());
  /**
   * A consent counts where the recap calls for it: with neither shareholding nor charity the reply
   * is valid at once, with both it needs both. While showDonationOptIn is undefined the test
   * against false fails, so a reply with a charity stays invalid until the options rule the
   * consent out or the box is ticked.
   */
  private readonly isValid = computed(() => {
    const { hasShareHolding, charities } = this.recap();
    const mayGive = this.showDonationOptIn() === false || !!this.acceptsIntermediary();
    return (!hasShareHolding || this.termsRead()) && (!charities.length || mayGive);
  });

  constructor() {
    effect(() => {
      const termsRead = this.termsRead();
      // Untracked because storeTermsRead reads the boPlaceReply input: the effect has to run again
      // for a changed tick, not for a changed reply.
      untracked(() => this.storeTermsRead(termsRead));
    });
    // Also runs once at the start, which gives the parent its first value before anything is
    // ticked.
    effect(() => this.formValidationChange.emit(this.isValid()));
  }

  /**
   * The recap is read here because the inputs are not bound yet in the constructor. The first
   * charity decides for the whole reply, and without one no options are loaded. The inclusive
   * takeWhile lets the first true through and then completes: after false, true, false the signal
   * stays true.
   */
  ngOnInit(): void {
    const [first] = this.recap().charities;
    if (!first) return;
    this.options.loadProfitSharingOptions();
    this.options.profitSharingOptions$
      .pipe(
        map((options) =>
          isPaidThroughIntermediary(options, this.boPlace()?.profitSharingId, first.charity?.id),
        ),
        // A failed reload empties the options, which must not take the box away.
        takeWhile((needsConsent) => !needsConsent, true),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((needsConsent) => this.showDonationOptIn.set(needsConsent));
  }

  /** The box of a reply that was already sent says nothing about the one in progress. */
  private storeTermsRead(termsRead: boolean): void {
    // The products are compared by reference, so a copy with equal content does not count as the
    // reply in progress.
    const isInProgress = this.boPlaceReply()?.products === this.facade.getBoPlaceReply()?.products;
    if (isInProgress) this.facade.setShareHoldingAccept(termsRead);
  }
}
