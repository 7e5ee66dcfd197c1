/*
 * Gives the profile pages, and the features that lead to them, a single entry point. Most members
 * pass calls on to the parts for bank, address, contact, search and reference data, or are
 * getters, setters and streams made from one field of `ProfileStore`, which is how pages hand
 * values to each other. The logic kept here decides whether return routes are still valid, resets
 * the shared state, forces a reload of the employee's data and stores the cards.
 */
import { inject, Injectable } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import type { AddressLines } from '@core/models/employee';
import { NavigationService } from '@core/navigation/navigation-service';
import { SessionCacheHelper } from '@core/storage/session-cache-helper';
import { EmployeeDetailsFacade, EmployeeFacade } from '@features/employee/public';
import { SettingFacade } from '@features/reference/public';
import { ProfileCardFactory } from '../builders/profile-card-factory';
import { AddressSearchStore } from './address-search-store';
import { ProfileAddress } from './profile-address';
import { ProfileBank } from './profile-bank';
import { ProfileContact } from './profile-contact';
import { ProfileStore } from './profile-store';

/** Routes are held with or without their leading slash and query. */
const pathOf = (address?: string | null) => address?.replace(/^\/|[?#].*$/g, '');

/**
 * What the profile pages call, and the features that send the employee to them. A load or write that returns a
 * stream sends when it is subscribed: it is made for `loadOnVisit` or `createWrite`.
 */
@Injectable({ providedIn: 'root' })
export class ProfileFacade {
  /**
   * The injected fields must stay above the members that follow. Field initialisers run from top
   * to bottom, and lines such as `this.store.setterOf(...)` use them straight away.
   */
  private readonly store = inject(ProfileStore);
  private readonly bank = inject(ProfileBank);
  private readonly address = inject(ProfileAddress);
  private readonly contact = inject(ProfileContact);
  private readonly bus = inject(EventBus);
  private readonly search = inject(AddressSearchStore);
  private readonly cardFactory = inject(ProfileCardFactory);
  private readonly employee = inject(EmployeeFacade);
  private readonly details = inject(EmployeeDetailsFacade);
  private readonly settings = inject(SettingFacade);
  private readonly navigation = inject(NavigationService);
  private readonly user = inject(UserProvider);

  /**
   * Silent until `loadManageProfileCards` has stored a first list. A subscriber that already has
   * cards also receives the null that `init` puts back, so it must be able to handle null.
   */
  readonly cards$ = this.store.fromFirstValue('cards');
  readonly employeeDataLoadStatus$ = this.employee.employeeDataLoadStatus$;

  // Reference data
  readonly countries$ = this.settings.countries$;
  readonly currencies$ = this.settings.currencies$;
  readonly countriesLoaded$ = this.settings.countriesLoaded$;
  /**
   * The arrow calls the method on its own object; a bare reference to an ordinary method would
   * lose `this`.
   */
  readonly loadCountries = () => this.settings.loadCountries();
  readonly loadCurrencies = () => this.settings.loadCurrencies();

  // Bank account
  readonly bankDetails$ = this.details.bankDetails$;
  readonly bankDetailsData$ = this.bank.bankDetailsData$;
  readonly updateBankDetailsData$ = this.store.fromFirstValue('updateBankDetailsData');
  readonly getBankDetails = () => this.details.getBankDetails();
  readonly loadBankDetails = this.bank.loadBankDetails;
  /**
   * Only holds the edited details in the store, for `updateBankDetailsData$`; it sends nothing.
   */
  readonly updateBankDetails = this.store.setterOf('updateBankDetailsData');
  readonly putBankDetails = this.bank.putBankDetails;

  // Addresses and birth
  readonly postalAddress$ = this.address.postalAddress$;
  /**
   * Uses `select` without the gate of `fromFirstValue`, so that a subscriber also learns at the
   * start that no sent address is held.
   */
  readonly updatedAddress$ = this.store.select('updatedAddress');
  readonly getUpdatedAddress = this.store.getterOf('updatedAddress');
  readonly saveOriginalAddress = this.store.setterOf('originalAddress');
  readonly getOriginalAddress = this.store.getterOf('originalAddress');
  readonly saveBackupAddress = this.store.setterOf('backupAddressVm');
  readonly getBackupAddress = this.store.getterOf('backupAddressVm');
  readonly resetWipAddress = this.address.resetWipAddress;
  readonly putAddressDataData = this.address.putAddressDataData;
  readonly cancelAddressChangeRequest = this.address.cancelAddressChangeRequest;
  /** Starts with the address held from an earlier load; `loadTaxAddress` gives the fresh one only. */
  readonly taxAddress$ = this.details.employeeTaxAddress$;
  readonly loadTaxAddress = () => this.details.loadTaxAddress();
  readonly putTaxAddress = (body: AddressLines) => this.details.putTaxAddress(body);
  readonly birthInformation$ = this.details.birthInformation$;
  readonly loadBirthInformation = () => this.details.loadBirthInformation();

  // Address search: takes texts as they were typed, and sends at once
  readonly filteredStreets$ = this.search.select('streets');
  readonly filteredCities$ = this.search.select('cities');
  readonly loadStreets = (text: string) => this.search.loadStreets(text);
  readonly loadStreetsForPostalCode = (text: string, postalCode: string) =>
    this.search.loadStreetsForPostalCode(text, postalCode);
  readonly loadCities = (text: string) => this.search.loadCities(text);
  readonly resetGouvDatas = () => this.search.resetDatas();

  // Contact
  readonly personalEmail$ = this.store.fromFirstValue('personalEmail');
  /**
   * Changes the value in the store only. `updateEmployeeData` is the member that writes an e-mail
   * to the employee's record, and it then updates this same field.
   */
  readonly setPersonalEmail = this.store.setterOf('personalEmail');
  readonly getPersonalEmail = this.store.getterOf('personalEmail');
  readonly initialisePersonalEmail = this.contact.initialisePersonalEmail;
  readonly getPersonalPhone = this.contact.getPersonalPhone;
  readonly updateEmployeeData = this.contact.updateEmployeeData;
  readonly updateRescueEmail = this.contact.updateRescueEmail;
  readonly deleteRescueEmail = this.contact.deleteRescueEmail;
  readonly deleteNoRescueEmailWarning = this.contact.deleteNoRescueEmailWarning;
  /**
   * A boolean is never null, so `fromFirstValue` would hold nothing back here and plain `select`
   * is enough.
   */
  readonly showMobileDeleteRescueMailModal$ = this.store.select('showMobileDeleteRescueMailModal');
  readonly setShowMobileDeleteRescueMailModal = this.store.setterOf('showMobileDeleteRescueMailModal');
  readonly preferences$ = this.employee.preferences$;
  readonly loadPreferences = this.contact.loadPreferences;
  readonly updateEmployeePreferences = this.contact.updateEmployeePreferences;

  // Notices: the page that shows a notification sets it back to null
  readonly otpSuccessNotification$ = this.store.fromFirstValue('otpSuccessNotification');
  /**
   * Takes null as well as an alert: `injectProfileNotice` sets the field back to null as soon as
   * it has passed a notice on, so that the next visit does not show it again.
   */
  readonly setOtpSuccessNotification = this.store.setterOf('otpSuccessNotification');
  readonly connectionAndSecurityNotification$ = this.store.fromFirstValue(
    'connectionAndSecurityNotification',
  );
  readonly setConnectionAndSecurityNotification = this.store.setterOf('connectionAndSecurityNotification');
  readonly cancelAddressChangeRequestSuccessNotification$ = this.store.fromFirstValue(
    'cancelAddressChangeRequestNotification',
  );
  readonly setCancelAddressChangeRequestSuccessNotification = this.store.setterOf(
    'cancelAddressChangeRequestNotification',
  );
  readonly preferencesSuccessNotification$ = this.store.fromFirstValue('preferencesSuccessNotification');
  /**
   * Can only clear the field. The alert itself is stored by `updateEmployeePreferences`, once the
   * new preferences have been accepted.
   */
  readonly resetPreferencesSuccessNotification = () =>
    this.store.patchState({ preferencesSuccessNotification: null });

  // Return routes
  readonly setBackRoute = this.store.setterOf('backRoute');
  /**
   * Reads the store at the time of the call; a caller that keeps the result does not see a later
   * change.
   */
  readonly getBackRoute = this.store.getterOf('backRoute');
  readonly setAfterSuccessRoute = this.store.setterOf('afterSuccessRoute');
  readonly getAfterSuccessRoute = this.store.getterOf('afterSuccessRoute');

  /** For an update page that opens: routes left by an earlier flow must not decide where this change ends. */
  dropStaleReturnRoutes(): void {
    // Compared without slash and query: an opener `/transaction/synthesis?step=2` becomes
    // `transaction/synthesis` and matches a route held in that form, so the routes stay. An opener
    // `/profile/bank-details` matches neither, and both are cleared.
    const opener = pathOf(this.navigation.getPreviousRouteUrl());
    const routes = [this.getBackRoute(), this.getAfterSuccessRoute()];
    // One match keeps both routes, even if the other one differs. The test of `opener` comes first
    // because `pathOf` gives `undefined` for a null route as well as for an unknown opener, and
    // the two would otherwise count as equal.
    if (opener && routes.some((route) => pathOf(route) === opener)) return;
    this.store.patchState({ backRoute: null, afterSuccessRoute: null });
  }

  /**
   * Sets every field back to its initial value, notifications and return routes included. A notice
   * that no page has shown yet is lost, so whoever still needs one must read it before this call.
   */
  init(): void {
    this.store.init();
  }

  /**
   * Resets the same fields as `init` except the four notifications, and then has the employee's
   * data loaded again.
   */
  initWeb(): void {
    this.store.initWeb();
    this.forceReloadEmployeeData();
  }

  /** For a change that no request of the app has made. */
  forceReloadEmployeeData(): void {
    // The cache goes first: a listener that loads again on the event below must not find the old
    // entry there.
    SessionCacheHelper.invalidateEmployeeCache(this.user.requireEmployeeId());
    this.bus.publish('WRITE_ENDED', 'employees');
  }

  /**
   * Builds the cards from the rights and warnings known at this moment and does not follow them.
   * The caller has to call it again when they change, as `ProfilePage` does.
   */
  loadManageProfileCards(): void {
    const cards = this.cardFactory.buildProfileCards();
    // With no cards the store is left as it was, so a list stored earlier stays in place and the
    // notice is the only effect.
    if (cards.length) this.store.patchState({ cards });
    else this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', { errorMessage: 'error.page.not-available' });
  }
}
