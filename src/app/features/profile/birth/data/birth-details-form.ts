import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { DateHelper } from '@core/helpers/date-helper';
import { StringHelper } from '@core/helpers/string-helper';
import { FormValidators } from '@design-system/forms/form-validators';
import { SocialSecurityNumberFormatter } from '@design-system/forms/social-security-number-formatter';
import type { BirthInformationVM } from '@features/employee/public';
import {
  type BirthCityVM,
  type BirthDepartmentVM,
  type CountryVM,
  FRANCE_COUNTRY_ID,
} from '@features/reference/public';
import type { Dayjs } from 'dayjs';
import { distinctUntilChanged, map, Observable, skip, startWith } from 'rxjs';
import { BIRTH_NAME_PATTERN, formatGivenName } from '../builders/given-name';

export const MAX_NAME_LENGTH = 30;
/** The INSEE code that the API takes for a city which is not listed. */
const UNLISTED_CITY = '-1';
const NO_NUMBER = 'HAS_CERTIFIED_NO_NUMBER';

const required: ValidatorFn = (control) => Validators.required(control);
const dayOf = (date: Dayjs | null): string | undefined =>
  (date && DateHelper.formatYYYYMMDD(date)) || undefined;

/** `valueChanges` also fires for a new validation, and when the same option is chosen again. */
const changesOf = <T, K>(control: FormControl<T>, keyOf: (value: T) => K): Observable<K> =>
  control.valueChanges.pipe(startWith(control.value), map(keyOf), distinctUntilChanged(), skip(1));

/** The entries of the birth details, and how each acts on the others. */
export class BirthDetailsForm {
  readonly controls = {
    gender: new FormControl<string | null>(null, required),
    birthName: new FormControl('', [
      required,
      Validators.maxLength(MAX_NAME_LENGTH),
      Validators.pattern(BIRTH_NAME_PATTERN),
    ]),
    noMaidenName: new FormControl(false),
    birthDate: new FormControl<Dayjs | null>(null, required),
    country: new FormControl<CountryVM | null>(null, required),
    department: new FormControl<BirthDepartmentVM | null>(null, required),
    city: new FormControl(''),
    cityInseeCode: new FormControl(UNLISTED_CITY, { nonNullable: true }),
    socialSecurityNumber: new FormControl('', FormValidators.socialSecurityNumberBasic()),
    noSocialSecurityNumber: new FormControl(false),
  };
  readonly group = new FormGroup(this.controls);

  private readonly lastName: string;
  private isCompanyFrench = true;

  constructor(
    { gender, givenName, date, place, socialSecurityNumber }: BirthInformationVM,
    lastName: string,
  ) {
    this.lastName = formatGivenName(lastName);
    this.group.reset({
      gender,
      birthName: givenName,
      noMaidenName: !!givenName && givenName === this.lastName,
      birthDate: date ? DateHelper.createDate(date) : null,
      country: place?.country,
      department: place?.department,
      city: place?.city?.name,
      cityInseeCode: place?.city?.inseeCode ?? UNLISTED_CITY,
      socialSecurityNumber: new SocialSecurityNumberFormatter(socialSecurityNumber?.value).formatToDisplay(),
      noSocialSecurityNumber: socialSecurityNumber?.status === NO_NUMBER,
    });
    const { birthName, noMaidenName } = this.controls;
    if (noMaidenName.value) birthName.disable();
    // Otherwise a recorded name that is refused would lock the button without a word.
    if (givenName) birthName.markAsTouched();
    this.toggleNumber();
    this.toggleFrenchControls();
    this.wireReactions();
  }

  get isFrance(): boolean {
    return this.controls.country.value?.id === FRANCE_COUNTRY_ID;
  }

  /** "YYYY-MM-DD" */
  get birthDay(): string | undefined {
    return dayOf(this.controls.birthDate.value);
  }

  birthDayChanges(): Observable<string | undefined> {
    return changesOf(this.controls.birthDate, dayOf);
  }

  /** Gives the department's code. */
  departmentChanges(): Observable<string | undefined> {
    return changesOf(this.controls.department, (department) => department?.code);
  }

  /** Only the employees of a French company are asked for their number. */
  setCompanyFrench(isFrench: boolean): void {
    if (isFrench === this.isCompanyFrench) return;
    this.isCompanyFrench = isFrench;
    this.toggleNumber();
  }

