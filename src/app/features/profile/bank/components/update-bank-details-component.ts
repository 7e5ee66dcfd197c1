/*
 * Builds the form for a new bank account, shows it, and tells the page whether its entries are
 * valid and changed. The facade's record becomes a BankDetailsForm through a linked signal; the
 * template binds to its controls, and the status stream of its group feeds two public signals.
 * Typing doesn't write to the store, so the page has to call updateBankDetails() before it sends a
 * request.
 */
import { Component, computed, inject, linkedSignal, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { capitalizeName } from '@design-system/formatters/capitalize-name-pipe';
import { ControlError } from '@design-system/inputs/control-error';
import { FieldError } from '@design-system/inputs/field-error';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Select } from '@design-system/pickers/select';
import { Paragraph } from '@design-system/text/paragraph';
import type { BankDetailsType, BankDetailsVM } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, forkJoin, map, startWith, switchMap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { BankDetailsForm } from '../data/bank-details-form';
import { BankAccountFields } from './bank-account-fields';

const TEXTS = 'component.profile.bank-details';

/**
 * The Record type makes a label compulsory for each BankDetailsType, so a new format doesn't
 * compile until it has one here.
 */
const TYPE_LABELS: Readonly<Record<BankDetailsType, string>> = {
  IBAN: `${TEXTS}.iban`,
  ACCOUNT_NUMBER: `${TEXTS}.account-number`,
  ACCOUNT_NUMBER_WITH_BIC: `${TEXTS}.account-number-with-bic`,
  UNKNOWN: '',
};

/** The form of a change of bank account. Its page sends it. */
@Component({
  selector: 'app-update-bank-details-component',
  imports: [
    BankAccountFields,
    ControlError,
    FieldError,
    LoadState,
    MatRadioGroup,
    Paragraph,
    RadioButton,
    ReactiveFormsModule,
    Select,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <app-load-state [load]="lists">
      @if (form(); as form) {
        <div class="mt-1 mb-6 grid gap-2">
          <app-paragraph>{{ '${TEXTS}.update.explanation-1' | translate }}</app-paragraph>
          <app-paragraph weight="bold">{{ '${TEXTS}.update.explanation-2' | translate }}</app-paragraph>
          <app-paragraph color="grey">{{ '${TEXTS}.update.explanation-3' | translate }}</app-paragraph>
        </div>
        <div class="grid grid-cols-1 gap-5">
          <app-select
            itemValueProperty="id"
            dataTestId="bank-country"
            [label]="'${TEXTS}.bank-country' | translate"
            [sheetTitle]="'${TEXTS}.bank-country' | translate"
            [control]="form.controls.bankCountry"
            [items]="countries()"
          >
            <!-- Otherwise the button would stay off without a word. -->
            @if (form.selectedCountry() && !form.formats().length) {
              <app-field-error>{{ '${TEXTS}.update.error.closed-country' | translate }}</app-field-error>
            }
          </app-select>
          @if (form.formats().length > 1) {
            <div class="field">
              <span id="bank-format" class="label">{{ '${TEXTS}.type' | translate }}</span>
              <mat-radio-group
                class="grid gap-2"
                aria-labelledby="bank-format"
                [formControl]="form.controls.type"
              >
                @for (format of form.formats(); track $index) {
                  <app-radio-button [value]="format" [label]="typeLabels[format]" [outline]="true" />
                }
              </mat-radio-group>
            </div>
          }
          @if (form.selectedCountry()) {
            <app-bank-account-fields [form]="form" />
            <app-select
              itemValueProperty="code"
              dataTestId="currency"
              [label]="'${TEXTS}.currency' | translate"
              [sheetTitle]="'${TEXTS}.currency' | translate"
              [control]="form.controls.currency"
              [items]="lists.value()?.currencies"
            >
              @if (form.selectedCountry()?.bankSetting?.euroMandatory) {
                <p class="hint">{{ '${TEXTS}.update.euro-only' | translate }}</p>
              }
              <app-control-error
                [control]="form.controls.currency"
                [texts]="{ required: '${TEXTS}.update.error.currency-required' }"
              />
            </app-select>
          }
        </div>
      }
    </app-load-state>
  `,
})
export class UpdateBankDetailsComponent {
  private readonly facade = inject(ProfileFacade);
  private readonly knownCountries = toSignal(this.facade.countries$, { initialValue: [] });

  protected readonly typeLabels = TYPE_LABELS;
  /**
   * forkJoin gives its value once both requests have completed and fails when either does, so one
   * load state covers both. The template takes only the currencies from this result; the countries
   * are read from countries$.
   */
  protected readonly lists = loadOnVisit(() =>
    forkJoin({ countries: this.facade.loadCountries(), currencies: this.facade.loadCurrencies() }),
  );
  /**
   * An entry without an id is left out, as the select works with the id. Names are capitalised in
   * copies, while the form gets the original CountryVM objects and passes their labels on
   * unchanged.
   */
  protected readonly countries = computed(() =>
    this.knownCountries()
      .filter(({ id }) => id)
      .map(({ id, label }) => ({ id, label: capitalizeName(label) })),
  );

  /** A newer record fills the form again, unless the employee has changed something. */
  protected readonly form = linkedSignal<BankDetailsVM | undefined, BankDetailsForm | undefined>({
    source: toSignal(this.facade.bankDetailsData$),
    computation: (record, previous) => {
      // The form on screen, if there is one. With changes in it, it survives even a record that
      // becomes undefined; without changes it gives way to a fresh form, or to nothing when there
      // is no record.
      const shown = previous?.value;
      // Only a new record may run this again. The countries are read here too, and without
      // untracked() a new list of them would rebuild the form.
      return untracked(() =>
        shown?.hasFormChanges ? shown : record && new BankDetailsForm(record, this.knownCountries()),
      );
    },
  });

  /**
   * switchMap lets go of the old form's stream when a new form takes its place. statusChanges
   * speaks only on the next change, so startWith(null) supplies the state of a form just built. It
   * emits after a revalidation even if the status is the same, so hasFormChanges can be read along
   * with it. Until a form exists, both values are false.
   */
  private readonly state = toSignal(
    toObservable(this.form).pipe(
      filter(Boolean),
      switchMap((form) =>
        form.group.statusChanges.pipe(
          startWith(null),
          map(() => ({ isValid: form.group.valid, isModified: form.hasFormChanges })),
        ),
      ),
    ),
    { initialValue: { isValid: false, isModified: false } },
  );
  readonly isValid = computed(() => this.state().isValid);
  readonly isFormDataModified = computed(() => this.state().isModified);

  /** Hands the entries to the store, from which both requests are built. */
  updateBankDetails(): void {
    // getBankDetails() builds a new object, so later typing doesn't alter what the store was
    // given. Without a form the store gets null.
    this.facade.updateBankDetails(this.form()?.getBankDetails() ?? null);
  }
}
