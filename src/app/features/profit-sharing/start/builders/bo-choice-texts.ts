/*
 * Builds two HTML messages for the choice page from translated texts: one explains how the net
 * amount is composed, the other announces a share offer. Each method returns undefined when its
 * message does not apply, so the caller can leave the block out. The service keeps no state
 * between calls; the result depends on the arguments and the current texts.
 */
import { inject, Injectable } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { ProfitSharingAllocationChoice } from '@core/models/profit-sharing-values';
import { Texts } from '@design-system/formatters/texts';
import { hasLegalLabel } from '../../builders/legal-part';
import type { BoModel } from '../../models/bo-model';
import type { ShareholdingOperation } from '../../models/shareholding';

const CHOICE = 'component.transaction.bo.choice';

/**
 * The number ends up in the translation key: 1 for both parts, 2 for the legal part alone, 3 for
 * the derogatory part alone. A legal amount of 300 with no derogation gives 2. Missing amounts
 * count as 0, and no part at all gives undefined.
 */
function legalPartCase({ legalNetAmount = 0, derogationAllocatedAmount = 0 }: BoModel): number | undefined {
  if (legalNetAmount > 0) return derogationAllocatedAmount > 0 ? 1 : 2;
  return derogationAllocatedAmount > 0 ? 3 : undefined;
}

/** The HTML texts above the cards of the choice page. */
@Injectable({ providedIn: 'root' })
export class BoChoiceTexts {
  private readonly texts = inject(Texts);

  /** What the net amount is made of. */
  buildLegalPartMessage(bo: BoModel): string | undefined {
    const { texts } = this;
    const { mandatory, periodStart, processing, profitSharingType } = bo;
    const partCase = legalPartCase(bo);
    // The cases start at 1, so this test rejects undefined without dropping a valid case. The
    // period start is required because the text names its year.
    if (!periodStart || !partCase) return undefined;
    // Part names appear for mandatory allocations; for others the placeholder is filled with an
    // empty text.
    const part = (name: string): string =>
      mandatory ? texts.get(`${CHOICE}.legal-part-option.${name}`) : '';
    return texts.get(`${CHOICE}.legal-part-case-${partCase}`, {
      exercice: DateHelper.createDate(periodStart).year(),
      operationName: texts.get(`${CHOICE}.operation-name.${processing ?? profitSharingType}`),
      partLabel: part(hasLegalLabel(processing, profitSharingType) ? 'legal-part' : 'simple-part'),
      derogatoryPartLabel: part('derogatory-part'),
      netAllocatedAmount: texts.euros(bo.netAmount),
      legalAllocatedAmount: texts.euros(bo.legalNetAmount),
      derogationAllocatedAmount: texts.euros(bo.derogationAllocatedAmount),
    });
  }

  /** `remainingAmount` is what the employer may still add to a purchase of shares. */
  buildShareholdingNotice(
    { splittingMethod }: BoModel,
    { name, hasSocialShares }: Pick<ShareholdingOperation, 'name' | 'hasSocialShares'>,
    remainingAmount = 0,
  ): string | undefined {
    // With payment as the sole choice nothing can be invested, so the offer does not concern this
    // allocation.
    if (splittingMethod === ProfitSharingAllocationChoice.PAYMENT_ONLY) return undefined;
    const { texts } = this;
    const kind = hasSocialShares ? 'social-share' : 'share';
    const maySplit = splittingMethod === ProfitSharingAllocationChoice.PAYMENT_AND_INVESTMENT;
    const notice = texts.get(`${CHOICE}.shareholding.notice.${kind}`, {
      otherSplitting: maySplit ? texts.get(`${CHOICE}.shareholding.splitting-both`) : '',
    });
    // With nothing left to add, the sentence on the contribution is dropped and the notice stands
    // alone.
    if (remainingAmount <= 0) return notice;
    // The operation's name is data placed inside HTML, so it is escaped before it is inserted;
    // otherwise a character such as < would be read as markup.
    const values = escapeHtml({ operation: name, amount: texts.euros(remainingAmount) });
    return notice + texts.get(`${CHOICE}.shareholding.contribution.${kind}`, values);
  }
}
