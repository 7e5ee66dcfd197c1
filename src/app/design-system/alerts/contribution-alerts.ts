/*
 * Turns CMS messages into the shapes that the alert components draw. For a feature, a blocking
 * message excludes all others; without one, informative and warning messages are gathered into a
 * group each. For the sign-in, every message stays a notice of its own. Group titles are
 * translated while they are built, so they do not follow a later change of language.
 */
import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { CmsMessage } from '@core/models/cms';
import type { CmsContentType } from '@core/models/cms-values';
import type { AlertMessage, Alert } from './alert';
import type { AlertType } from './alert-type';

/** The keeper's messages about one feature: either the one that closes it, or what the employee should know. */
export interface ContributionAlerts {
  isBlocking: boolean;
  blockingMessage?: Alert;
  informativeMessages?: Alert;
  warningMessages?: Alert;
}

/** A notice above the sign-in. */
export interface AuthenticationAlert {
  title?: string;
  text: string;
  alertType?: AlertType;
  icon?: string;
}

/** The most urgent last; what is not a notice counts least. */
const URGENCY: readonly CmsContentType[] = ['INFORMATIVE', 'WARNING', 'BLOCKING'];
/**
 * Partial, because other content types have no look: their notices come out without `alertType`
 * and `icon`.
 */
const LOOKS: Partial<Record<CmsContentType, { alertType: AlertType; icon: string }>> = {
  BLOCKING: { alertType: 'ERROR', icon: 'report_problem' },
  WARNING: { alertType: 'WARNING', icon: 'warning' },
  INFORMATIVE: { alertType: 'INFO', icon: 'info' },
};

const alertMessages = (messages: readonly CmsMessage[]): AlertMessage[] =>
  messages.map(({ title, content }) => ({ title, text: content }));

@Injectable({ providedIn: 'root' })
export class ContributionAlertsViewModel {
  private readonly translate = inject(TranslateService);

  buildContributionAlerts(messages?: readonly CmsMessage[]): ContributionAlerts | null {
    if (!messages?.length) return null;
    const blocking = messages.find(({ type }) => type === 'BLOCKING');
    if (blocking) {
      // The title belongs to the block and is not repeated on its message. No `alertType` is set,
      // so `Alerts` adds no colour classes.
      return {
        isBlocking: true,
        blockingMessage: {
          title: blocking.title,
          icon: 'email',
          alertMessages: [{ text: blocking.content }],
        },
      };
    }
    return {
      isBlocking: false,
      informativeMessages: this.buildGroup(
        messages.filter(({ type }) => type === 'INFORMATIVE'),
        { alertType: 'INFO', icon: 'email' },
        'component.contribution.company-messages',
        'component.contribution.mail-box',
      ),
      warningMessages: this.buildGroup(
        messages.filter(({ type }) => type === 'WARNING'),
        { alertType: 'WARNING', icon: 'warning' },
        'component.common.informations',
      ),
    };
  }

  buildAuthenticationAlerts(messages: readonly CmsMessage[]): AuthenticationAlert[] {
    // Copies first, because `sort` works in place and would reorder the caller's list. The index
    // is 2 for BLOCKING, 0 for INFORMATIVE and -1 for a type that is not listed; subtracting a's
    // from b's puts the highest first.
    return [...messages]
      .sort((a, b) => URGENCY.indexOf(b.type) - URGENCY.indexOf(a.type))
      .map(({ type, title, content }) => ({ title, text: content, ...LOOKS[type] }));
  }

  /**
   * `title` is a translation key, resolved here and followed by the count, as in More (1).
   * `titleBottomSheet` stays a key without a count and defaults to the same one.
   */
  private buildGroup(
    messages: readonly CmsMessage[],
    look: Pick<Alert, 'alertType' | 'icon'>,
    title: string,
    titleBottomSheet = title,
  ): Alert | undefined {
    // An undefined group, unlike an empty one, makes `CmsMessages` leave out the row.
    if (!messages.length) return undefined;
    return {
      ...look,
      title: `${this.translate.instant(title)} (${messages.length})`,
      titleBottomSheet,
      alertMessages: alertMessages(messages),
    };
  }
}
