export { PaymentMethodList } from './builders/payment-method-list';
export { PaymentMethodsFactory } from './builders/payment-methods-factory';
export type * from './models/payment-methods';
