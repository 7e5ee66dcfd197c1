/*
 * Shows how a payout's payment methods read in different situations. Partial variations of one
 * transfer are grouped under a case name, turned into view data by the injected factory, and
 * rendered as one gallery state per case.
 */
import { Component, inject } from '@angular/core';
import type { PaymentMethod } from '@core/models/transaction';
import { PaymentMethodsFactory } from '@features/payouts/public';
import { PaymentMethods } from '@features/payouts/public-ui/payment-methods';
import { GalleryState } from '../state';

/**
 * fee(12) nests the number as employeeSupported.includingTaxAmount.value.
 */
const fee = (value: number) => ({ employeeSupported: { includingTaxAmount: { value } } });

/**
 * Has neither bank account nor address, which is what lets the case without an account use it
 * unchanged.
 */
const TRANSFER: PaymentMethod = {
  isEnabled: true,
  method: 'TRANSFER',
  methodFamily: 'TRANSFER',
  sender: 'VELMORA_QUILLANE',
  recipient: { type: 'EMPLOYEE' },
  administrativeFees: fee(0),
  bankAccountModificationChannel: 'SELF_SERVICE',
};
const ACCOUNT = {
  type: 'IBAN',
  countryCode: 'FR',
  key: '76',
  bban: '30006000011234567890189',
  bic: 'VELMFRPP',
};
const ADDRESS = {
  lines: ['12 rue des Tilleuls'],
  zipCode: '69003',
  city: 'Lyon',
  country: { label: 'France' },
  modificationChannel: 'SELF_SERVICE',
} satisfies PaymentMethod['address'];

/**
 * Puts a disabled transfer before an enabled check costing 12, so the two differ in availability
 * and fee while the address varies by case.
 */
const checkTo = (address: PaymentMethod['address']): PaymentMethod[] => [
  { ...TRANSFER, isEnabled: false },
  { ...TRANSFER, method: 'CHECK', methodFamily: 'CHECK', administrativeFees: fee(12), address },
];

/**
 * Each key is both the displayed name and the tracking key.
 */
const CASES: Readonly<Record<string, PaymentMethod[]>> = {
  'By transfer': [{ ...TRANSFER, bankAccount: ACCOUNT }],
  'By transfer, without an account': [TRANSFER],
  'By check, to an invalid address': checkTo({ ...ADDRESS, status: 'INVALID' }),
  'By check, during a change of address': checkTo({ ...ADDRESS, changeRequest: { actions: ['ABANDON'] } }),
  'By the company': [{ ...TRANSFER, sender: 'COMPANY' }],
  'To a third party': [
    { ...TRANSFER, recipient: { type: 'THIRD_PARTY_PAYMENT', firstName: 'Étude', lastName: 'Marceau' } },
  ],
};

@Component({
  imports: [GalleryState, PaymentMethods],
  template: `
    @for (payout of payouts; track payout.name) {
      <app-gallery-state [name]="payout.name">
        <app-payment-methods [paymentMethods]="payout.methods" />
      </app-gallery-state>
    }
  `,
})
export default class PayoutsSection {
  private readonly factory = inject(PaymentMethodsFactory);

  /**
   * Reads factory while fields initialise, so it must stay declared below it.
   */
  protected readonly payouts = Object.entries(CASES).map(([name, items]) => ({
    name,
    methods: this.factory.create(items),
  }));
}
