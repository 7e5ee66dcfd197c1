/*
 * Shapes API records into the models of the settings. The functions at the top need nothing but
 * their arguments; SettingViewModel is a service because the labels of the answer lists depend on
 * the app's texts. Where SettingStore sorts a list, it filters with withName first, so that the
 * collator gets a label from both sides.
 */
import { inject, Injectable } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import type { ItemsList } from '@core/models/common';
import type { KycValues } from '@core/models/employee-details';
import type { EmployeeDataKind } from '@core/models/profile-values';
import type { ArchiveTax, CountryRecord, FrenchPlace } from '@core/models/reference-data';
import { Texts } from '@design-system/formatters/texts';
import type {
  ArchiveTaxesVm,
  BirthCityVM,
  BirthDepartmentVM,
  CountryVM,
  CustomerKnowledgeOption,
  CustomerKnowledgeRepositories,
} from '../models/setting';

const ORIGIN_TOOLTIPS = 'component.investment.investment-provide-information.form.origins-tooltips';

/**
 * A country without bank settings gets false and an empty list, so bankSetting is filled in even
 * then.
 */
export const buildCountry = ({ id, label, code, bankSetting }: CountryRecord): CountryVM => ({
  id,
  label,
  code,
  bankSetting: {
    euroMandatory: bankSetting?.euroMandatory ?? false,
    accountFormats: bankSetting?.accountFormats ?? [],
  },
});

export const buildDepartment = ({ id, label }: FrenchPlace): BirthDepartmentVM => ({
  name: label,
  code: id,
  label: `${id} ${label}`.trim(),
});

export const buildCity = ({ id, label }: FrenchPlace): BirthCityVM => ({ name: label, inseeCode: id });

/** What can be chosen: a place without a name cannot. */
export const withName = <T extends { label?: string }>(items: readonly T[]): T[] =>
  items.filter(({ label }) => label);

/** A copy in the language's alphabetical order: "États-Unis" comes before "France". */
export function sortByLabel<T extends { label: string }>(items: readonly T[], language: string): T[] {
  // Plain string comparison would put "É" after "Z"; the collator follows the rules of the
  // language.
  const collator = new Intl.Collator(language);
  // sort works in place, so the spread leaves the caller's list as it was.
  return [...items].sort((a, b) => collator.compare(a.label, b.label));
}

@Injectable({ providedIn: 'root' })
export class SettingViewModel {
  private readonly texts = inject(Texts);

  buildArchiveTaxesVm(items?: readonly ArchiveTax[] | null): ArchiveTaxesVm {
    // Copies four fields and leaves anything else in the record behind; a missing list becomes an
    // empty one.
    return {
      items: (items ?? []).map(({ startDate, endDate, type, rate }) => ({ startDate, endDate, type, rate })),
    };
  }

  buildCustomerKnowledgeRepositories({ items }: ItemsList<KycValues>): CustomerKnowledgeRepositories {
    // Takes the first entry of the kind, and gives an empty list for a kind that the answer lacks.
    // The app's own text wins; the API's label fills in for a code that has none.
    const options = (kind: EmployeeDataKind): CustomerKnowledgeOption[] =>
      (items.find(({ type }) => type === kind)?.values ?? []).map(({ code, label }) => ({
        code,
        label,
        translatedLabel: this.texts.find(`component.customer-information.${kind}.${code}`) ?? label,
      }));
    // The description is HTML, so the API's label is escaped before it goes between the tags; a
    // "<" in it then shows as a character.
    return {
      professionList: options('PROFESSION'),
      grossAnnualProfessionalIncome: options('GROSS_ANNUAL_PROFESSIONAL_INCOME'),
      otherGainList: options('OTHER_GROSS_ANNUAL_INCOME'),
      overallWealth: options('OVERALL_WEALTH'),
      totalWealthAmount: options('TOTAL_WEALTH_AMOUNT'),
      paymentOrigin: options('PAYMENT_ORIGIN').map((origin) => ({
        ...origin,
        description:
          this.texts.find(`${ORIGIN_TOOLTIPS}.${origin.code}`) ??
          `<strong>${escapeHtml(origin.label)}</strong>`,
      })),
    };
  }
}
