/*
 * The contract between the factory and its resolvers: `canHandle` is asked about the enabled
 * method, `resolve` then gets the whole list.
 */
import type { PaymentMethod } from '@core/models/transaction';
import type { PaymentMethodsVm } from '../models/payment-methods';
import type { PaymentMethodList } from './payment-method-list';

/**
 * The factory adds `data` itself.
 */
export type ResolvedPayout = Omit<PaymentMethodsVm, 'data'>;

/** Describes one way of being paid. */
export interface PaymentMethodResolver {
  canHandle(enabled: PaymentMethod): boolean;
  resolve(list: PaymentMethodList): ResolvedPayout;
}
