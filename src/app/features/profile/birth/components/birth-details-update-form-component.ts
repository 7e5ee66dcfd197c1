import { Component, effect, inject, input, output, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { UserProvider } from '@core/context/user-provider';
import { DecimalHelper } from '@core/helpers/decimal-helper';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { Checkbox } from '@design-system/inputs/checkbox';
import { ControlError } from '@design-system/inputs/control-error';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Paragraph } from '@design-system/text/paragraph';
import type { BirthInformationVM } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { DateField } from '@widgets/dates/date-field';
import dayjs from 'dayjs';
import { forkJoin, map, Observable, of, startWith, switchMap, take, withLatestFrom } from 'rxjs';
import { BirthDetailsForm, MAX_NAME_LENGTH } from '../data/birth-details-form';
import { BirthInformationFacade } from '../data/birth-information-facade';
import { BirthPlaceFields } from './birth-place-fields';
import { SocialSecurityNumberField } from './social-security-number-field';

const TEXTS = 'component.employee.birth-information.update-form';
const ERRORS = 'component.employee.birth-information.update-error';

/** The form of the birth details. Its page sends it, and reports what the API refuses. */
@Component({
  selector: 'app-birth-details-update-form-component',
  imports: [
    BirthPlaceFields,
    Checkbox,
    ControlError,
    DateField,
    Input,
    LoadState,
    MatRadioGroup,
    Paragraph,
    RadioButton,
    ReactiveFormsModule,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  providers: provideDatePicker(DayDateFormats),
  host: { class: 'block' },
  template: `
    <app-load-state [load]="load">
      @if (load.value(); as loaded) {
        @let controls = loaded.form.controls;
        <div class="mt-1 grid grid-cols-1 gap-5">
          <div class="field">
            <span id="birth-gender" class="label">{{ '${TEXTS}.gender' | translate }}</span>
            <mat-radio-group
              class="flex flex-wrap gap-3 *:min-w-0 *:flex-[1_1_9rem]"
              data-testid="gender"
              aria-labelledby="birth-gender"
              [formControl]="controls.gender"
            >
              <app-radio-button value="MALE" label="${TEXTS}.male-gender" [outline]="true" />
              <app-radio-button value="FEMALE" label="${TEXTS}.female-gender" [outline]="true" />
            </mat-radio-group>
          </div>
          <div>
            <app-input
              name="birthName"
              label="${TEXTS}.birth-name"
              dataTestId="birth-name"
              autocomplete="off"
              [control]="controls.birthName"
              [maxLength]="maxNameLength"
            >
              <app-control-error [control]="controls.birthName" [texts]="nameErrors" />
            </app-input>
            <app-checkbox
              class="mt-3 wrap-anywhere"
              label="${TEXTS}.same-name"
              [control]="controls.noMaidenName"
            />
          </div>
          <app-date-field
            label="${TEXTS}.birth-date"
            dataTestId="birth-date"
            outOfRangeText="${ERRORS}.birth-date-incorrect"
            [control]="controls.birthDate"
            [min]="minDate"
            [max]="maxDate"
          >
            <app-control-error
              [control]="controls.birthDate"
              [texts]="{ matDatepickerParse: null, required: '${ERRORS}.birth-date-required' }"
            />
          </app-date-field>
          <app-birth-place-fields [form]="loaded.form" />
          @if (loaded.isCompanyFrench) {
            <div>
              <app-social-security-number-field
                [control]="controls.socialSecurityNumber"
                (typed)="resetIncorrectSocialSecurityNumberResponse.emit()"
              />
              <app-checkbox
                class="mt-3 wrap-anywhere"
                label="${TEXTS}.no-social-security-number"
                [control]="controls.noSocialSecurityNumber"
              />
            </div>
          }
          <app-paragraph variant="p2" color="grey">{{
            '${TEXTS}.obsolete-country' | translate
          }}</app-paragraph>
        </div>
      }
    </app-load-state>
  `,
})
export class BirthDetailsUpdateFormComponent {
  readonly incorrectSocialSecurityNumberResponse = input(false);
  readonly resetIncorrectSocialSecurityNumberResponse = output();

  private readonly facade = inject(BirthInformationFacade);
  private readonly lastName = inject(UserProvider).getUserData()?.lastName ?? '';
  /** Built once, so that the entries outlive a failed reload of the lists. */
  private readonly form$ = this.facade.birthInformation$.pipe(
    withLatestFrom(this.facade.birthInformationToCertify$),
    take(1),
    map(
      ([recorded, toCertify]) => (this.form ??= new BirthDetailsForm(toCertify ?? recorded, this.lastName)),
    ),
  );
  private form?: BirthDetailsForm;

  protected readonly load = loadOnVisit(() => this.form$.pipe(switchMap((form) => this.prepare(form))));
  protected readonly minDate = dayjs().subtract(120, 'year');
  protected readonly maxDate = dayjs().subtract(14, 'year');
  protected readonly maxNameLength = MAX_NAME_LENGTH;
  protected readonly nameErrors = {
    required: `${ERRORS}.birth-name-required`,
    pattern: `${ERRORS}.birth-name-invalid-pattern`,
    maxlength: `${ERRORS}.birth-name-too-long`,
    invalid: `${ERRORS}.birth-name-invalid`,
  };

  /** True until the company is known: it decides whether a number is asked for. */
  readonly invalidForm$ = toObservable(this.load.value).pipe(
    switchMap((loaded) => (loaded ? DecimalHelper.isInvalid(loaded.form.group) : of(true))),
    startWith(true),
  );
  readonly isInvalid = toSignal(this.invalidForm$, { requireSync: true });

  constructor() {
    effect(() => {
      if (this.incorrectSocialSecurityNumberResponse())
        untracked(() => this.form?.refuseSocialSecurityNumber());
    });
  }

  getBirthInformation(): BirthInformationVM | undefined {
    return this.load.value()?.form.getBirthInformation();
  }

  requireCity(): void {
    this.form?.requireCity();
  }

  refuseBirthName(): void {
    this.form?.refuseBirthName();
  }

  private prepare(form: BirthDetailsForm): Observable<{ form: BirthDetailsForm; isCompanyFrench: boolean }> {
    return forkJoin([
      this.facade.loadInitialFormData(form.controls.department.value?.code, form.birthDay),
      this.facade.loadCompany(),
    ]).pipe(
      map(([, company]) => {
        const isCompanyFrench = !!company.isFrench;
        form.setCompanyFrench(isCompanyFrench);
        return { form, isCompanyFrench };
      }),
    );
  }
}
