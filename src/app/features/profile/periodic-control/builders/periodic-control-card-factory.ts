/*
 * Turns user data, an address or bank details into `PeriodicControlCard` objects, which a template
 * can show without knowing the source. Contact values are read from `UserProvider` at the time of
 * the call, whereas the address and the bank details come in as arguments. The warning is settled
 * here as well: it tells of a missing value, a posted code, a change under way or an invalid
 * address. The factory keeps no card, so a later change of the data needs a new call.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { Texts } from '@design-system/formatters/texts';
import { type AddressVM, BankDetailsType, type BankDetailsVM } from '@features/employee/public';
import { compact } from 'es-toolkit';
import { describeChangeRequest } from '../../address/builders/change-request';
import { buildBankDetailRows } from '../../bank/builders/bank-detail-rows';
import { describePostedCode } from '../../builders/posted-code';
import { PeriodicControlCardKind } from '../../models/contact';
import type { PeriodicControlCard } from '../models/periodic-control-card';

const CONTACT = 'component.profile.connection-and-security-details';
const ADDRESS = 'component.profile.personal-detail.postal-detail';
const NOT_SPECIFIED = 'component.common.not-specified';

/**
 * A given warning wins even when there is a value, and the value stays on the card beside it.
 * Without one, null or an empty value gives the "not specified" warning and a section with no
 * lines.
 */
const valueCard = (title: string, value: string | null, warning?: string): PeriodicControlCard => ({
  title,
  warningMessage: warning ?? (value ? undefined : NOT_SPECIFIED),
  sections: [{ lines: compact([value]) }],
});

@Injectable({ providedIn: 'root' })
export class PeriodicControlCardFactory {
  private readonly user = inject(UserProvider);
  private readonly texts = inject(Texts);

  /**
   * There is no default branch: under strict null checks, a kind added without a case of its own
   * fails to compile because the method could then return undefined.
   */
  buildCard(kind: PeriodicControlCardKind): PeriodicControlCard {
    switch (kind) {
      case PeriodicControlCardKind.PERSONAL_MOBILE_PHONE:
        return valueCard(
          `${CONTACT}.personal-mobile-number`,
          this.user.getPersonalPhone(),
          describePostedCode(this.user, this.texts),
        );
      case PeriodicControlCardKind.PERSONAL_EMAIL:
        return valueCard(`${CONTACT}.personal-email`, this.user.getPersonalEmail());
      case PeriodicControlCardKind.RESCUE_EMAIL:
        return valueCard(`${CONTACT}.rescue-email`, this.user.getRescueEmail());
    }
  }

  /**
   * A missing postcode, city or country leaves its section in place with the title and no lines,
   * since `compact` drops empty values.
   */
  buildAddressCard(address: AddressVM): PeriodicControlCard {
    const { lines, zipCode, city, country } = address;
    return {
      title: `${ADDRESS}.postal-address`,
      warningMessage: this.getAddressWarning(address),
      sections: [
        { lines },
        { title: `${ADDRESS}.postal-code`, lines: compact([zipCode]) },
        { title: `${ADDRESS}.city`, lines: compact([city]) },
        { title: `${ADDRESS}.country`, lines: compact([country?.label]) },
      ],
    };
  }

  /**
   * A row's value may hold line breaks, and each part becomes a line: "1 Quay\nDakar" gives two
   * lines under one title.
   */
  buildBankDetailsCard(details: BankDetailsVM): PeriodicControlCard {
    return {
      title: 'page.profile.home.bank-details',
      warningMessage: details.type === BankDetailsType.UNKNOWN ? NOT_SPECIFIED : undefined,
      sections: buildBankDetailRows(details).map(({ label, value }) => ({
        title: label,
        lines: value.split('\n'),
      })),
    };
  }

  /**
   * An ongoing request is looked at first, so its description replaces the error of an address
   * that is also invalid. Requests in other states leave the decision to `isValid`.
   */
  private getAddressWarning({ changeRequest, isValid, errorMessage }: AddressVM): string | undefined {
    if (changeRequest?.status === 'ONGOING') return describeChangeRequest(changeRequest, this.texts);
    return isValid ? undefined : errorMessage;
  }
}
