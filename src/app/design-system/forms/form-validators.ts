/*
 * Builds Angular validators that give null for an acceptable value and otherwise an object with
 * one error key. Most come from `field`, which reads the control and turns a yes-or-no check into
 * that object; `text` first makes the value a string, and `compared` makes it a number to hold
 * against a bound. Those that choose between several keys, for the social security number and the
 * phone, return at the first broken rule, so the order of their checks decides the message.
 * Whether a missing value passes differs from one validator to the next.
 */
import { AbstractControl, FormGroup, ValidationErrors, ValidatorFn } from '@angular/forms';
import { DateHelper, DateInput } from '@core/helpers/date-helper';
import { ObjectUtils } from '@core/helpers/object-utils';
import Decimal from 'decimal.js';

type Missing = null | undefined;
type FieldValue = string | number | boolean | Missing;

const valueOf = (control: AbstractControl): FieldValue => control.value as FieldValue;

/** What cannot be read as a number gives NaN, which passes every bound: the decimal validators refuse it. */
const toNumber = (value: FieldValue): number | Missing =>
  value === null || value === undefined
    ? value
    : Number(typeof value === 'string' ? value.replace(',', '.') : value);

/**
 * Missing values stay missing, as `String(null)` would give the word "null".
 */
const toText = (value: FieldValue): string | Missing =>
  value === null || value === undefined ? value : String(value);

const withoutBlanks = (value: FieldValue): string => (toText(value) ?? '').replace(/\s/g, '');

/**
 * The error name becomes the key: `field('min', …)` refuses with `{ min: true }`.
 */
const field =
  (error: string, isAcceptable: (value: FieldValue) => boolean): ValidatorFn =>
  (control) =>
    isAcceptable(valueOf(control)) ? null : { [error]: true };

/**
 * Null and undefined are judged as an empty text, so a rule that lets empty fields pass must say
 * so itself.
 */
const text = (error: string, isAcceptable: (text: string) => boolean): ValidatorFn =>
  field(error, (value) => isAcceptable(toText(value) ?? ''));

/** An empty field passes, and so does every number when there is nothing to compare it with. */
const compared = (
  error: string,
  bound: number | Missing,
  isAcceptable: (value: number, bound: number) => boolean,
): ValidatorFn =>
  field(error, (value) => {
    const number = toNumber(value);
    // An empty text reads as 0, so 0 passes whatever the bound, as do null and NaN. "-0,5" reads
    // as -0.5 and is compared.
    return !number || bound === null || bound === undefined || isAcceptable(number, bound);
  });

/**
 * The dot is among the excluded characters, so each part between dots needs a character of its
 * own: "a..b" is refused. The backslashes are doubled because this is a string, not a regex
 * literal.
 */
const EMAIL_CHARACTERS =
  '[^<>()\\[\\]\\\\.,;:\\s@áàâäãåçéèêëíìîïñóòôöõúùûüýÿæœÁÀÂÄÃÅÇÉÈÊËÍÌÎÏÑÓÒÔÖÕÚÙÛÜÝŸÆŒ"]+';

/** The app's validators. Pages look their message up by the error key. */
export class FormValidators {
  /**
   * The lookahead refuses addresses of 100 characters or more. After the @ comes an IPv4 address
   * in brackets or a name with at least one dot, so "a@site" is refused.
   */
  static readonly EMAIL_VALIDATION_REGEX = new RegExp(
    `^(?!.{100})(${EMAIL_CHARACTERS}(\\.${EMAIL_CHARACTERS})*)@((\\[\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}])|(([a-zA-Z\\-0-9]+\\.)+[a-zA-Z]{2,}))$`,
  );
  /**
   * Matches 13 characters without blanks. The month may also be 20, 30 to 42 or 50 to 99, so "1 99
   * 45…" is refused.
   */
  static readonly SOCIAL_SECURITY_NUMBER_REGEX =
    /^(?<sexe>[123478])(?<annee>[0-9]{2})(?<month>0[1-9]|1[0-2]|20|3[0-9]|4[0-2]|[5-9][0-9])(?<department>[0-9][0-9]|2[AB])(?<cityNumber>[0-9]{3})(?<actNumber>[0-9]{3})$/;
  static readonly SOCIAL_SECURITY_NUMBER_LENGTH = 13;
  static readonly SERVER_CODE_REGEXP = /^[0-9]{8}$/;
  static readonly ALPHA_NUM_REGEXP = /^[a-zA-Z0-9 ]+$/;
  static readonly TWO_DECIMAL_REGEX = /^-?[0-9]+([.,][0-9]{1,2})?$/;
  static readonly HALF_VALUE_REGEX = /^-?[0-9]+([.,]5)?$/;
  static readonly FOUR_DECIMAL_REGEX = /^-?[0-9]+([.,][0-9]{1,4})?$/;
  static readonly NO_DECIMAL_REGEX = /^-?[0-9]+$/;
  static readonly TWELVE_CHARACTERS = /^.{0,12}$/;
  static readonly SECRET_QUESTION_REGEX = /^[a-zA-Z0-9][a-zA-Z0-9 ]+$/;

  static isEmail(value: FieldValue): boolean {
    return FormValidators.EMAIL_VALIDATION_REGEX.test(toText(value) ?? '');
  }

  static readonly passwordValidator = text('invalid', ({ length }) => length >= 6);
  /**
   * A missing value counts as infinitely long and is refused, while an empty text has length 0 and
   * passes. `text` would treat the two alike.
   */
  static readonly companyCodeValidator = field(
    'invalid',
    (value) => (toText(value)?.length ?? Infinity) <= 9,
  );
  static readonly optCodeValidator = text('invalid', ({ length }) => length === 6);
  static readonly emailValidator = field('invalid', (value) => FormValidators.isEmail(value));
  static readonly emailServerCodeValidator = text(
    'invalid',
    (code) => FormValidators.isEmail(code) || FormValidators.SERVER_CODE_REGEXP.test(code),
  );
  static readonly alphaNumValidator = field(
    'alphaNum',
    (value) => ObjectUtils.isEmpty(value) || FormValidators.ALPHA_NUM_REGEXP.test(String(value)),
  );

