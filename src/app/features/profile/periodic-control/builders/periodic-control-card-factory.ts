import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { AccountNumberFormatterPipe } from '@design-system/formatters/account-number-formatter-pipe';
import { IbanFormatterPipe } from '@design-system/formatters/iban-formatter-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { type AddressVM, BankDetailsType, type BankDetailsVM } from '@features/employee/public';
import { TranslateService } from '@ngx-translate/core';
import { compact } from 'es-toolkit';
import { describeChangeRequest } from '../../address/builders/change-request';
import { PeriodicControlCardKind } from '../../models/contact';
import type { PeriodicControlCard, PeriodicControlSection } from '../models/periodic-control-card';

const CONTACT = 'component.profile.connection-and-security-details';
const ADDRESS = 'component.profile.personal-detail.postal-detail';
const BANK = 'component.profile.bank-details';
const NOT_SPECIFIED = 'component.common.not-specified';

const valueCard = (title: string, value: string | null, warning?: string): PeriodicControlCard => ({
  title,
  warningMessage: warning ?? (value ? undefined : NOT_SPECIFIED),
  sections: [{ lines: compact([value]) }],
});

/** No section when its first line is empty. */
const bankSection = (name: string, ...lines: (string | undefined)[]): PeriodicControlSection[] =>
  lines[0] ? [{ title: `${BANK}.${name}`, lines: compact(lines) }] : [];

@Injectable({ providedIn: 'root' })
export class PeriodicControlCardFactory {
  private readonly user = inject(UserProvider);
  private readonly translate = inject(TranslateService);
  private readonly dates = inject(LocalDateFormatPipe);
  private readonly ibanFormatter = inject(IbanFormatterPipe);
  private readonly accountNumberFormatter = inject(AccountNumberFormatterPipe);

  buildCard(kind: PeriodicControlCardKind): PeriodicControlCard {
    switch (kind) {
      case PeriodicControlCardKind.PERSONAL_MOBILE_PHONE:
        return valueCard(
          `${CONTACT}.personal-mobile-number`,
          this.user.getPersonalPhone(),
          this.getPostedCodeWarning(),
        );
      case PeriodicControlCardKind.PERSONAL_EMAIL:
        return valueCard(`${CONTACT}.personal-email`, this.user.getPersonalEmail());
      case PeriodicControlCardKind.RESCUE_EMAIL:
        return valueCard(`${CONTACT}.rescue-email`, this.user.getRescueEmail());
    }
  }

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

  buildBankDetailsCard(details: BankDetailsVM): PeriodicControlCard {
    return {
      title: 'page.profile.home.bank-details',
      warningMessage: details.type === BankDetailsType.UNKNOWN ? NOT_SPECIFIED : undefined,
      sections: this.buildBankSections(details).flat(),
    };
  }

  private buildBankSections(details: BankDetailsVM): PeriodicControlSection[][] {
    const { type, ibanKey, bban, bic, bank } = details;
    const number = bankSection(
      'account-number',
      this.accountNumberFormatter.transform(details.accountNumber),
    );
    const country = bankSection('bank-country', bank.countryLabel);
    const currency = bankSection('currency', details.currency);
    switch (type) {
      case BankDetailsType.IBAN:
        return [
          bankSection('iban', `${ibanKey} ${this.ibanFormatter.transform(bban)}`),
          bankSection('bic', bic),
          country,
          currency,
        ];
      case BankDetailsType.ACCOUNT_NUMBER:
        return [
          number,
          bankSection('bank-name', bank.name),
          bankSection('bank-address', ...(bank.address ?? [])),
          currency,
        ];
      case BankDetailsType.ACCOUNT_NUMBER_WITH_BIC:
        return [number, bankSection('bic-swift', bic), country, currency];
      case BankDetailsType.UNKNOWN:
        return [];
    }
  }

  private getPostedCodeWarning(): string | undefined {
    if (!this.user.hasOtpMobilePosted()) return undefined;
    const date = this.dates.transform(this.user.getOtpMobilePostedDate());
    return String(this.translate.instant(`${CONTACT}.otp-mobile-posted`, { date }));
  }

  private getAddressWarning({ changeRequest, isValid, errorMessage }: AddressVM): string | undefined {
    if (changeRequest?.status === 'ONGOING') return describeChangeRequest(changeRequest, this.translate);
    return isValid ? undefined : errorMessage;
  }
}
