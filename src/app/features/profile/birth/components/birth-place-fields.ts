import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { DateHelper } from '@core/helpers/date-helper';
import { ControlError } from '@design-system/inputs/control-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { SuggestionField } from '@design-system/inputs/suggestion-field';
import { Select } from '@design-system/pickers/select';
import type { BirthDepartmentVM, CountryVM } from '@features/reference/public';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, debounceTime, EMPTY, filter, merge, Observable, Subject, switchMap, tap } from 'rxjs';
import type { BirthDetailsForm } from '../data/birth-details-form';
import { BirthInformationFacade } from '../data/birth-information-facade';

const TEXTS = 'component.employee.birth-information.update-form';
const ERRORS = 'component.employee.birth-information.update-error';
const TYPING_PAUSE = 100;

/** Country, department and city of birth. The French lists are those of the day of birth. */
@Component({
  selector: 'app-birth-place-fields',
  imports: [ControlError, Input, Select, SuggestionField, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-5' },
  template: `
    @let controls = form().controls;
    <app-select
      dataTestId="country"
      [label]="('${TEXTS}.country' | translate) + ' (*)'"
      [sheetTitle]="'${TEXTS}.country' | translate"
      [control]="controls.country"
      [items]="countries()"
      [compareWith]="compareCountries"
    >
      <app-control-error [control]="controls.country" [texts]="{ required: '${ERRORS}.country-required' }" />
    </app-select>
    @if (isFrance()) {
      <app-select
        dataTestId="department"
        [label]="'${TEXTS}.department' | translate"
        [sheetTitle]="'${TEXTS}.department' | translate"
        [control]="controls.department"
        [items]="departments()"
        [compareWith]="compareDepartments"
      >
        <app-control-error
          [control]="controls.department"
          [texts]="{ required: '${ERRORS}.department-required' }"
        />
      </app-select>
      <!-- Material's autocomplete would take the page over its size budget. -->
      @defer (on immediate) {
        <app-suggestion-field
          label="${TEXTS}.city"
          dataTestId="city"
          [control]="controls.city"
          [suggestions]="citySuggestions()"
          [filter]="true"
          [highlightFirst]="true"
          [clearable]="true"
          (typed)="onCityTyped()"
          (chosen)="form().chooseCity($event)"
        >
          <app-control-error [control]="controls.city" [texts]="cityErrors" />
        </app-suggestion-field>
      } @error {
        <app-input name="city" label="${TEXTS}.city" [control]="controls.city" (input)="onCityTyped()">
          <app-control-error [control]="controls.city" [texts]="cityErrors" />
        </app-input>
      }
    } @else {
      <app-input name="city" label="${TEXTS}.city" autocomplete="off" [control]="controls.city">
        <app-control-error [control]="controls.city" [texts]="cityErrors" />
      </app-input>
    }
  `,
})
export class BirthPlaceFields {
  readonly form = input.required<BirthDetailsForm>();

  private readonly facade = inject(BirthInformationFacade);
  private readonly cities = toSignal(this.facade.departmentCities$, { requireSync: true });
  private readonly cityTyped = new Subject<void>();

  protected readonly countries = toSignal(this.facade.countries$);
  protected readonly departments = toSignal(this.facade.frenchDepartments$);
  protected readonly citySuggestions = computed(() =>
    this.cities().map((city) => ({ value: city, label: city.name })),
  );
  protected readonly isFrance = fromControl(
    computed(() => this.form().controls.country),
    () => this.form().isFrance,
  );
  protected readonly cityErrors = { required: `${ERRORS}.city-required` };
  protected readonly compareCountries = (a: CountryVM, b: CountryVM | null) => a.id === b?.id;
  protected readonly compareDepartments = (a: BirthDepartmentVM, b: BirthDepartmentVM | null) =>
    a.code === b?.code;

  constructor() {
    toObservable(this.form)
      .pipe(
        switchMap((form) => merge(this.followBirthDay(form), this.followDepartment(form))),
        takeUntilDestroyed(),
      )
      .subscribe();
    this.cityTyped
      .pipe(debounceTime(TYPING_PAUSE), takeUntilDestroyed())
      .subscribe(() => this.form().recogniseCity(this.cities()));
  }

  protected onCityTyped(): void {
    // At once: the code of the last city must not leave with another name.
    this.form().chooseCity();
    this.cityTyped.next();
  }

  /** A failed load leaves the departments of the last date to choose from. */
  private followBirthDay(form: BirthDetailsForm): Observable<unknown> {
    return form.birthDayChanges().pipe(
      filter(Boolean),
      switchMap((day) => this.facade.loadFrenchDepartments(day).pipe(catchError(() => EMPTY))),
    );
  }

  private followDepartment(form: BirthDetailsForm): Observable<unknown> {
    return form.departmentChanges().pipe(
      switchMap((code) =>
        this.facade.loadFrenchCitiesForDepartment(
          code,
          form.birthDay ?? DateHelper.formatYYYYMMDD(new Date()),
        ),
      ),
      // The city may have been typed while its list was on the way.
      tap((cities) => form.recogniseCity(cities)),
    );
  }
}
