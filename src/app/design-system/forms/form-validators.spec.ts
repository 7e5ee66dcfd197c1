/*
 * Runs the validators of both classes from one table, where each row holds a validator and, under
 * each error key, the values that must give it. A single loop puts each value into a fresh control
 * and compares the keys of the result. Since only keys are compared there, what an error carries
 * needs a test of its own, as for the refused account number. The group validator needs several
 * controls and is tested apart too. A new case is mostly one more value under the key it should
 * give.
 */
import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { FormValidators as V, forbiddenValueValidator } from './form-validators';
import { BankValidators } from './bank-validators';

/**
 * The refused numbers below are made from this one, so it must stay valid itself. Replacing the
 * first "76" by "77" changes the check digits alone: country and length still fit, and only the
 * checksum can refuse it.
 */
const IBAN = 'FR7630004000031234567890143';

/** Under each validator, the values that give each error; `ok` for none. */
const CASES: [name: string, validator: ValidatorFn, Record<string, unknown[]>][] = [
  ['superiorToValue(0)', V.superiorToValue(0), { ok: [0, '', null, 'abc', 0.01, '0,5'], min: [-1, '-0,5'] }],
  ['superiorToValue(10)', V.superiorToValue(10), { ok: [10.01, '10,01'], min: [10, '9,99'] }],
  ['superiorToValue()', V.superiorToValue(null), { ok: [-1] }],
  ['passwordValidator', V.passwordValidator, { ok: ['123456'], invalid: ['12345', '', null] }],
  ['companyCodeValidator', V.companyCodeValidator, { ok: ['123456789'], invalid: ['1234567890', null] }],
  ['optCodeValidator', V.optCodeValidator, { ok: ['123456'], invalid: ['12345', '1234567', null] }],
  [
    'emailValidator',
    V.emailValidator,
    {
      ok: ['a.b@site.example', 'a@[127.0.0.1]'],
      invalid: ['', null, 'é@site.example', 'a..b@site.example', 'a@site', `${'a'.repeat(90)}@site.example`],
    },
  ],
  [
    'emailServerCodeValidator',
    V.emailServerCodeValidator,
    { ok: ['12345678', 'a@site.example'], invalid: ['1234567', ''] },
  ],
  ['alphaNumValidator', V.alphaNumValidator, { ok: ['', 'Abc 12'], alphaNum: ['é', 'a-b'] }],
  [
    'decimalValidator',
    V.decimalValidator,
    { ok: ['', null, 12, '-12', '12.5', '12,55'], decimalValidator: ['12.', 12.345, '1 200', '12|5', 'abc'] },
  ],
  ['noDecimalValidator', V.noDecimalValidator, { ok: ['', 12, '-3'], noDecimalValidator: ['12.5', '12,'] }],
  ['partSimulationValidator', V.partSimulationValidator, { ok: [3, '3,5'], decimalValidator: [3.25] }],
  [
    'paramDecimalValidator of 4',
    (control) => V.paramDecimalValidator(control, 4),
    { ok: ['1.2345', ''], nbrDecimalValidator: ['1.23456', '1.'] },
  ],
  [
    'paramDecimalValidator of 0',
    (control) => V.paramDecimalValidator(control),
    { ok: ['12,', '12'], noDecimalValidator: ['12,5'] },
  ],
  [
    'paramDecimalValidator of 2',
    (control) => V.paramDecimalValidator(control, 2),
    { decimalValidator: ['1.234'] },
  ],
  [
    'ibanValidator',
    BankValidators.ibanValidator,
    {
      ok: [
        '',
        null,
        IBAN,
        'FR76 3000 4000 0312 3456 7890 143',
        'CI93CI0080111301134291200589',
        'CI05A00060174100178530011852',
        'SN08SN0100152000048500003035',
      ],
      iban: [
        IBAN.toLowerCase(),
        IBAN.replace('76', '77'),
        `FR76${'0'.repeat(23)}`,
        'XX12',
        'CI94CI0080111301134291200589',
      ],
    },
  ],
  [
    'bicValidator',
    BankValidators.bicValidator(),
    { ok: ['BNPAFRPP', 'bnpafrppxxx'], bic: ['', null, 'BNPAQQPP', 'BNPAFRP'] },
  ],
  [
    'bicValidator of FR',
    BankValidators.bicValidator('FR'),
    { ok: ['BNPAFRPP'], bic: ['DEUTDEFF', 'BNPAfrPP'] },
  ],
  [
    'shareHoldingValidator',
    V.shareHoldingValidator(10.1),
    { ok: [30.3, '30,3', null, 0], shareHolding: [30, 1e20, 'abc'] },
  ],
  ['shareHoldingValidator without a value', V.shareHoldingValidator(0), { ok: [30] }],
  ['shareHoldingMaxValidator', V.shareHoldingMaxValidator(50), { ok: [50, null], shareHoldingMax: [50.01] }],
  ['fundAlertHigherValue', V.fundAlertHigherValue(50), { ok: [99.99], fundAlertHigherValue: [100] }],
  ['fundAlertLowerValue', V.fundAlertLowerValue(50), { ok: [49.99], fundAlertLowerValue: [50] }],
  [
    'socialSecurityNumber',
    V.socialSecurityNumber(),
    {
      ok: ['1 99 12 75 108 042', '2 99 12 2A 108 042'],
      incompleteInput: ['', null, '1 99 12 75 108 04', '199127510804212'],
      invalidSocialSecurityNumber: ['5991275108042', '1994575108042'],
    },
  ],
  [
    'socialSecurityNumberBasic',
    V.socialSecurityNumberBasic(),
    { ok: ['1 99 12 75 108 042'], invalidSocialSecurityNumber: ['', '123'] },
  ],
  ['socialSecurityNumberBasic, skipped', V.socialSecurityNumberBasic(true), { ok: [''] }],
  [
    'legalAgeRetirementValidator',
    V.legalAgeRetirementValidator(62, '1962-03-15'),
    { ok: ['2024-03-15', '2025-01-01', null], invalidLegalAgeRetirement: ['2024-03-14'] },
  ],
  [
    'phoneNumber in France',
    V.phoneNumber('FRANCE', '^0?[67]\\d{8}$'),
    {
      ok: ['0612345678', '712345678', null],
      numbersOnly: ['06 12 34 56 78'],
      mobileOnly: ['0112345678', '0'],
      wrongFormat: ['06123456789', '6123456789'],
      error: ['06'],
    },
  ],
  [
    'phoneNumber elsewhere',
    V.phoneNumber('SPAIN', '^\\d{9}$'),
    { ok: ['612345678'], wrongFormat: ['1234567890123456'], error: ['123456789012'] },
  ],
  [
    'forbiddenValueValidator',
    forbiddenValueValidator('a@site.example'),
    { ok: ['b'], forbiddenValue: ['a@site.example'] },
  ],
];

