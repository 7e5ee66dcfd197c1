/*
 * Builds what the app needs to present the retirement services and to open the partner's form. The
 * constant list of links decides which services exist and in which order their cards come; the
 * card builder derives the translation keys from the service type. Form addresses start from the
 * configured origin and lead either to a booked appointment or to a new form, prefilled from the
 * current user. Values placed in an address go through `encode`, so they cannot break out of their
 * parameter or segment.
 */
import { inject, Injectable } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper, type DateInput } from '@core/helpers/date-helper';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { PartnerServiceType } from '@core/models/choice-values';
import type { PartnerServiceCard, PartnerServiceLink } from '../models/partner-service';

const { SORVIK, PENSEVIA } = PartnerServiceType;

/**
 * The order here is the order of the cards, whatever the order of the flags passed in.
 */
const LINKS: readonly PartnerServiceLink[] = [
  { type: SORVIK, label: 'page.pensevia.home.sorvik.i-define' },
  { type: PENSEVIA, label: 'page.pensevia.home.pensevia.i-take' },
];

/** RFC 3986 also reserves five characters that `encodeURIComponent` leaves. */
const encode = (value?: string | null): string =>
  encodeURIComponent(value ?? '').replace(
    /[!'()*]/g,
    (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  );

@Injectable({ providedIn: 'root' })
export class PenseviaFactory {
  private readonly user = inject(UserProvider);

  /**
   * A missing or invalid date gives '', so the form gets an empty field; 1965-04-09 gives
   * 09/04/1965.
   */
  static formatDate(date?: DateInput): string {
    const day = date ? DateHelper.createMoment(date) : undefined;
    return day?.isValid() ? day.format('DD/MM/YYYY') : '';
  }

  /** Of the partner's pages, even if the setting ends in a slash. */
  get origin(): string {
    return new URL(AppEnvironment.config.links.pensevia).origin;
  }

  buildDisplayableServices(showSorvik: boolean, showPensevia: boolean): PartnerServiceCard[] {
    return LINKS.filter(({ type }) => (type === SORVIK ? showSorvik : showPensevia)).map(buildCard);
  }

  getDisplayableServiceLink(type: string): PartnerServiceLink | undefined {
    return LINKS.find((link) => link.type === type);
  }

  getFormUrl(id?: string, token?: string): string {
    // Both parts are needed to change an appointment; with one missing, the address is that of a
    // new booking.
    return id && token
      ? `${this.origin}/edition/${encode(id)}/${encode(token)}`
      : this.createPrefilledFormUrl();
  }

  /** Holds the employee's identity, as the partner's protocol asks: never log it. */
  createPrefilledFormUrl(): string {
    const employee = this.user.getUserData();
    // Without user data the address carries no query at all, whereas an employee with empty fields
    // yields empty parameters.
    if (!employee) return this.origin;
    return [
      `${this.origin}/?prenom=${encode(employee.firstName)}`,
      `&nom=${encode(employee.lastName)}`,
      `&civilite=${encode(employee.title?.code)}`,
      `&dt_naissance=${encode(PenseviaFactory.formatDate(employee.birthDate))}`,
      this.getPhoneString(),
      `&email=${encode(this.user.getPersonalEmail())}`,
    ].join('');
  }

  getPhoneString(): string {
    // '(+33) 6 71 82 93 40' becomes '0671829340', which is sent as `mobile`; '+33 1 47 58 69 20'
    // keeps its prefix and is sent as `tel`.
    const phone = (this.user.getPersonalPhone() ?? '').replace('(+33)', '0').replace(/\s/g, '');
    // Asks for ten digits in a row, hence after the spaces are gone; '47 58 69' has six and is
    // dropped.
    if (!/\d{10}/.test(phone)) return '';
    return `&${/^0[67]/.test(phone) ? 'mobile' : 'tel'}=${encode(phone)}`;
  }
}

function buildCard(link: PartnerServiceLink): PartnerServiceCard {
  const { type } = link;
  // The lower-case type is part of each translation key, so a new service needs its texts under
  // that name.
  const name = type.toLowerCase();
  const texts = `page.pensevia.home.${name}`;
  const step = (rank: string) => ({
    code: `${texts}.${rank}-step-code`,
    label: `${texts}.${rank}-step-label`,
  });
  return {
    type,
    title: `${texts}.title`,
    subtitle: `${texts}.subtitle`,
    picture: EnvironmentHelper.getImagesUrl(
      type === SORVIK ? 'retirement_sorvik.jpg' : 'retirement_pensevia.jpg',
    ),
    ...(type === PENSEVIA && { partnerIcon: 'tq5:pensevia' }),
    price: `${texts}.price`,
    content: `${texts}.content`,
    steps: [
      { ...step('first'), ...(type === PENSEVIA && { tooltip: `${texts}.first-step-tooltip` }) },
      step('second'),
      step('third'),
    ],
    link,
  };
}
