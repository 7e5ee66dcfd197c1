/*
 * Decides whether a payment deadline has passed and which warning it deserves. Both answers count
 * in Paris days through ParisTime, not in the browser's time zone. The result holds translation
 * keys, which the caller translates.
 */
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import type { ContributionDeadline } from '../models/overview';

const KEY = 'component.employer-contribution.container.deadline';
const WARNING_DAYS = 15;

/** Translation keys, and the parameters of `info`. */
export interface DeadlineWarning {
  title: string;
  info: string;
  params: Record<string, string | number>;
}

/**
 * No deadline counts as not over.
 */
export const isOver = (deadline?: ContributionDeadline): boolean =>
  !!deadline && ParisTime.isPast(deadline.date);

export function buildDeadlineWarning(
  deadline: ContributionDeadline | undefined,
  hasRemainingVoluntaryContribution: boolean,
): DeadlineWarning | undefined {
  if (!deadline) return undefined;
  const remainingDays = ParisTime.daysUntil(deadline.date);
  // Tested before the remaining contribution, so a past deadline warns even when nothing is left.
  if (remainingDays < 0) {
    const year = DateHelper.createDate().year();
    return { title: `${KEY}.over-title`, info: `${KEY}.over-info`, params: { year } };
  }
  // From 15 days on it is too early to warn: 14 warns, 15 does not.
  if (remainingDays >= WARNING_DAYS || !hasRemainingVoluntaryContribution) return undefined;
  return {
    title: `${KEY}.incoming-title`,
    info: remainingDays ? `${KEY}.incoming-info` : `${KEY}.incoming-info-last-day`,
    params: { days: remainingDays, media: deadline.investmentMethodCaption },
  };
}