  /**
   * The check gets a string, so a 0 is not taken for empty and goes through the pattern.
   */
  static readonly decimalValidator = text(
    'decimalValidator',
    (number) => !number || FormValidators.TWO_DECIMAL_REGEX.test(number),
  );
  static readonly noDecimalValidator = text(
    'noDecimalValidator',
    (number) => !number || FormValidators.NO_DECIMAL_REGEX.test(number),
  );
  /** Whole and half numbers. */
  static readonly partSimulationValidator = text(
    'decimalValidator',
    (number) => !number || FormValidators.HALF_VALUE_REGEX.test(number),
  );

  /** At most so many decimals; without any, the mark may still stand at the end. */
  static paramDecimalValidator(control: AbstractControl, decimals = 0): ValidationErrors | null {
    // With 4 decimals the count is {1,4}, so "1." is refused; with 0 it is {0,0}, so "12," passes.
    const pattern = new RegExp(`^-?[0-9]+([.,][0-9]{${Math.min(decimals, 1)},${decimals}})?$`);
    const errors: Partial<Record<number, string>> = { 0: 'noDecimalValidator', 2: 'decimalValidator' };
    const error = errors[decimals] ?? 'nbrDecimalValidator';
    return text(error, (number) => !number || pattern.test(number))(control);
  }

  static superiorToValue(bound?: number | null): ValidatorFn {
    return compared('min', bound, (value, minimum) => value > minimum);
  }

  static shareHoldingMaxValidator(maximum?: number | null): ValidatorFn {
    return compared('shareHoldingMax', maximum, (value, limit) => value <= limit);
  }

  /** Below twice the unit value of today. */
  static fundAlertHigherValue(current?: number | null): ValidatorFn {
    // With 50 today, 99.99 passes and 100 is refused.
    return compared('fundAlertHigherValue', current, (value, today) => value < 2 * today);
  }

  static fundAlertLowerValue(current?: number | null): ValidatorFn {
    return compared('fundAlertLowerValue', current, (value, today) => value < today);
  }

  /** A whole number of shares. */
  static shareHoldingValidator(shareValue?: number | null): ValidatorFn {
    return field('shareHolding', (value) => {
      const amount = toNumber(value);
      // An empty text reads as 0, a multiple of any share value, and passes. "abc" gives NaN,
      // whose remainder is not zero, and is refused.
      if (amount === null || amount === undefined || !shareValue || shareValue < 0) return true;
      // The remainder is exact; a quotient would be rounded to a whole number.
      return new Decimal(amount).mod(shareValue).isZero();
    });
  }

  static socialSecurityNumber(): ValidatorFn {
    return (control) => {
      const { length } = withoutBlanks(valueOf(control));
      // The length comes first, so that a half-typed number is called incomplete rather than
      // invalid.
      if (length !== FormValidators.SOCIAL_SECURITY_NUMBER_LENGTH) return { incompleteInput: true };
      return FormValidators.socialSecurityNumberBasic()(control);
    };
  }

  static socialSecurityNumberBasic(isSkipped = false): ValidatorFn {
    return field(
      'invalidSocialSecurityNumber',
      (value) => isSkipped || FormValidators.SOCIAL_SECURITY_NUMBER_REGEX.test(withoutBlanks(value)),
    );
  }

  /** The day is that of the legal age or a later one. */
  static legalAgeRetirementValidator(legalAge: number, birthDate?: DateInput): ValidatorFn {
    // Born on 1962-03-15 with a legal age of 62, 2024-03-15 passes and the day before is refused.
    return field('invalidLegalAgeRetirement', (value) => {
      if (!value || !birthDate) return true;
      return !DateHelper.createDate(birthDate)
        .add(legalAge, 'year')
        .isAfter(DateHelper.createDate(value as DateInput));
    });
  }

  static phoneNumber(countryName: string, pattern: string): ValidatorFn {
    const isFrench = countryName === 'FRANCE';
    return (control) => {
      const number = toText(valueOf(control));
      if (number === null || number === undefined) return null;
      if (/\D/.test(number)) return { numbersOnly: true };
      // An empty text skips this check and is left to the pattern.
      if (isFrench && number && !/^0?[67]/.test(number)) return { mobileOnly: true };
      if (new RegExp(pattern).test(number)) return null;
      // Reached only when the pattern fails, to tell too long from otherwise wrong: in France
      // "06123456789" has 11 digits, more than 10, and gives `wrongFormat`, while "06" gives
      // `error`.
      const longest = isFrench ? (number.startsWith('0') ? 10 : 9) : 15;
      return number.length > longest ? { wrongFormat: true } : { error: true };
    };
  }

  /** For a group: one of the named controls passes. */
  static atLeastOne(validator: ValidatorFn, names: readonly string[] = []): ValidatorFn {
    return (group) => {
      const { controls } = group as FormGroup;
      // A name without a control counts as not passing.
      const passes = names.some((name) => controls[name] && !validator(controls[name]));
      return passes ? null : { atLeastOne: true };
    };
  }
}

/** The rescue address, say, must be another one than the address it is to rescue. */
export const forbiddenValueValidator =
  (forbidden: unknown): ValidatorFn =>
  ({ value }) =>
    value === forbidden ? { forbiddenValue: { value: value as unknown } } : null;
