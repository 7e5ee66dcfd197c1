/*
 * Chooses which profile warnings to show, orders them and builds a card for each. Warnings about
 * the address and about a posted code come through, and other reasons are dropped. The two kinds
 * have their own builders but share the rule that withholds the link when the feature is
 * unavailable.
 */
import { inject, Injectable } from '@angular/core';
import { sortBy } from 'es-toolkit';
import { DashboardTraceBuilder } from '@core/analytics/catalogue/dashboard-traces';
import { AppEnvironment } from '@core/config/app-environment';
import { ParisTime } from '@core/helpers/paris-time';
import type { ProfileWarning } from '@core/models/employee';
import { CardTexts } from '@widgets/dashboard-card/card-texts';
import type { ProfileCard, ProfileCardAction } from '../models/dashboard-cards';

const KEY = 'page.profile';

const isOfAddress = ({ reason }: ProfileWarning): boolean =>
  reason === 'INVALID_ADDRESS' || reason === 'INVALID_ADDRESS_ASSUMED';

/**
 * Only an explicit false removes the action; a warning without data or without the flag keeps its
 * link.
 */
const actionsOf = (
  { data }: ProfileWarning,
  action: Pick<ProfileCardAction, 'label' | 'trace'>,
): ProfileCardAction[] =>
  data?.featureAvailable === false
    ? []
    : [{ ...action, link: AppEnvironment.config.links.profile, redirect: true }];

@Injectable({ providedIn: 'root' })
export class ProfileWarningViewModel {
  private readonly texts = inject(CardTexts);

  /** An address known to be invalid hides the assumption that it is. */
  buildProfileWarnings(warnings: readonly ProfileWarning[]): ProfileCard[] {
    // Relies on each address reason occurring at most once, so that a count of 2 means both are
    // there. An assumed one alone gives 1 and is shown.
    const dropsAssumed = warnings.filter(isOfAddress).length === 2;
    const shown = warnings
      .filter((warning) => isOfAddress(warning) || warning.reason === 'OTP_MOBILE_POSTED')
      .filter(({ reason }) => !dropsAssumed || reason !== 'INVALID_ADDRESS_ASSUMED');
    // Lower priorities come first, and a warning without one goes last. The second builder may
    // take any warning that is not about the address for a posted code, because the filter above
    // lets no other reason through.
    return sortBy(shown, [({ priority }) => priority ?? Infinity]).map((warning) =>
      isOfAddress(warning) ? this.buildAddress(warning) : this.buildPostedCode(warning),
    );
  }

  /**
   * Title and action depend on the reason, while both reasons share the info text.
   */
  private buildAddress(warning: ProfileWarning): ProfileCard {
    const key = `${KEY}.${warning.reason === 'INVALID_ADDRESS' ? 'address' : 'address-invalid-assumed'}`;
    return {
      icon: 'tq5:house',
      title: `${key}.title`,
      info: `${KEY}.address.info`,
      important: true,
      actions: actionsOf(warning, { label: `${key}.action-label` }),
    };
  }

  private buildPostedCode(warning: ProfileWarning): ProfileCard {
    // A missing date becomes a dash inside the sentence, so the card is still shown.
    const date = warning.data?.date ? ParisTime.format(warning.data.date, 'L') : '-';
    return {
      icon: 'tq5:smartphone',
      title: `${KEY}.mobile.title`,
      info: this.texts.get(`${KEY}.mobile.info`, { date }),
      important: false,
      actions: actionsOf(warning, {
        label: `${KEY}.mobile.action-label`,
        trace: DashboardTraceBuilder.createDashboardWebTrace('DASHBOARD_HAVE_SECURITY_NUMBER_CLICK'),
      }),
    };
  }
}
