/*
 * Edits a postal or tax address and tells the parent after each change whether it can be sent. The
 * countries load first, and their arrival fills the form once from `address`. Setting the country
 * then chooses the rules of the postal code and whether searches run. Typed text goes to the
 * facade, whose results come back as suggestions, and picking one writes several fields together.
 * The parent finally calls getFormData for the body.
 */
import { Component, computed, inject, input, type OnInit, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Validators } from '@angular/forms';
import { escapeHtml } from '@core/helpers/escape-html';
import type { AddressLines } from '@core/models/employee';
import { loadOnVisit } from '@core/page/load-on-visit';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { capitalizeName } from '@design-system/formatters/capitalize-name-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { OnlyDigits } from '@design-system/inputs/only-digits';
import { SuggestionField } from '@design-system/inputs/suggestion-field';
import { Select } from '@design-system/pickers/select';
import { Heading } from '@design-system/text/heading';
import type { AddressVM } from '@features/employee/public';
import type { CountryVM } from '@features/reference/public';
import { TranslatePipe } from '@ngx-translate/core';
import { AddressHelper } from '@widgets/savings/address-helper';
import { once } from 'es-toolkit';
import { tap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import type { AddressSearchResult } from '../../models/address-search-result';
import {
  createAddressForm,
  FRENCH_POSTAL_CODE_LENGTH,
  isSameAddress,
  MAX_CITY_LENGTH,
  MAX_FOREIGN_POSTAL_CODE_LENGTH,
  postalCodeRules,
  readAddressForm,
  splitStreet,
} from '../builders/address-form';

const TEXTS = 'component.profile.personal-detail.postal-detail';

/** The form of a postal or tax address. It reads `address` once, and suggests streets and towns in France. */
@Component({
  selector: 'app-update-postal-details-component',
  imports: [
    Checkbox,
    ControlError,
    ExternalLinks,
    Heading,
    Input,
    LoadState,
    OnlyDigits,
    Select,
    SuggestionField,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './update-postal-details-component.html',
})
export class UpdatePostalDetailsComponent implements OnInit {
  readonly address = input.required<AddressVM>();
  /** Without it every valid address counts as a change. */
  readonly originalFormValue = input<AddressLines | null>();
  /** Whether there is something to send. */
  readonly formValidityUpdateEvent = output<boolean>();

  private readonly form = createAddressForm();
  /**
   * The countries can be loaded again on a later visit. Filling the form a second time would
   * overwrite what the user has typed.
   */
  private readonly fillOnce = once((countries: CountryVM[]) => this.setInitialFormValues(countries));

  protected readonly facade = inject(ProfileFacade);
  protected readonly limits = {
    typedLine: 140,
    frenchCode: FRENCH_POSTAL_CODE_LENGTH,
    foreignCode: MAX_FOREIGN_POSTAL_CODE_LENGTH,
  };
  protected readonly fields = this.form.controls;
  protected readonly lines = this.fields.postalAddress.controls;
  protected readonly texts = TEXTS;
  protected readonly optionalLines = [
    { name: 'line-2', control: this.lines.second },
    { name: 'line-3', control: this.lines.third },
  ];
  /**
   * Computed because the messages come with the address, whose limit differs by kind. The keys are
   * the names Angular gives to the errors of its validators.
   */
  protected readonly lineErrors = computed(() => ({
    required: this.address().emptyAddressMessage,
    maxlength: this.address().longAddressMessage,
  }));
  /**
   * `pattern` can arise only under the French rules and `maxlength` only under the foreign ones;
   * see postalCodeRules.
   */
  protected readonly postalCodeErrors = {
    required: `${TEXTS}.empty-postal-code`,
    pattern: `${TEXTS}.long-french-postal-code`,
    maxlength: `${TEXTS}.long-foreign-postal-code`,
  };
  protected readonly cityErrors = { required: `${TEXTS}.empty-city`, maxlength: `${TEXTS}.long-city` };
  protected readonly isFrance = signal(false);
  protected readonly showPostalAddress = toSignal(this.fields.taxAddressSameAsAddress.valueChanges);

  protected readonly countries = loadOnVisit(() => this.facade.loadCountries().pipe(tap(this.fillOnce)));
  /**
   * Undefined until the list has arrived. Entries without an id are left out, since the id is the
   * value the form stores.
   */
  protected readonly countryOptions = computed(() =>
    this.countries
      .value()
      ?.filter(({ id }) => id)
      .map(({ id, label }) => ({ id, label: capitalizeName(label) })),
  );

  /**
   * With requireSync both streams must give a value on subscription, or toSignal throws while the
   * component is created.
   */
  private readonly foundStreets = toSignal(this.facade.filteredStreets$, { requireSync: true });
  private readonly foundTowns = toSignal(this.facade.filteredCities$, { requireSync: true });
  protected readonly streets = computed(() =>
    this.foundStreets().map((value) => ({
      value,
      label: [value.name, value.postcode, value.city].join(' '),
      detail: value.context,
    })),
  );
  /**
   * The same towns serve two fields, each label starting with what is typed there: "35000, RENNES"
   * for the code and "RENNES, 35000" for the city.
   */
  protected readonly townsByCode = computed(() =>
    this.foundTowns().map((value) => ({ value, label: `${value.postcode}, ${value.city}` })),
  );
  protected readonly townsByName = computed(() =>
    this.foundTowns().map((value) => ({ value, label: `${value.city}, ${value.postcode}` })),
  );

  /**
   * The result is markup, so each text is escaped before it is put together: a line such as
   * <b>A</b> appears as typed. Without lines the result is empty.
   */
  protected readonly postalAddressHtml = computed(() => {
    const { lines = [], zipCode, city, country } = this.address().addressVM ?? {};
    if (!lines.length) return '';
    return AddressHelper.parseAddressVM({
      lines: lines.map((line) => escapeHtml(line)),
      ...escapeHtml({ zipCode, city }),
      country: escapeHtml({ label: country?.label }),
    });
  });

  /**
   * Both subscriptions must exist before the first fill, which relies on them to set the postal
   * code rules and to report the first validity.
   */
  constructor() {
    this.fields.postalCountry.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((id) => this.updateSelectedCountry(id));
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.formValidityUpdate());
  }

  ngOnInit(): void {
    this.facade.loadStreets('');
  }

  /** The body to send. Also keeps the entries, for a visit that follows a change left unfinished. */
  getFormData(): AddressLines {
    const body = this.getFormValues();
    // The kept copy has the shape of a view model, which holds a whole country rather than its id.
    // The entries are spread after the address, so they replace its old values.
    const { countryId, ...entries } = body;
    const country = this.countries.value()?.find(({ id }) => id === countryId);
    this.facade.saveBackupAddress({ ...this.address(), ...entries, country });
    return body;
  }

  getFormValues(): AddressLines {
    return readAddressForm(this.form);
  }

  /**
   * The postal code entered so far goes along with the street text, to narrow the search.
   */
  protected searchStreets(text: string): void {
    if (this.isFrance()) this.facade.loadStreetsForPostalCode(text, this.fields.postalCode.value ?? '');
  }

  protected searchCities(text: string): void {
    if (this.isFrance()) this.facade.loadCities(text);
  }

  /**
   * Abroad, anything but letters without accents, digits and blanks is removed, so EC1-A 1 becomes
   * EC1A 1. No towns are searched there.
   */
  protected onPostalCodeInput(text: string): void {
    if (this.isFrance()) this.facade.loadCities(text);
    else this.fields.postalCode.setValue(text.replace(/[^a-z\d ]/gi, ''));
  }

  /**
   * A long street fills two lines: 36 characters whose last fitting blank is at index 27 become 27
   * and 9. The third line is emptied so that nothing of the former address remains, then code and
   * city follow from the same result.
   */
  protected onAddressAutocomplete(street: AddressSearchResult): void {
    const [first, second] = splitStreet(street.name ?? '');
    this.fields.postalAddress.setValue({ first, second, third: '' });
    this.onCityAutocomplete(street);
  }

  /**
   * Patches only these two fields, in one step, so lines and country stay. A city name is cut at
   * 32 characters, which keeps it within the rule of the field.
   */
  protected onCityAutocomplete({ postcode, city }: AddressSearchResult): void {
    this.form.patchValue({ postalCode: postcode, postalCity: city.slice(0, MAX_CITY_LENGTH) });
  }

  /**
   * Runs when the countries arrive, since the country is set only if the list contains it.
   * Otherwise it becomes null, and the required rule keeps the form invalid.
   */
  private setInitialFormValues(countries: readonly CountryVM[]): void {
    const address = this.address();
    const { taxAddressSameAsAddress, maxLengthAddress } = address;
    // A tax address that equals the postal one starts with blank fields and France, so unticking
    // the box doesn't offer the postal address as a separate entry.
    const own: Partial<AddressVM> = taxAddressSameAsAddress ? {} : address;
    const [first = '', second = '', third = ''] = own.lines ?? [];
    const countryId = own.country?.id ?? AddressHelper.FRANCE_COUNTRY_CODE;
    // The limit comes with the address, so createAddressForm can't set it. New validators take
    // effect at the next check, which the setValue below brings about.
    for (const line of Object.values(this.lines)) line.addValidators(Validators.maxLength(maxLengthAddress));
    // Fields are set in the order written here. The code must come before the country, whose
    // change handler checks the code already in the field and marks it if it breaks the rules.
    this.form.setValue({
      postalAddress: { first, second, third },
      postalCode: own.zipCode ?? '',
      postalCity: own.city ?? '',
      postalCountry: countries.find(({ id }) => id === countryId)?.id ?? null,
      taxAddressSameAsAddress,
    });
    // A recorded text that breaks a rule would keep the button off without a word.
    for (const field of [...Object.values(this.lines), this.fields.postalCity]) {
      // Empty fields stay unmarked, so a first entry doesn't open with errors. The postal code is
      // absent from the loop because updateSelectedCountry takes care of it.
      if (field.value && field.invalid) field.markAsTouched();
    }
  }

  /**
   * Runs on each change of country, the first fill included, and switches the form between French
   * and foreign rules. A null country counts as foreign.
   */
  private updateSelectedCountry(id: string | null): void {
    const { postalCode } = this.fields;
    this.isFrance.set(id === AddressHelper.FRANCE_COUNTRY_CODE);
    this.facade.resetGouvDatas();
    postalCode.setValidators(postalCodeRules(this.isFrance()));
    // New rules don't check the present value by themselves. `onlySelf` keeps this check from
    // going up to the form, which is updated right after by the change of country and then sees
    // the new state.
    postalCode.updateValueAndValidity({ onlySelf: true });
    // Shows the error at once when a code no longer fits, as with EC1A 1 after a switch to France.
    // An empty code stays quiet.
    if (postalCode.value && postalCode.invalid) postalCode.markAsTouched();
  }

  /**
   * Called after the form has updated its own validity, so `valid` is current here. An address set
   * back to its original values turns the answer to false again.
   */
  private formValidityUpdate(): void {
    const original = this.originalFormValue();
    const body = this.getFormValues();
    const hasChanged = !original || !isSameAddress(body, original);
    // If the tax address is the postal one, the fields aren't shown and may be empty, so their
    // validity doesn't count. A change is still needed unless there is no original.
    this.formValidityUpdateEvent.emit(
      hasChanged && (this.form.valid || body.taxAddressSameAsAddress === true),
    );
  }
}
