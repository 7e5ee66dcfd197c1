/*
 * Shows the birth details of the employee as rows of a detail card and reports a click on its edit
 * button. Data comes from a stream of the facade, while `load` asks the facade to fetch it and
 * tells the template how that goes. Rows win over the load state, so details already present stay
 * visible during a new load. When there are no rows and nothing is loading, the template renders
 * nothing.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { Texts } from '@design-system/formatters/texts';
import { BirthInformationFactory, type BirthInformationVM } from '@features/employee/public';
import { AddressHelper } from '@widgets/savings/address-helper';
import { ProfileFacade } from '../../data/profile-facade';
import { PersonalDetailCard, type PersonalDetailRow } from './personal-detail-card';

const TEXTS = 'component.profile.personal-detail.birth-detail';

@Component({
  selector: 'app-birth-details-component',
  imports: [PersonalDetailCard, LoadState],
  host: { class: 'block empty:hidden' },
  template: `
    @if (rows(); as rows) {
      <app-personal-detail-card
        heading="component.profile.personal-detail.birth-detail.title"
        [rows]="rows"
        (edit)="updateBirth.emit()"
      />
    } @else if (load.status() === 'loading') {
      <app-load-state [load]="load" />
    }
  `,
})
export class BirthDetailsComponent {
  readonly updateBirth = output();

  private readonly facade = inject(ProfileFacade);
  private readonly texts = inject(Texts);
  private readonly birth = toSignal(this.facade.birthInformation$);

  protected readonly load = loadOnVisit(() => this.facade.loadBirthInformation());
  /**
   * Stays undefined until the stream has given a value, which sends the template to its loading
   * branch.
   */
  protected readonly rows = computed(() => {
    const birth = this.birth();
    return birth && this.buildRows(birth);
  });

  /**
   * A row kept with an empty value is marked as missing by the card; a row left out isn't
   * mentioned. Gender, name, date and country are kept, whereas city and social security number
   * appear only when known. The department is kept for France alone: a French birth without one
   * shows the row as missing, a birth in Morocco has no such row.
   */
  private buildRows(birth: BirthInformationVM): PersonalDetailRow[] {
    const { country, department, city } = birth.place ?? {};
    const number = BirthInformationFactory.getDisplayedSocialSecurityNumber(birth, this.texts);
    const row = (name: string, value?: string | null): PersonalDetailRow => ({
      label: `${TEXTS}.${name}`,
      value: value ?? '',
    });
    const place = (name: string, value?: string): PersonalDetailRow => ({
      ...row(name, value),
      isUppercase: true,
    });
    return [
      row('gender', this.convertGenderToString(birth.gender)),
      row('birthName', birth.givenName),
      row('dateOfBirth', this.texts.day(birth.date)),
      place('birthCountry', country?.label),
      ...(country?.id === AddressHelper.FRANCE_COUNTRY_CODE ? [place('birthState', department?.name)] : []),
      ...(city?.name ? [place('birthCity', city.name)] : []),
      ...(number ? [row('socialSecurityNumber', number)] : []),
    ];
  }

  /**
   * Any other value gives an empty text, so the card marks the gender as missing.
   */
  private convertGenderToString(gender?: string): string {
    if (gender !== 'MALE' && gender !== 'FEMALE') return '';
    return this.texts.get(`${TEXTS}.${gender === 'MALE' ? 'maleGender' : 'femaleGender'}`);
  }
}
