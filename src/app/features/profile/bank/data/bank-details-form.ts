/*
 * Holds the entries of a bank account change in a reactive form whose controls switch on and off
 * with the country and the format. Choosing a country swaps validators, refills the entries and
 * ends in toggleFormControls(); a change of format or address line goes to that method directly.
 * Disabled controls count neither for validity nor for the comparison with the snapshot, yet they
 * keep their values, and getBankDetails() includes them.
 */
import { computed, signal } from '@angular/core';
import { type AbstractControl, FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { printIban } from '@design-system/formatters/iban-formatter-pipe';
import { FormValidators } from '@design-system/forms/form-validators';
import { BankValidators } from '@design-system/forms/bank-validators';
import { BankDetailsType, type BankDetailsVM } from '@features/employee/public';
import { type CountryVM, FRANCE_COUNTRY_ID } from '@features/reference/public';

export const MAX_LINE_LENGTH = 35;

const required: ValidatorFn = (control) => Validators.required(control);
const fitsLine = Validators.maxLength(MAX_LINE_LENGTH);
const text = (...validators: ValidatorFn[]) => new FormControl<string | null>(null, validators);
const withoutBlanks = (value?: string | null): string => (value ?? '').replace(/\s/g, '');

/** No request can be built for an unknown format. */
const knownFormat: ValidatorFn = ({ value }) => (value === 'UNKNOWN' ? { required: true } : null);

/**
 * Compares only once two characters are there, so a lone 'D' gives no error. For France, 'de89'
 * becomes 'DE', differs from 'FR' and fails. Without a country code, any two characters fail.
 */
const ibanCountryValidator =
  (countryCode = ''): ValidatorFn =>
  ({ value }) => {
    const start = withoutBlanks(value as string | null).slice(0, 2);
    return start.length === 2 && start.toUpperCase() !== countryCode.slice(0, 2).toUpperCase()
      ? { ibanCountry: true }
      : null;
  };

const formatsOf = (country?: CountryVM): BankDetailsType[] =>
  (country?.bankSetting?.accountFormats ?? []).map(BankDetailsType.fromString);

/**
 * enable() and disable() emit valueChanges even when the state stays the same, and
 * toggleFormControls() listens to some of these controls. Without the check of the current state,
 * it would call itself endlessly.
 */
function setEnabled(control: AbstractControl, isEnabled: boolean): void {
  if (isEnabled && control.disabled) control.enable();
  if (!isEnabled && control.enabled) control.disable();
}

/** The entries of a change of bank account. Only the controls of the chosen country and format are enabled. */
export class BankDetailsForm {
  readonly address = { first: text(required, fitsLine), second: text(fitsLine), third: text(fitsLine) };
  /**
   * iban and bic start without validators because theirs depend on the country;
   * updateSelectedCountry() sets them.
   */
  readonly controls = {
    bankCountry: text(required),
    type: new FormControl<BankDetailsType>('UNKNOWN', { nonNullable: true, validators: knownFormat }),
    currency: text(required),
    iban: text(),
    bic: text(),
    accountNumber: text(required),
    bankName: text(required, fitsLine),
    bankAddress: new FormGroup(this.address),
  };
  readonly group = new FormGroup(this.controls);
  readonly selectedCountry = signal<CountryVM | undefined>(undefined);
  readonly formats = computed(() => formatsOf(this.selectedCountry()));

  private readonly recordedCountry?: CountryVM;
  private readonly snapshot: string;
  /** What the employee finds again on coming back to the recorded country. */
  private recordedEntries: typeof this.group.value;

  /**
   * The order counts: the recorded entries must exist before updateSelectedCountry() fills the
   * form with them, the snapshot is taken after that, and the subscriptions come last so that the
   * first fill doesn't set them off.
   */
  constructor(
    private readonly recorded: BankDetailsVM,
    private readonly countries: readonly CountryVM[],
  ) {
    // The key can be an id, a label or a code. With no bank country, an ibanKey of 'DE89' gives
    // 'DE', which finds Germany by its code. A key that matches nothing leaves the form without a
    // country.
    const key = recorded.bank.country || recorded.ibanKey.slice(0, 2) || 'FR';
    this.recordedCountry = countries.find(({ id, label, code }) => [id, label, code].includes(key));
    this.recordedEntries = this.entriesOf(this.recordedCountry, recorded);
    this.updateSelectedCountry(this.recordedCountry);
    this.snapshot = this.fingerprint();

    const { bankCountry, type } = this.controls;
    bankCountry.valueChanges.subscribe((id) => {
      // The reset during a change of country emits this value again. The selected country is
      // already set by then, so the ids agree and the change doesn't start a second time.
      if (id !== (this.selectedCountry()?.id ?? null)) this.changeCountry(id);
    });
    for (const control of [type, this.address.first, this.address.second] as AbstractControl[]) {
      control.valueChanges.subscribe(() => this.toggleFormControls());
    }
  }

  get hasFormChanges(): boolean {
    return this.fingerprint() !== this.snapshot;
  }

  /** The working record. The recorded one is never written to. */
  getBankDetails(): BankDetailsVM {
    // The raw value includes disabled controls, which group.value would leave out: a currency
    // fixed to 'EUR' is one of them. Below, an IBAN 'FR73 3000...' is split into the ibanKey
    // 'FR73' and a bban that starts with '3000'.
    const { type, currency, iban, bic, accountNumber, bankName, bankAddress } = this.group.getRawValue();
    const country = this.selectedCountry();
    return {
      type,
      changeRequest: this.recorded.changeRequest,
      ibanKey: withoutBlanks(iban).slice(0, 4),
      bban: withoutBlanks(iban).slice(4),
      bic: bic ?? undefined,
      accountNumber: accountNumber ?? undefined,
      currency: currency ?? undefined,
      bank: {
        name: bankName ?? undefined,
        country: country?.id,
        countryLabel: country?.label,
        address: [bankAddress.first, bankAddress.second, bankAddress.third].flatMap((line) => line || []),
      },
    };
  }

  private changeCountry(id: string | null): void {
    if (this.selectedCountry() === this.recordedCountry) {
      // Entries are kept only on leaving the recorded country; those of another country are lost.
      // The control already holds the new id, so the recorded one is put back.
      this.recordedEntries = { ...this.group.getRawValue(), bankCountry: this.recordedCountry?.id };
    }
    this.updateSelectedCountry(this.countries.find((country) => country.id === id));
  }

  private updateSelectedCountry(country?: CountryVM): void {
    const { iban, bic } = this.controls;
    const { alphaNumValidator } = FormValidators;
    const { ibanValidator } = BankValidators;
    this.selectedCountry.set(country);
    // setValidators() replaces the earlier ones but checks nothing; the reset below runs them.
    iban.setValidators([required, ibanValidator, alphaNumValidator, ibanCountryValidator(country?.code)]);
    bic.setValidators([required, alphaNumValidator, BankValidators.bicValidator(country?.code)]);
    // Untouched again: the country code that starts a new IBAN is no error yet.
    this.group.reset(country === this.recordedCountry ? this.recordedEntries : this.entriesOf(country));
    this.toggleFormControls();
  }

  /**
   * A record's own values win, except an UNKNOWN type, or the currency where the euro is
   * mandatory. Without a record, the country gives its first format and its code as the start of
   * the IBAN: a euro country 'DE' with the format 'IBAN' yields 'IBAN', 'EUR' and 'DE'.
   */
  private entriesOf(country?: CountryVM, record?: BankDetailsVM): typeof this.group.value {
    const [first, second, third] = record?.bank.address ?? [];
    return {
      bankCountry: country?.id,
      type: record && record.type !== 'UNKNOWN' ? record.type : (formatsOf(country)[0] ?? 'UNKNOWN'),
      currency: country?.bankSetting?.euroMandatory ? 'EUR' : record?.currency,
      iban: record?.bban ? printIban(record.ibanKey + record.bban) : country?.code,
      bic: record?.bic,
      accountNumber: record?.accountNumber,
      bankName: record?.bank.name,
      bankAddress: { first, second, third },
    };
  }

  private toggleFormControls(): void {
    const { type, currency, iban, bic, accountNumber, bankName } = this.controls;
    const { first, second, third } = this.address;
    const country = this.selectedCountry();
    const hasAddress = type.value === 'ACCOUNT_NUMBER';
    const hasSwift = type.value === 'ACCOUNT_NUMBER_WITH_BIC';
    // UNKNOWN falls in here too, so the IBAN control is on before a format is known.
    const hasIban = !hasAddress && !hasSwift;
    setEnabled(currency, !country?.bankSetting?.euroMandatory);
    setEnabled(iban, hasIban);
    // An IBAN needs a BIC beside it, except in France.
    setEnabled(bic, hasSwift || (hasIban && country?.id !== FRANCE_COUNTRY_ID));
    setEnabled(accountNumber, !hasIban);
    setEnabled(bankName, hasAddress);
    setEnabled(first, hasAddress);
    // A filled line keeps itself open, so clearing the line above doesn't shut off what was typed.
    // With only the first line filled, the second is on and the third off.
    setEnabled(second, hasAddress && !!(first.value || second.value));
    setEnabled(third, hasAddress && !!(second.value || third.value));
  }

  /** Of the enabled controls. No value equals the empty text, and the blanks of an IBAN don't count. */
  private fingerprint(): string {
    // The address lines are taken out of their group so that each counts by its own state and
    // value, with null turned into the empty text as for the other controls.
    const { bankAddress, iban, ...others } = this.controls;
    const values = [...Object.values(others), ...Object.values(bankAddress.controls)].map(
      ({ enabled, value }) => (enabled && value) || '',
    );
    return JSON.stringify([iban.enabled && withoutBlanks(iban.value), ...values]);
  }
}
