import { inject, Injectable } from '@angular/core';
import { map, Observable } from 'rxjs';
import { start, type Started } from '@core/api/started';
import type { ProfitSharing, ProfitSharingOption } from '@core/models/profit-sharing';
import type { RetirementProjectVM } from '@features/retirement/public';
import { BoPlaceEditViewmodel } from '../builders/bo-place-edit-viewmodel';
import { CardBoViewModel } from '../builders/card-bo-view-model';
import type { BoGlobalContribution } from '../models/bo-contribution';
import type { BoModel } from '../models/bo-model';
import type { BoPathState } from '../models/bo-path-state';
import type { BoPlace } from '../models/bo-place';
import type { TaxSimulationValues } from '../models/bo-values';
import type { ProfitSharingReplyVM, ProfitSharingVM } from '../models/profit-sharing-vm';
import { BoModelUpdater } from './bo-model-updater';
import { BoNoResponseLoader } from './bo-no-response-loader';
import { BoOfferLoader } from './bo-offer-loader';
import { BoPathEditor } from './bo-path-editor';
import { BoPayoutLoader } from './bo-payout-loader';
import { BoReplySender } from './bo-reply-sender';
import { BoSimulations } from './bo-simulations';
import { ProfitSharingReplyStore } from './profit-sharing-reply-store';
import { ProfitSharingStore } from './profit-sharing-store';

/**
 * The one entry point of the reply pages. Its streams are in `BoPathReader`, the entries in `BoPathEditor`, and the
 * calls here. A plain `Observable` sends at each subscription and passes failures on.
 */
@Injectable({ providedIn: 'root' })
export class BoFacade extends BoPathEditor {
  private readonly allocations = inject(ProfitSharingStore);
  private readonly replies = inject(ProfitSharingReplyStore);
  private readonly model = inject(BoModelUpdater);
  private readonly offer = inject(BoOfferLoader);
  private readonly simulations = inject(BoSimulations);
  private readonly payouts = inject(BoPayoutLoader);
  private readonly sender = inject(BoReplySender);
  private readonly edits = inject(BoPlaceEditViewmodel);
  private readonly noResponse = inject(BoNoResponseLoader);
  private readonly cards = inject(CardBoViewModel);

  readonly getBoCards$ = this.allocations
    .select('profitSharings')
    .pipe(map((allocations) => this.cards.buildCardBoWithoutAction(allocations)));

  loadInitialData(): Started<readonly ProfitSharing[]> {
    return start(this.allocations.getProfitSharings());
  }

  loadReplies(): Observable<readonly ProfitSharingReplyVM[]> {
    return this.replies.loadInitialData();
  }

  findProfitSharing(profitSharingId: string): Observable<ProfitSharingVM> {
    return this.allocations.findProfitSharing(profitSharingId);
  }

  getProfitSharingReplyById(profitSharingId: string): ProfitSharingReplyVM | undefined {
    return this.replies.getProfitSharingReplyById(profitSharingId);
  }

  /** The first step of `BoNavigationHelper`: nothing of the last allocation stays but the tax rate. */
  openAllocation(profitSharingId: string): void {
    this.store.open(profitSharingId);
  }

  /** The last step of `BoNavigationHelper`. The model shows the global simulation, which must be stored first. */
  setBOInBoPathStoreAndInitMessages(allocation: ProfitSharingVM): Observable<BoModel> {
    return this.model.prepare(allocation);
  }

  /** Opens an allocation only to show its past reply. */
  createBoWithProfitSharingId(profitSharingId: string): void {
    this.model.watch(profitSharingId);
  }

  /** With `reset` false the result is only emitted, and the stored simulation stays. */
  updateGlobalContributionSimulation(
    profitSharingId: string,
    amount: number | null | undefined,
    reset = true,
  ): Observable<BoGlobalContribution | null> {
    return this.simulations.updateGlobalContributionSimulation(profitSharingId, amount, reset);
  }

  updateComputedEmployerContribution(): void {
    start(this.simulations.updateComputedContributionSimulation());
  }

  updateTMI(taxForm: TaxSimulationValues): Observable<void> {
    return this.model.updateTmi(taxForm);
  }

  appendRetirementInformation(project: RetirementProjectVM): void {
    this.model.appendRetirementInformation(project);
  }

  getOption(profitSharingId: string, force = false): Observable<ProfitSharingOption> {
    return this.offer.getOption(profitSharingId, force);
  }

  loadBoOption(): Started<ProfitSharingOption | null> {
    return start(
      this.store.requestForBo(({ profitSharingId }) => this.offer.getOption(profitSharingId, true)),
    );
  }

  loadBoOptionAndSetBoPlace(): Started<BoPlace | null> {
    return start(this.offer.getOptionAndBuildBoPlace());
  }

  initBoPlace(): Started<BoPlace | null> {
    return start(this.offer.initBoPlace());
  }

  loadBoNoResponseData(): Started<BoPathState['noResponseData']> {
    return start(this.noResponse.loadNoResponseData());
  }

  loadPaymentMethods(): Started<BoPathState['paymentMethods']> {
    return start(this.payouts.loadPaymentMethods());
  }

  loadPaymentMethodsLowerShare(): Started<BoPathState['paymentMethodsLowerShare']> {
    return start(this.payouts.loadPaymentMethodsForLowerShare());
  }

  /** Rebuilds the stored reply of this allocation for display; without one, nothing changes. */
  loadBoPlaceReplyEdit(): void {
    const bo = this.getBo();
    const reply = bo && this.getProfitSharingReplyById(bo.profitSharingId);
    if (!reply) return;
    const boPlaceEdit = this.edits.buildPlaceEdit(reply);
    this.store.patchState({ boPlaceEdit, boAmount: boPlaceEdit.boAmount, replyType: boPlaceEdit.replyType });
  }

  postProfitSharingReply(): Observable<void> {
    return this.sender.postProfitSharingReply();
  }

  /** Deletes the allocation's advice orders at the API. */
  resetOrders(): Observable<unknown> {
    return this.sender.deleteProfitSharingOrders();
  }
}
