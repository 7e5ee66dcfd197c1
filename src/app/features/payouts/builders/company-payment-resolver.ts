/*
 * Answers for payouts that the company sends itself or that run under a mandate, whoever the
 * sender is, with one fixed text.
 */
import { Injectable } from '@angular/core';
import type { PaymentMethod } from '@core/models/transaction';
import type { PaymentMethodResolver, ResolvedPayout } from './payment-method-resolver';

@Injectable({ providedIn: 'root' })
export class CompanyPaymentResolver implements PaymentMethodResolver {
  canHandle({ sender, method }: PaymentMethod): boolean {
    return sender === 'COMPANY' || method === 'MANDATE' || method === 'FOREIGN_MANDATE';
  }

  resolve(): ResolvedPayout {
    // A translation key, left for the template to translate.
    return { innerText: 'component.payment-methods.by-company' };
  }
}