describe('form validators', () => {
  // The name serves as the title only, so a validator can have several rows with other arguments.
  it.each(CASES)('%s', (_name, validator, expected) => {
    // A result of null becomes `{ ok: true }`, so accepted values go through the same comparison:
    // with a bound of 10, 10.01 gives ["ok"] and 10 gives ["min"]. Comparing the whole list of
    // keys also fails on a second, unexpected error. One test covers many values, so the value is
    // passed as the message to tell which one failed.
    for (const [error, values] of Object.entries(expected))
      for (const value of values)
        expect(Object.keys(validator(new FormControl(value)) ?? { ok: true }), String(value)).toEqual([
          error,
        ]);
  });

  // Blanks are taken out for the check only; the error keeps the value with them.
  it('give the refused account number back as it was typed', () => {
    expect(BankValidators.ibanValidator(new FormControl('FR76 3000'))).toEqual({
      iban: { value: 'FR76 3000' },
    });
  });

  it('ask a group for at least one of its fields', () => {
    const group = new FormGroup({ a: new FormControl(''), b: new FormControl('') });
    // `required` judges the named controls one by one, not the group. Both are empty at first, so
    // neither passes.
    const validator = V.atLeastOne(Validators.required, ['a', 'b']);
    expect(validator(group)).toEqual({ atLeastOne: true });
    // One filled field is enough, although `a` is still empty.
    group.controls.b.setValue('x');
    expect(validator(group)).toBeNull();
    // Without names there is no control that could pass, so the group is refused even with `b`
    // filled.
    expect(V.atLeastOne(Validators.required)(group)).toEqual({ atLeastOne: true });
  });
});
