import { HttpErrorResponse, type HttpInterceptorFn, HttpResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { filter, Observable, tap } from 'rxjs';
import { UserProvider } from '../context/user-provider';
import { EventBus } from '../events/event-bus';

/** What features hold of the web API's answers although a write elsewhere can change it. */
export type HeldData =
  /** The employee's record, its warnings, and what else the profile shows. */
  | 'profile'
  | 'savings'
  | 'transferable products'
  | 'reblockable savings'
  /** What payments and bonuses can be placed on. */
  | 'receiving plans'
  | 'recurring payments'
  | 'employer contribution'
  | 'leave days'
  | 'retirement plan'
  | 'history';

/** What a write to each of these resources of the web API outdates. */
const OUTDATES: Readonly<Record<string, readonly HeldData[]>> = {
  employees: ['profile'],
  addresses: ['profile'],
  taxAddresses: ['profile'],
  bankDetails: ['profile'],
  birthInformation: ['profile'],
  emails: ['profile'],
  securePostalMail: ['profile'],
  directedSchemes: ['savings', 'transferable products', 'receiving plans', 'leave days'],
  withdrawalInvestmentDemands: ['recurring payments', 'employer contribution', 'history'],
  bankCardInvestmentDemand: ['employer contribution', 'history'],
  mandates: ['recurring payments'],
  transfers: ['transferable products', 'reblockable savings', 'history'],
  relockingInvestments: ['transferable products', 'reblockable savings', 'employer contribution', 'history'],
  redemptionDemands: ['history'],
  replies: ['leave days', 'employer contribution', 'history'],
  projects: ['retirement plan'],
  retractions: ['employer contribution', 'history'],
};

/** Emits after each write that may have changed this data. */
export const injectOutdated = (data: HeldData): Observable<string> =>
  inject(EventBus)
    .of('WRITE_ENDED')
    .pipe(filter((address) => resourcesIn(address).some((part) => OUTDATES[part]?.includes(data))));

/** Nearly every address begins with the employee's own, which only counts when there is nothing behind it. */
const resourcesIn = (address: string): string[] =>
  address.replace(/\/employees\/[^/?]+(?=\/)/, '').split(/[/?]/);

/** Gives the function that announces the end of a write to this address. */
export function injectWriteAnnouncer(address: string): () => void {
  const bus = inject(EventBus);
  const user = inject(UserProvider);
  const sender = user.getEmployeeId();
  return () => {
    // Once the employee has logged out, nobody may ask for their data.
    if (user.getEmployeeId() === sender) bus.publish('WRITE_ENDED', address);
  };
}

/**
 * Announces the end of every write before its caller hears of it, whatever the answer: a lost one may hide a success,
 * and a refusal shows that what the demand was made from is old.
 */
export const announceWrites: HttpInterceptorFn = (request, next) => {
  if (request.method === 'GET') return next(request);
  const announce = injectWriteAnnouncer(request.url);
  return next(request).pipe(
    tap({
      next: (event) => event instanceof HttpResponse && announce(),
      error: (failure: unknown) => {
        // Without a session or a proof, the API has not even looked at it.
        const isUnread = failure instanceof HttpErrorResponse && [401, 403].includes(failure.status);
        if (!isUnread) announce();
      },
    }),
  );
};
