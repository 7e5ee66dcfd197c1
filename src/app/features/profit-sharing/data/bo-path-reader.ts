/*
 * Offers the state of the reply in progress in two forms: streams for whoever follows a field, and
 * getters for its value at this moment. Both read the same `BoPathStore`, and `BoPathEditor`
 * builds its commands on top of them. Some streams pass empty values from the start, while others
 * wait for a first value.
 */
import { inject } from '@angular/core';
import { isNil } from 'es-toolkit';
import { Observable, skipWhile } from 'rxjs';
import type { BoPathState } from '../models/bo-path-state';
import { BoPathStore } from './bo-path-store';

/** The reading part of `BoFacade`. Each stream emits when its own field changes. */
export abstract class BoPathReader {
  /**
   * Has to stay above the streams: fields are initialised in order, and each stream calls `select`
   * on it.
   */
  protected readonly store = inject(BoPathStore);

  readonly getBoPlaceReply$ = this.store.select('boPlaceAllReply');
  readonly globalContribution$ = this.store.select('globalContribution');
  readonly hasShareholding$ = this.store.select('hasShareholding');
  readonly hasAdvisableProduct$ = this.store.select('hasAdvisableProduct');
  readonly getTmi$ = this.store.select('tmi');
  readonly fromEdit$ = this.store.select('fromEdit');

  readonly getBo$ = this.fromFirstValue('bo');
  readonly getBoPlace$ = this.fromFirstValue('boPlaceAll');
  readonly getBoPlaceEdit$ = this.fromFirstValue('boPlaceEdit');
  readonly getBoProfitSharingOption$ = this.fromFirstValue('option');
  readonly getBoNoResponseData$ = this.fromFirstValue('noResponseData');
  readonly boAmount$ = this.fromFirstValue('boAmount');
  readonly computedContribution$ = this.fromFirstValue('computedContribution');
  readonly selectedProduct$ = this.fromFirstValue('selectedProduct');
  readonly selectedUnit$ = this.fromFirstValue('selectedUnit');
  readonly getPaymentSender$ = this.fromFirstValue('paymentSender');
  readonly getPaymentMethodsLowerShare$ = this.fromFirstValue('paymentMethodsLowerShare');
  /**
   * An empty list is held back like null. Once a filled list has passed, later empty ones pass
   * too, such as the null from `resetPaymentSender`.
   */
  readonly getPaymentMethods$ = this.store
    .select('paymentMethods')
    .pipe(skipWhile((methods) => !methods?.length));

  getBo(): BoPathState['bo'] {
    return this.store.state.bo;
  }

  getReplyType(): BoPathState['replyType'] {
    return this.store.state.replyType;
  }

  getBoAmount(): BoPathState['boAmount'] {
    return this.store.state.boAmount;
  }

  getSelectedUnit(): BoPathState['selectedUnit'] {
    return this.store.state.selectedUnit;
  }

  getSelectedProduct(): BoPathState['selectedProduct'] {
    return this.store.state.selectedProduct;
  }

  getBoPlace(): BoPathState['boPlaceAll'] {
    return this.store.state.boPlaceAll;
  }

  getBoPlaceReply(): BoPathState['boPlaceAllReply'] {
    return this.store.state.boPlaceAllReply;
  }

  /** Silent while the field is empty; once it has held a value, empty ones pass too. */
  private fromFirstValue<K extends keyof BoPathState>(field: K): Observable<BoPathState[K]> {
    // For null, 5, null a subscriber gets 5, null. Only null and undefined count as empty, so 0,
    // false and an empty list pass. Each subscription starts waiting afresh.
    return this.store.select(field).pipe(skipWhile((value) => isNil(value)));
  }
}
