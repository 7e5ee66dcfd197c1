/*
 * Computes the model that the reply pages show and stores it as `bo` in `BoPathStore`. `prepare`
 * fetches the option, has leftover orders deleted where a product can be advised, then builds and
 * stores the model. Later changes skip those requests: a new tax rate leads to a rebuild from the
 * listed allocation, and a matching retirement project only adds a text to the choices. The
 * simulated contribution is read from the store, so it has to be there before a build.
 */
import { inject, Injectable } from '@angular/core';
import { defer, map, Observable, of, switchMap } from 'rxjs';
import { ProfitSharingService } from '@core/api/services/profit-sharing-service';
import { ProfitSharingReplyType } from '@core/models/profit-sharing-values';
import { PlannedPaymentType } from '@core/models/retirement-values';
import { ContributionStore } from '@features/content/public';
import type { RetirementProjectVM } from '@features/retirement/public';
import { ProfitSharingHelper } from '@widgets/savings/profit-sharing-helper';
import { boMessageGroups } from '../builders/bo-message-codes';
import { BoViewModel } from '../builders/bo-view-model';
import type { BoChoice, BoModel } from '../models/bo-model';
import type { TaxSimulationValues } from '../models/bo-values';
import type { ProfitSharingVM } from '../models/profit-sharing-vm';
import { BoOfferLoader } from './bo-offer-loader';
import { BoPathStore } from './bo-path-store';
import { BoReplySender } from './bo-reply-sender';
import { ProfitSharingStore } from './profit-sharing-store';

const PROJECT_COMPLIANT = 'component.retirement.planning.profit-sharing-investment-card.project-compliant';

const invests = ({ replyType }: BoChoice): boolean =>
  replyType !== ProfitSharingReplyType.RECEIVE_ALL && replyType !== ProfitSharingReplyType.RECEIVE_AND_DONATE;

/**
 * The given text replaces the one a choice had, so `undefined` clears it. Choices that do not
 * invest come back as the same objects.
 */
const withInformation = (choices: readonly BoChoice[], information?: string): BoChoice[] =>
  choices.map((choice) => (invests(choice) ? { ...choice, information } : choice));

/** Builds the `BoModel` of the path, and builds it again when what it shows changes. */
@Injectable({ providedIn: 'root' })
export class BoModelUpdater {
  private readonly store = inject(BoPathStore);
  private readonly allocations = inject(ProfitSharingStore);
  private readonly offer = inject(BoOfferLoader);
  private readonly sender = inject(BoReplySender);
  private readonly service = inject(ProfitSharingService);
  private readonly messages = inject(ContributionStore);
  private readonly boViewModel = inject(BoViewModel);

  prepare(allocation: ProfitSharingVM): Observable<BoModel> {
    const { profitSharingId } = allocation;
    return this.store.request(profitSharingId, (write) =>
      this.offer.getOption(profitSharingId, true).pipe(
        switchMap((option) =>
          // Orders left by an advice that was never posted would join the next one.
          (this.boViewModel.hasAdvisableProduct(option)
            ? this.sender.deleteProfitSharingOrders(profitSharingId)
            : of(null)
          ).pipe(
            map(() => {
              // Built only after the answers, with the rate and contribution held at this moment.
              // The unit comes from the option and is laid over the model.
              const bo = { ...this.build(allocation), allocationUnit: option.allocationUnit };
              // `write` drops an outdated model by itself, but the messages go to another store
              // and need their own check.
              if (this.store.accepts(profitSharingId)) this.initBoMessages(bo);
              write({ bo });
              return bo;
            }),
          ),
        ),
      ),
    );
  }

  /** For a past reply, whose allocation may no longer be listed. */
  watch(profitSharingId: string): void {
    const mandatory = ProfitSharingHelper.isMandatory(this.allocations.getProfitSharingById(profitSharingId));
    // Opening puts the state back to its initial values, so the small model must be stored after
    // it.
    this.store.open(profitSharingId);
    this.store.patchState({ bo: { profitSharingId, mandatory, choices: [] } });
  }

  /** The rate stays for every later allocation. */
  updateTmi({ familyStatus, numberOfTaxesShares, taxRevenue }: TaxSimulationValues): Observable<void> {
    return defer(() => {
      // Reserved without `request`, so the answer still counts once another allocation is open. Of
      // two simulations numbered 5 and 6, a late answer to 5 is dropped when 6 has already written
      // `tmi`.
      const write = this.store.reserveWrite();
      return this.service.getTaxRateSimulation(familyStatus, numberOfTaxesShares, taxRevenue).pipe(
        map((answer) => {
          // A rate of 0 is a number and is stored; an answer without a number leaves rate and
          // model untouched.
          if (typeof answer?.value !== 'number') return;
          write({ tmi: answer.value });
          this.rebuild();
        }),
      );
    });
  }

  appendRetirementInformation({ actionPlan }: RetirementProjectVM): void {
    const { bo } = this.store.state;
    const planned = bo?.mandatory
      ? PlannedPaymentType.MANDATORY_PROFIT_SHARING
      : PlannedPaymentType.COMPLEMENTARY_PROFIT_SHARING;
    if (!bo || !actionPlan?.effortToSave?.plannedPayments.some(({ type }) => type === planned)) return;
    this.store.patchState({ bo: { ...bo, choices: withInformation(bo.choices, PROJECT_COMPLIANT) } });
  }

  private initBoMessages({ mandatory, profitSharingOrganizationNumber }: BoModel): void {
    this.messages.loadMessagesAlerts(boMessageGroups(mandatory), profitSharingOrganizationNumber);
  }

  private build(allocation: ProfitSharingVM): BoModel {
    return this.boViewModel.buildBo(
      allocation,
      this.store.state.tmi,
      this.store.getEmployerEstimatedContributionAmount(),
    );
  }

  /** A failed reload empties the allocations: the model then stays as it is. */
  private rebuild(): void {
    const { bo } = this.store.state;
    const allocation = bo && this.allocations.getProfitSharingById(bo.profitSharingId);
    if (!allocation) return;
    const rebuilt = this.build(allocation);
    // Carries the text of the old model's first investing choice over to the new ones. Without
    // this, a new rate would lose what `appendRetirementInformation` added.
    const choices = withInformation(rebuilt.choices, bo.choices.find(invests)?.information);
    // `build` never receives the option, so the unit found by `prepare` is copied along.
    this.store.patchState({ bo: { ...rebuilt, choices, allocationUnit: bo.allocationUnit } });
  }
}
