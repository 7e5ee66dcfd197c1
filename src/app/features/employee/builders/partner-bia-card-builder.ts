/*
 * Builds dashboard cards from partner contracts held by BRQ that are not tied to a past day.
 * Pending affiliations give one card per availability day, without an action; all forms still to
 * complete share one final card that links to the form. Both kinds use the same base card and
 * differ in title, state and footer. Missing contracts or none that fit give an empty list.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { StyleProvider } from '@core/context/style-provider';
import { DateHelper } from '@core/helpers/date-helper';
import type { PartnerContract } from '@core/models/employee-details';
import { Texts } from '@design-system/formatters/texts';
import { CardType, type DashboardCard } from '@widgets/dashboard-card/dashboard-card';
import { groupBy, uniq } from 'es-toolkit';
import { affiliationStatusOf, isHeldByBrq } from './partner-information-factory';

const TEXTS = 'page.profile.bia';

/** "YYYY-MM-DD"; empty when the contract has none. */
function getAvailabilityDate({ affiliationForm }: PartnerContract): string {
  const date = affiliationForm?.status?.availabilityDate;
  return date ? DateHelper.formatYYYYMMDD(date) : '';
}

/**
 * Dates in year-month-day form sort correctly as text: on 2026-06-15, "2026-06-14" is out and
 * "2026-06-15" is still in. A contract without a day counts as available.
 */
function isAvailable(contract: PartnerContract): boolean {
  const day = getAvailabilityDate(contract);
  return !day || day >= DateHelper.formatYYYYMMDD(new Date());
}

const getProductCodes = (contracts: readonly PartnerContract[]): string[] =>
  uniq(contracts.map(({ displayableProductCode }) => displayableProductCode));

const hasCompulsoryContributions = (contracts: readonly PartnerContract[]): boolean =>
  contracts.some(({ compulsoryContributions }) => compulsoryContributions);

/** The cards that invite the employee to fill in an insurer's affiliation form (BIA). */
@Injectable({ providedIn: 'root' })
export class PartnerBiaCardBuilder {
  private readonly texts = inject(Texts);
  private readonly styles = inject(StyleProvider);
  private readonly media = inject(MediaProvider);

  buildCards(contracts: readonly PartnerContract[] | null | undefined): DashboardCard[] {
    const candidates = (contracts ?? []).filter((contract) => isHeldByBrq(contract) && isAvailable(contract));
    const withStatus = (status: string) =>
      candidates.filter((contract) => affiliationStatusOf(contract) === status);

    // The empty text of an undated contract is falsy, so the filter drops it before grouping. Keys
    // such as "2026-08-01" are not integer-like, so the entries keep the order in which the days
    // first occur, not date order.
    const pending = Object.entries(
      groupBy(withStatus('PENDING_AFFILIATION').filter(getAvailabilityDate), getAvailabilityDate),
    );
    const cards = pending.map(([day, group]) => this.pendingCard(day, group));

    const notCompleted = withStatus('NOT_COMPLETED');
    if (!notCompleted.length) return cards;
    // The last pending group, by order of occurrence, also influences the wording of the final
    // card. Both defaults cover the case with no pending group.
    const [, lastPending = []] = pending.at(-1) ?? [];
    const isCompulsory = hasCompulsoryContributions([...lastPending, ...notCompleted]);
    return [...cards, this.notCompletedCard(notCompleted, isCompulsory)];
  }

  private pendingCard(day: string, contracts: readonly PartnerContract[]): DashboardCard {
    // The title is translated here already, since it needs the date filled in; the other card
    // passes its key on instead.
    const title = this.text('pending-title', { date: DateHelper.createDate(day).format('L') });
    return {
      ...this.createCard(title, contracts, hasCompulsoryContributions(contracts)),
      state: 'NOT_ANSWERABLE',
    };
  }

  private notCompletedCard(contracts: readonly PartnerContract[], isCompulsory: boolean): DashboardCard {
    const card = this.createCard(`${TEXTS}.title`, contracts, isCompulsory);
    const actionLabel = `${TEXTS}.action-label`;
    // The base footer is spread again because a nested object would otherwise be replaced whole,
    // losing its link target and flags.
    return {
      ...card,
      state: 'NOT_ANSWERED_NO_WARNING',
      footer: {
        ...card.footer,
        actionLabel,
        footerColor: this.styles.readMessagesColorGreen() ?? undefined,
        primaryIndicator: this.media.isDesktop() ? undefined : actionLabel,
        navigationUrl: AppEnvironment.config.links.bia,
      },
    };
  }

  private createCard(
    title: string,
    contracts: readonly PartnerContract[],
    isCompulsory: boolean,
  ): DashboardCard {
    // Several contracts for one product count once. Codes A, B and C give "A, B", the word for
    // "and", then "C"; a single code takes the singular wording. Callers never pass an empty list,
    // so there is always a last code.
    const codes = getProductCodes(contracts);
    const products =
      codes.length === 1
        ? [this.text('info-your-product'), codes[0]]
        : [
            this.text('info-your-products'),
            codes.slice(0, -1).join(', '),
            this.text('info-your-products-and'),
            codes.at(-1),
          ];
    const label = [this.text(isCompulsory ? 'info' : 'info-no-compulsory-contributions'), ...products].join(
      ' ',
    );
    return {
      id: 'biaCard',
      type: CardType.BIA,
      header: { title, titleXs: title },
      content: [{ label, primaryValueXs: label }],
      footer: {
        actionRaised: true,
        noFooterIcon: true,
        redirect: true,
        navigationUrlTarget: '_self',
        autoSubmitFormNavigation: false,
      },
    };
  }

  private text(name: string, params?: { date: string }): string {
    return this.texts.get(`${TEXTS}.${name}`, params);
  }
}