  /** Gives a typed city the spelling and the code of the listed one, ignoring case and accents. */
  recogniseCity(cities: readonly BirthCityVM[]): void {
    const { city, cityInseeCode } = this.controls;
    if (!this.isFrance || city.pristine) return;
    const typed = StringHelper.toLowerCaseNormalized(city.value?.trim() ?? '');
    const matches = cities.filter(({ name }) => StringHelper.toLowerCaseNormalized(name) === typed);
    // Of two cities with one name, the one that was picked from the list.
    this.chooseCity(matches.find(({ inseeCode }) => inseeCode === cityInseeCode.value) ?? matches[0]);
  }

  /** Without a listed city, the text stays as it was typed. */
  chooseCity(listed?: BirthCityVM): void {
    const { city, cityInseeCode } = this.controls;
    const text = city.value ?? '';
    const name = text.trimEnd();
    // A blank behind the name stays until the field is left: another word may follow.
    if (listed && listed.name !== name) city.setValue(listed.name + text.slice(name.length));
    cityInseeCode.setValue(listed?.inseeCode ?? UNLISTED_CITY);
  }

  requireCity(): void {
    const { city } = this.controls;
    city.addValidators(required);
    city.markAsDirty();
    city.markAsTouched();
    city.updateValueAndValidity();
  }

  refuseBirthName(): void {
    const { birthName, noMaidenName } = this.controls;
    // A disabled field shows no error.
    noMaidenName.setValue(false, { emitEvent: false });
    birthName.enable();
    this.refuse(birthName, 'invalid');
  }

  refuseSocialSecurityNumber(): void {
    this.refuse(this.controls.socialSecurityNumber, 'invalidSocialSecurityNumber');
  }

  getBirthInformation(): BirthInformationVM | undefined {
    if (!this.group.valid) return undefined;
    const { gender, birthName, country, department, city, cityInseeCode } = this.group.getRawValue();
    return {
      gender: gender ?? undefined,
      givenName: birthName ?? undefined,
      date: this.birthDay,
      place: {
        country: country ?? undefined,
        department: (this.isFrance && department) || undefined,
        city: city ? { name: city, inseeCode: this.isFrance ? cityInseeCode : undefined } : undefined,
      },
      socialSecurityNumber: this.isCompanyFrench ? this.getNumber() : null,
    };
  }

  private getNumber(): BirthInformationVM['socialSecurityNumber'] {
    const { socialSecurityNumber, noSocialSecurityNumber } = this.controls;
    return noSocialSecurityNumber.value
      ? { value: null, status: NO_NUMBER }
      : { value: socialSecurityNumber.value?.replace(/\s/g, ''), status: 'VALIDATED' };
  }

  private wireReactions(): void {
    const { birthName, noMaidenName, country, department, socialSecurityNumber, noSocialSecurityNumber } =
      this.controls;
    noMaidenName.valueChanges.subscribe((isSame) => {
      birthName.reset({ value: isSame ? this.lastName : '', disabled: !!isSame });
      birthName.markAsDirty();
    });
    noSocialSecurityNumber.valueChanges.subscribe((hasNone) => {
      if (hasNone) socialSecurityNumber.reset();
      this.toggleNumber();
    });
    changesOf(country, (value) => value?.id).subscribe(() => {
      if (!this.isFrance) this.clearCity();
      this.toggleFrenchControls();
      noSocialSecurityNumber.setValue(false);
    });
    this.departmentChanges().subscribe(() => {
      this.clearCity();
      noSocialSecurityNumber.setValue(false);
    });
    this.birthDayChanges().subscribe(() => {
      const hadDepartment = department.value !== null;
      department.reset();
      // Says at once why the button has gone off.
      if (hadDepartment) department.markAsTouched();
    });
  }

  private toggleFrenchControls(): void {
    const { department, city } = this.controls;
    if (this.isFrance) department.enable();
    else department.disable();
    city.setValidators(this.isFrance ? required : null);
    city.updateValueAndValidity();
  }

  private toggleNumber(): void {
    const { socialSecurityNumber, noSocialSecurityNumber } = this.controls;
    if (this.isCompanyFrench && !noSocialSecurityNumber.value) socialSecurityNumber.enable();
    else socialSecurityNumber.disable();
  }

  private clearCity(): void {
    this.controls.city.reset('');
    this.controls.cityInseeCode.reset();
  }

  private refuse(control: FormControl, error: string): void {
    control.markAsDirty();
    control.markAsTouched();
    control.setErrors({ [error]: true });
  }
}
