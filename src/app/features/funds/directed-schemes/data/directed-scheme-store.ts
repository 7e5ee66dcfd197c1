/*
 * Reads the employee's directed schemes into one state, lets a choice or a new retirement date
 * change the selected product's entry locally, and sends the resulting requests once the employee
 * validates. Standard and insurance-related schemes have a map each, but share `choose` for local
 * changes and `send` for the writes. Private fields beside the state keep the order right: which
 * load is current, which requests hold the lock, and whether the entries must be read again.
 * Callers get no result back; outcomes go into the state or onto the event bus.
 */
import { inject, Injectable } from '@angular/core';
import { defer, forkJoin, map, Subscription, tap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { reportBugs } from '@core/api/report-bugs';
import { Requests } from '@core/api/requests';
import { SavingService } from '@core/api/services/saving-service';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { FeatureCode } from '@core/models/feature-code';
import { ObservableStore } from '@core/store/observable-store';
import type { Alert } from '@design-system/alerts/alert';
import { DirectedSchemeViewmodel } from '../builders/directed-scheme-viewmodel';
import {
  addressedSchemeId,
  differsFromSubscription,
  DirectedSchemeRecord,
  DirectedSchemeUpdateRequestInfo,
  DirectedSchemeVm,
  InsuranceRelatedDirectedSchemeVm,
  ManagementOption,
  RetirementDateChange,
  SchemeProductSelection,
  SchemeProductVm,
} from '../models/directed-scheme';
import { DirectedSchemeState, INITIAL_STATE, NO_CHOICE, NOT_LOADED } from './directed-scheme-state';

/** After every outcome of an update the employee has to choose again. */
const VALIDATION_ENDED = { allowValidation: false, updateConditionsValidationError: undefined };

/** Holds the employee's directed schemes and the choice in progress, and sends the change. */
@Injectable({ providedIn: 'root' })
export class DirectedSchemeStore extends ObservableStore<DirectedSchemeState> {
  private readonly savingService = inject(SavingService);
  private readonly viewmodel = inject(DirectedSchemeViewmodel);
  private readonly user = inject(UserProvider);
  private readonly requests = inject(Requests);
  private readonly bus = inject(EventBus);

  /**
   * The empty subscription is already closed, so the first load can unsubscribe from it and
   * `loadForScreen` does not take it for a load under way.
   */
  private load = Subscription.EMPTY;
  /**
   * Keeps its value after the load has ended, so a running screen load is recognised only together
   * with `load.closed`.
   */
  private isLoadForScreen = false;
  private isScreenOpen = false;
  /** The requests under way for the selected product. */
  private sending?: readonly DirectedSchemeUpdateRequestInfo[];
  /** A choice or an update has made the entries differ from the server's. */
  private isStale = false;

  constructor() {
    super(INITIAL_STATE);
  }

  findSchemeProduct({ schemeProducts, selectedProduct } = this.state): SchemeProductVm | undefined {
    return schemeProducts.find(
      (product) => selectedProduct && this.keyOf(product) === this.keyOf(selectedProduct),
    );
  }

  findStandardEntry({ directedSchemeByProduct, selectedProduct } = this.state) {
    return selectedProduct && directedSchemeByProduct.get(this.keyOf(selectedProduct));
  }

  findInsuranceEntry({ insuranceRelatedDirectedSchemeByProduct, selectedProduct } = this.state) {
    return selectedProduct && insuranceRelatedDirectedSchemeByProduct.get(this.keyOf(selectedProduct));
  }

  selectProduct(selection: SchemeProductSelection): void {
    // Before the first load the product list is empty and the selection stays as given; `stateOf`
    // completes it once the products are known.
    const selectedProduct = withInsurerContract(selection, this.state.schemeProducts);
    // An update still under way belongs to the former visit: its outcome must not reach this one.
    this.sending = undefined;
    this.patchState({ ...NO_CHOICE, selectedProduct, savedRetirementDates: [] });
  }

  /** Makes sure that the screen has the server's schemes of the selected product to show, or leaves it. */
  loadForScreen(): void {
    this.isScreenOpen = true;
    // The running load checks at its own end whether there is something to show, so a second call
    // must not restart it.
    if (this.isLoadForScreen && !this.load.closed) return;
    if (this.state.selectedProduct && (this.isStale || !this.state.dataLoaded)) {
      // Both maps are emptied before the request, so that after a failure `leaveUnlessShowable`
      // finds no entry instead of an outdated one.
      this.patchState({ ...NO_CHOICE, ...NOT_LOADED });
      this.loadDirectedSchemes(true);
    } else {
      this.leaveUnlessShowable();
    }
  }

  cancelLoadForScreen(): void {
    this.isScreenOpen = false;
    // A background load goes on. A cancelled screen load leaves `dataLoaded` false, so the next
    // opening with a selected product reads again.
    if (this.isLoadForScreen) this.load.unsubscribe();
  }

  /** A load that no screen waits for fails silently, and the former data stay. */
  loadDirectedSchemes(forScreen = false): void {
    // At most one load is live, so an older answer cannot arrive late and overwrite a newer one.
    this.load.unsubscribe();
    this.isLoadForScreen = forScreen;
    // Inside `defer`, an exception from `requireEmployeeId` becomes an error of the stream and
    // ends in the `error` handler instead of reaching the caller.
    this.load = defer(() => this.savingService.getDirectedSchemes(this.user.requireEmployeeId()))
      .pipe(
        map(({ items }) => this.stateOf(items)),
        reportBugs,
      )
      .subscribe({
        next: (loaded) => {
          this.isStale = false;
          this.patchState(loaded);
          if (forScreen) this.leaveUnlessShowable();
        },
        error: () => {
          this.patchState({ unavailableDirectedScheme: true });
          if (forScreen) this.leaveUnlessShowable();
        },
      });
  }

  updateSelectedDirectedScheme(option: DirectedSchemeVm): void {
    const entry = this.findStandardEntry();
    if (!entry) return;
    // The requests are worked out from the entry with the option already marked, as
    // `updateDirectedScheme` does later, so validation is allowed only if there would be something
    // to send.
    const marked = this.viewmodel.updateDirectedSchemesSubscribedStatus(option, entry);
    this.choose({
      directedSchemeByProduct: this.withEntry(this.state.directedSchemeByProduct, marked),
      selectedDirectedScheme: asChosen(option),
      updateConditionsValidated: false,
      allowValidation: this.viewmodel.buildDirectedSchemeUpdateRequestInfo(marked, option).length > 0,
    });
  }

  updateSelectedInsuranceRelatedDirectedScheme(option: InsuranceRelatedDirectedSchemeVm): void {
    const entry = this.findInsuranceEntry();
    if (!entry) return;
    const marked = this.viewmodel.updateInsuranceRelatedDirectedSchemesSubscribedStatus(option, entry);
    // With current scheme "A", free management addresses "A" and can be validated; with no current
    // scheme it addresses nothing, and validation stays off.
    this.choose({
      insuranceRelatedDirectedSchemeByProduct: this.withEntry(
        this.state.insuranceRelatedDirectedSchemeByProduct,
        marked,
      ),
      selectedInsuranceRelatedDirectedScheme: asChosen(option),
      updateConditionsValidated: false,
      updateConditionsValidationError: undefined,
      allowValidation: !!addressedSchemeId(option),
    });
  }

  updateDirectedSchemesRetirementDate(change: RetirementDateChange): void {
    const entry = this.findStandardEntry();
    if (!entry) return;
    const dated = this.viewmodel.updateDirectedSchemesRetirementDate(change, entry);
    // Free management is looked at first, and `marked` stays undefined when no option is
    // subscribed.
    const marked = [dated.freeManagementDirectedScheme, ...dated.directedSchemes].find(
      (option) => option?.subscribed,
    );
    const chosen = this.state.selectedDirectedScheme;
    // A date alone is no choice: without an earlier one `selectedDirectedScheme` stays undefined.
    // Validation then needs a subscribed option, or a list without any selectable scheme, where
    // there is nothing to choose and the date can be sent by itself.
    this.choose({
      directedSchemeByProduct: this.withEntry(this.state.directedSchemeByProduct, dated),
      // The same list of conditions, so that the boxes already ticked stay ticked.
      selectedDirectedScheme: chosen && marked && { ...marked, updateConditions: chosen.updateConditions },
      allowValidation: !!marked || !dated.directedSchemes.some((scheme) => scheme.isSelectable),
    });
  }

  updateDirectedScheme(): void {
    const chosen = this.state.selectedDirectedScheme;
    // Consent is asked only for a selectable scheme. A refusal returns before `send`, so the lock
    // stays free and the employee can tick the boxes and validate again.
    if (chosen?.isSelectable && this.refuseWithoutConsent(chosen)) return;
    const entry = this.findStandardEntry();
    const updates = entry ? this.viewmodel.buildDirectedSchemeUpdateRequestInfo(entry, chosen) : [];
    this.send(updates, this.viewmodel.buildUpdateSuccessAlert());
  }

  updateInsuranceRelatedDirectedScheme(): void {
    const chosen = this.state.selectedInsuranceRelatedDirectedScheme;
    if (chosen && this.refuseWithoutConsent(chosen)) return;
    const directedSchemeId = chosen && addressedSchemeId(chosen);
    // Leaving "A" for free management sends `subscribed: false` to "A"; choosing "B" sends
    // `subscribed: true` to "B".
    const directedSchemeUpdateRequest = { subscribed: !chosen?.isFreeManagement };
    const mayTransfer = this.user.isAuthorized(FeatureCode.ARBITRATION_AND_TRANSFER);
    this.send(
      directedSchemeId ? [{ directedSchemeId, directedSchemeUpdateRequest }] : [],
      this.viewmodel.buildInsuranceRelatedDirectedSchemeUpdateSuccessAlert(chosen, mayTransfer),
    );
  }

  private choose(changes: Partial<DirectedSchemeState>): void {
    this.isStale = true;
    this.patchState({ ...changes, unexpectedError: false });
  }

  private refuseWithoutConsent(option: ManagementOption): boolean {
    // Keeping the current option needs no consent: "A" over "A" passes with unticked boxes, while
    // "B" over "A" is refused until all conditions are validated.
    const isRefused = differsFromSubscription(option) && !this.state.updateConditionsValidated;
    if (isRefused)
      this.patchState({ updateConditionsValidationError: this.viewmodel.buildOptInErrorAlert() });
    return isRefused;
  }

  private send(
    updates: readonly DirectedSchemeUpdateRequestInfo[],
    updateSuccessAlerts: Alert | undefined,
  ): void {
    // This is the write lock: a second validation is ignored until `end` or `selectProduct` clears
    // `sending`.
    if (this.sending) return;
    this.patchState({ unexpectedError: false });
    // `forkJoin` of an empty list completes without a value, so `end` would never run and the lock
    // would stay taken. This case therefore ends here, before `sending` is set.
    if (!updates.length) {
      this.patchState(VALIDATION_ENDED);
      this.bus.publish('ERROR_POPUP_EVENT');
      return;
    }
    const employeeId = this.user.requireEmployeeId();
    // Read before the requests start, so that a choice made while they run does not alter how a
    // failure is handled.
    const { selectedDirectedScheme, selectedInsuranceRelatedDirectedScheme } = this.state;
    const isChoice = !!(selectedDirectedScheme ?? selectedInsuranceRelatedDirectedScheme);
    // Each request is a write of its own, so that the failure of one does not abort the others.
    const writes = updates.map(({ directedSchemeId, directedSchemeUpdateRequest }) =>
      this.savingService
        .updateDirectedScheme(employeeId, directedSchemeId, directedSchemeUpdateRequest)
        .pipe(acceptUnreadableAnswer, this.requests.write()),
    );
    const end = (outcome: Partial<DirectedSchemeState>): void => {
      // Set after a failure too, since some of the writes may have gone through.
      this.isStale = true;
      // Compared by reference: `selectProduct` has cleared the field, or a later update has put
      // its own list there, when this outcome belongs to a former visit.
      if (this.sending === updates) {
        this.sending = undefined;
        // `outcome` is spread last, so that a failed update of dates alone can turn
        // `allowValidation` back on.
        this.patchState({ ...VALIDATION_ENDED, ...outcome });
      } else {
        this.endUpdateOfFormerVisit();
      }
    };
    // Must precede the subscription: if a write ended synchronously, `end` would not recognise its
    // own list, and the lock would be set afterwards and stay.
    this.sending = updates;
    forkJoin(writes)
      .pipe(
        // A choice has to be made again. Dates alone could not be set again, so they can still be sent.
        tap({ error: () => end({ unexpectedError: true, allowValidation: !isChoice }) }),
        this.requests.reportFailure('notice'),
      )
      .subscribe(() => end({ updateSuccessAlerts, savedRetirementDates: datesOf(updates) }));
  }

  /** A screen opened since may have read the schemes before they changed. */
  private endUpdateOfFormerVisit(): void {
    if (!this.isScreenOpen) return;
    // Closing the load first matters: `loadForScreen` returns early while a screen load is
    // running, and the answer from before the change would be kept.
    this.load.unsubscribe();
    this.loadForScreen();
  }

  private stateOf(records: readonly DirectedSchemeRecord[]): Partial<DirectedSchemeState> {
    const products = this.viewmodel.buildSchemeProductList(records);
    const only = products.length === 1 ? products[0] : undefined;
    // Read when the answer arrives, so a product selected during the load is kept. Only without a
    // selection is a single product selected automatically.
    const selection = this.state.selectedProduct;
    return {
      dataLoaded: true,
      schemeProducts: products,
      unavailableDirectedScheme: !products.length,
      hasSingleProduct: !!only,
      hasOnlyPERProducts: products.every(({ family }) => family === 'PER'),
      selectedProduct: selection ? withInsurerContract(selection, products) : only && selectionOf(only),
      directedSchemeByProduct: this.viewmodel.buildDirectedSchemesByProductId(products, records),
      insuranceRelatedDirectedSchemeByProduct: this.viewmodel.buildInsuranceRelatedDirectedSchemesByProductId(
        products,
        records,
      ),
      selectedDirectedScheme: undefined,
      allowValidation: false,
      unexpectedError: false,
      updateSuccessAlerts: undefined,
    };
  }

  private leaveUnlessShowable(): void {
    // One entry of either kind is enough. Without a selected product neither is found, and the
    // event is published.
    if (!this.findStandardEntry() && !this.findInsuranceEntry())
      this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT');
  }

  private withEntry<Entry>(entries: ReadonlyMap<string, Entry>, entry: Entry): Map<string, Entry> {
    // The map is copied because the former state still holds the old one. Callers have already
    // found an entry, which requires a selected product.
    return new Map(entries).set(this.keyOf(this.state.selectedProduct ?? {}), entry);
  }

  /**
   * Entries are found only if the selection yields the same key as the loaded product, which is
   * why a lacking contract id is filled in beforehand.
   */
  private keyOf({ code, partnerContractId }: SchemeProductSelection): string {
    return this.viewmodel.getKeyDirectedSchemeByProduct(code, partnerContractId);
  }
}

const selectionOf = ({ code, partnerContractId, isInsurance }: SchemeProductVm): SchemeProductSelection => ({
  code,
  partnerContractId,
  isInsurance,
});

/**
 * Requests without a date drop out: of two updates, one with a date, a single change remains.
 */
const datesOf = (updates: readonly DirectedSchemeUpdateRequestInfo[]): RetirementDateChange[] =>
  updates.flatMap(({ directedSchemeId, directedSchemeUpdateRequest: { retirement } }) =>
    retirement?.date
      ? { newRetirementDate: retirement.date, specificDirectedSchemeIdToUpdate: directedSchemeId }
      : [],
  );

/** Some hosts know no contract id. The code is enough when only one insurer's product has it. */
function withInsurerContract(
  selection: SchemeProductSelection,
  products: readonly SchemeProductVm[],
): SchemeProductSelection {
  if (!selection.isInsurance || selection.partnerContractId) return selection;
  // A second match makes the code ambiguous, and the selection is then returned unchanged rather
  // than tied to the first contract.
  const [match, another] = products.filter(({ isInsurance, code }) => isInsurance && code === selection.code);
  return match && !another ? selectionOf(match) : selection;
}

/** A choice withdraws the consent; a new list makes the conditions form untick its boxes with it. */
const asChosen = <O extends ManagementOption>(option: O): O => ({
  ...option,
  subscribed: true,
  updateConditions: [...option.updateConditions],
});
