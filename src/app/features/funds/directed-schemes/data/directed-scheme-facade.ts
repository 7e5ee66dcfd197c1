import { inject, Injectable } from '@angular/core';
import { distinctUntilChanged, map, mergeAll, Observable } from 'rxjs';
import { startWhen } from '@core/store/start-when';
import {
  differsFromSubscription,
  DirectedSchemeVm,
  InsuranceRelatedDirectedSchemeVm,
  RetirementDateChange,
  SchemeProductSelection,
} from '../models/directed-scheme';
import { DirectedSchemeState, INITIAL_STATE } from './directed-scheme-state';
import { DirectedSchemeStore } from './directed-scheme-store';

type Field = keyof DirectedSchemeState;

/**
 * The managed allocation of one product. A host calls `selectProduct`, opens the update screen and follows the
 * outcome. Except for the outcome and the dates, a stream repeats its value at every change of the state.
 */
@Injectable({ providedIn: 'root' })
export class DirectedSchemeFacade {
  private readonly store = inject(DirectedSchemeStore);

  readonly directedSchemeDataLoaded$ = this.field('dataLoaded');
  readonly unavailableDirectedScheme$ = this.field('unavailableDirectedScheme');
  readonly schemeProducts$ = this.field('schemeProducts');
  readonly hasSingleProduct$ = this.field('hasSingleProduct');
  readonly hasOnlyPERProducts$ = this.field('hasOnlyPERProducts');

  readonly selectedProduct$ = this.fieldOnceSet('selectedProduct');
  readonly selectedSchemeProduct$ = this.store.state$.pipe(
    startWhen((state) => state.selectedProduct),
    map((state) => this.store.findSchemeProduct(state)),
  );
  readonly selectedProductDirectedSchemes$ = this.store.state$.pipe(
    startWhen((state) => state.selectedProduct ?? state.directedSchemeByProduct.size),
    map((state) => this.store.findStandardEntry(state)),
  );
  readonly selectedProductInsuranceRelatedDirectedSchemes$ = this.store.state$.pipe(
    startWhen((state) => state.selectedProduct ?? state.insuranceRelatedDirectedSchemeByProduct.size),
    map((state) => this.store.findInsuranceEntry(state)),
  );

  /** The `updateConditions` of both are a new list exactly when the consent was withdrawn. */
  readonly selectedDirectedScheme$ = this.fieldOnceSet('selectedDirectedScheme');
  readonly selectedInsuranceRelatedDirectedScheme$ = this.fieldOnceSet(
    'selectedInsuranceRelatedDirectedScheme',
  );
  readonly showDirectedSchemeUpdateConditions$ = this.showConditionsOf('selectedDirectedScheme');
  readonly showInsuranceRelatedDirectedSchemeUpdateConditions$ = this.showConditionsOf(
    'selectedInsuranceRelatedDirectedScheme',
  );
  readonly allowValidation$ = this.field('allowValidation');
  readonly updateConditionsValidated$ = this.field('updateConditionsValidated');
  readonly updateConditionsValidationErrorAlerts$ = this.fieldOnceSet('updateConditionsValidationError');

  /** One for each scheme whose date the server has accepted. */
  readonly savedRetirementDate$ = this.store.select('savedRetirementDates').pipe(mergeAll());

  // Hosts navigate on the first, so each outcome is emitted once.
  readonly updateSuccessAlerts$ = this.fieldOnceSet('updateSuccessAlerts').pipe(distinctUntilChanged());
  readonly unexpectedError$ = this.store.select('unexpectedError');

  /** Also drops whatever was chosen before. */
  selectProduct(product: SchemeProductSelection): void {
    this.store.selectProduct(product);
  }

  loadInitialData(): void {
    this.store.setState(INITIAL_STATE);
    this.store.loadDirectedSchemes();
  }

  /**
   * The screen calls it when it opens: the schemes are read if they never were, or after a choice. With nothing to
   * show, the employee gets a notice and goes back. `force` reads them again in the background.
   */
  loadInitialDataWithSelectedProductIfDataNotLoaded(force = false): void {
    if (force) this.store.loadDirectedSchemes();
    else this.store.loadForScreen();
  }

  /** The screen calls it when it is left, so that a late failure does not send another page back. */
  cancelLoad(): void {
    this.store.cancelLoadForScreen();
  }

  selectDirectedScheme(option: DirectedSchemeVm): void {
    this.store.updateSelectedDirectedScheme(option);
  }

  selectInsuranceRelatedDirectedScheme(option: InsuranceRelatedDirectedSchemeVm): void {
    this.store.updateSelectedInsuranceRelatedDirectedScheme(option);
  }

  updateRetirementDate(change: RetirementDateChange): void {
    this.store.updateDirectedSchemesRetirementDate(change);
  }

  validateAllUpdateConditions(updateConditionsValidated: boolean): void {
    this.updateState({ updateConditionsValidated });
  }

  allowValidation(allowValidation: boolean): void {
    this.updateState({ allowValidation });
  }

  /** Both validations hold the write lock themselves. */
  validateDirectedSchemeUpdate(): void {
    this.store.updateDirectedScheme();
  }

  validateInsuranceRelatedDirectedSchemeUpdate(): void {
    this.store.updateInsuranceRelatedDirectedScheme();
  }

  updateState(changes: Partial<DirectedSchemeState>): void {
    this.store.patchState(changes);
  }

  private field<K extends Field>(name: K): Observable<DirectedSchemeState[K]> {
    return this.store.state$.pipe(map((state) => state[name]));
  }

  private fieldOnceSet<K extends Field>(name: K): Observable<DirectedSchemeState[K]> {
    return this.field(name).pipe(startWhen((value) => value));
  }

  private showConditionsOf(
    name: 'selectedDirectedScheme' | 'selectedInsuranceRelatedDirectedScheme',
  ): Observable<boolean> {
    return this.store.state$.pipe(
      startWhen((state) => state[name]),
      map(
        ({ allowValidation, [name]: option }) =>
          allowValidation && !!option && differsFromSubscription(option),
      ),
    );
  }
}
