/*
 * Serves and changes the personal record of an employee: contact data, address, bank account,
 * birth details, preferences, partner contracts and alerts. State lives in the Employee object of
 * the call and is changed in place, so a later read sees an earlier write. Bank and postal changes
 * need a strong authentication proof, and birth details may need a certification obtained from a
 * document control. Warnings tie the routes together: a successful write clears the ones it
 * answers, and the profile warnings route joins the stored ones with those derived from switches.
 */
import { randomUUID } from 'node:crypto';
import type {
  AddressLines,
  ProfileWarning,
  UserData,
  BirthPlace,
  EmployeeUpdate,
  PostalAddress,
} from '@core/models/employee';
import type {
  BankDetailsUpdate,
  BirthInformation,
  PreferenceUpdate,
  RoboAdvisorAlertRequest,
  SecurePostalMailUpdate,
  SsoConsent,
} from '@core/models/employee-details';
import type { ItemsList } from '@core/models/common';
import type { EmployeeDataKind, ProfileWarningReason } from '@core/models/profile-values';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { day, flag, list, number, oneOf, optional, record, text } from '../http/shape';
import { clearWarnings, withContact } from '../identity/changes';
import { requireProof } from '../identity/confirmation';
import type { Employee } from '../world/employee';
import { contractDocumentsOf, contractsOf } from '../world/partners';
import { BELGIUM, COUNTRIES, FRANCE } from '../world/reference';
import { SAMPLE_PHONE } from '../world/samples/profile';
import { addControlRoutes, controlWarningsOf } from './controls';
import { readAt } from './file';
import { authorizationsOf } from './rights';
import { addressOf, holderOf } from './transaction';
import { defineSwitch, letEverybodyIn } from '../world/switches';

/**
 * These switches simulate missing data without deleting it from the record; recordOf hides it when
 * the record is read.
 */
const noMobileNumber = defineSwitch('noMobileNumber', 'Profile: no mobile number, until one is given');
const noPostalAddress = defineSwitch('noPostalAddress', 'Profile: no postal address, until one is given');

/**
 * The sample number does not count as given. With the switch on, the number is lacking until the
 * record has a phone with some other value.
 */
const lacksMobileNumber = ({ world, employee }: Call<unknown>): boolean =>
  noMobileNumber(world) && !employee.record.phones?.some(({ value }) => value !== SAMPLE_PHONE);

/**
 * Builds a copy for reading and leaves the stored record alone. A condition that is false spreads
 * nothing; otherwise the later property overrides the one from the record, so the order of the
 * spreads matters.
 */
const recordOf = (call: Call<unknown>): UserData => ({
  ...call.employee.record,
  ...(lacksMobileNumber(call) && { phones: [] }),
  ...(noPostalAddress(call.world) && !call.employee.hasSentAddress && { address: undefined }),
});

const contactWarningsOf = (call: Call<unknown>): ProfileWarning[] =>
  lacksMobileNumber(call) ? [{ reason: 'NO_MOBILE_NUMBER' }] : [];

const addressLines = record<AddressLines>({
  lines: list(text),
  zipCode: optional(text),
  city: optional(text),
  countryId: optional(text),
  taxAddressSameAsAddress: optional(flag),
});

const bankDetailsUpdate = record<BankDetailsUpdate>({
  type: oneOf('IBAN', 'ACCOUNT_NUMBER_WITH_BIC', 'ACCOUNT_NUMBER'),
  countryId: text,
  currency: optional(text),
  bban: text,
  ibanCountryCode: optional(text),
  ibanKey: optional(text),
  bic: optional(text),
  bankName: optional(text),
  bankAddress: optional(record<{ lines: string[] }>({ lines: list(text) })),
});

const birthInformation = record<BirthInformation>({
  date: day,
  gender: oneOf('FEMALE', 'MALE'),
  givenName: text,
  place: optional(
    record<BirthPlace>({
      country: record({ id: text, label: optional(text), code: optional(text) }),
      department: optional(record({ label: optional(text), code: optional(text) })),
      city: optional(record({ label: optional(text), inseeCode: optional(text) })),
    }),
  ),
  socialSecurityNumber: optional(record({ value: optional(text), status: optional(text) })),
});

/**
 * An absent id fails like an unknown one, which makes the country compulsory wherever this is
 * called even though the shape of an address leaves it optional.
 */
const countryOf = (id: string | undefined) => {
  const country = COUNTRIES.find((one) => one.id === id);
  if (!country) throw malformed(`there is no country "${id ?? ''}"`);
  return country;
};

/** Thirteen characters, without the check digits. The first three repeat the sex and the year of birth. */
const isSocialSecurityNumber = (value: string, { gender, date = '' }: BirthInformation): boolean =>
  /^[12]\d{4}(\d{2}|2[AB])\d{6}$/.test(value) &&
  value.startsWith(`${gender === 'FEMALE' ? 2 : 1}${date.slice(2, 4)}`);

/**
 * A change of birth details has to be proved by a document, unless there was nothing to change. A certification
 * serves once, and only for the change whose request id its control named.
 */
const requireCertification = ({ employee, context }: Call<unknown>): void => {
  // Details that are still missing may be filled in freely. The warning is cleared once they are
  // stored, so the next change does need a certification.
  if (employee.warnings.some(({ reason }) => reason === 'MISSING_BIRTH_INFORMATION')) return;
  const { identityCheck } = employee;
  const token = context.req.header('X-Body-Certification');
  // The double negation matters: before a first refusal both ids may be undefined, and these would
  // otherwise be equal.
  const isForThisChange = !!employee.birthRequestId && identityCheck?.requestId === employee.birthRequestId;
  if (token && token === identityCheck?.certification && isForThisChange) {
    // Forgetting the request id is what makes the certification single-use; the token stays in
    // identityCheck but no longer fits a request.
    employee.birthRequestId = undefined;
    return;
  }
  // Each refusal issues a new id and replaces the former one, so a document control made for an
  // earlier refusal no longer counts. The app has to pass this id on as requestId when it posts
  // the control.
  employee.birthRequestId = randomUUID();
  throw new Failure(403, 'body_certification_required', undefined, { requestId: employee.birthRequestId });
};

/**
 * Stops at the first problem, in the order city, given name, number; the form receives one code at
 * a time.
 */
const checkBirthInformation = (information: BirthInformation): void => {
  const { place, givenName, socialSecurityNumber } = information;
  // A missing place or country needs no city, because undefined equals neither of the two ids.
  const needsCity = [FRANCE, BELGIUM].some(({ id }) => id === place?.country?.id);
  if (needsCity && !place?.city?.label) throw new Failure(400, 'CITY_REQUIRED');
  if (/\d/.test(givenName ?? '')) throw new Failure(400, 'GIVEN_NAME_INVALID');
  const number = socialSecurityNumber?.value;
  // The number is optional: absent or empty it is skipped. For a MALE born in 2001 a given one has
  // to start with 101, for a FEMALE with 201.
  if (number && !isSocialSecurityNumber(number, information))
    throw new Failure(400, 'SOCIAL_SECURITY_NUMBER_INVALID');
};

/**
 * Stores a new address in one of two ways. Employees whose changes go by post keep their current
 * address and get an ONGOING request that contains the new one; for the others the new address
 * replaces the old at once and is VALID. With a move from Nantes to Rennes, the first kind still
 * reads Nantes afterwards.
 */
const moveTo = (employee: Employee, { lines, zipCode, city, countryId }: AddressLines): void => {
  // The country is resolved first, so an unknown one throws before the employee is changed.
  const address: PostalAddress = { lines, zipCode, city, country: countryOf(countryId) };
  // Makes the address visible again while the switch for a missing address is on.
  employee.hasSentAddress = true;
  employee.record.address = employee.changesByPost
    ? {
        ...(employee.record.address ?? { lines: [] }),
        changeRequest: {
          status: 'ONGOING',
          actions: ['ABANDON', 'RESEND'],
          creationDate: new Date().toISOString(),
          address,
        },
      }
    : { ...address, status: 'VALID', changeRequest: { status: 'NO_REQUEST', actions: [] } };
  // While a change is pending by post the old address is still in force, and so the warnings about
  // it stay.
  if (!employee.changesByPost) clearWarnings(employee, 'INVALID_ADDRESS', 'INVALID_ADDRESS_ASSUMED');
};

const idAndLabel = ({ id, label }: { id: string; label: string }) => ({ id, label });

/** Who the employee is, where they live and bank, what they may do, and what is missing. */
export const addEmployeeRoutes = (api: Api): void => {
  api.get('employee.getUserData', (call) => {
    // Some sample employees have a record that cannot be read; letting everybody in overrides
    // this.
    if (call.employee.broken && !letEverybodyIn(call.world)) throw new Failure(500, 'technical_error');
    return recordOf(call);
  });
  api.patch(
    'employee.updateData',
    ({ employee, body }) => {
      const { record } = employee;
      if (body.addressStatus && record.address) record.address.status = body.addressStatus;
      // Confirming the address settles both warnings about it, even if the record has no address
      // whose status could be set.
      if (body.addressStatus) clearWarnings(employee, 'INVALID_ADDRESS', 'INVALID_ADDRESS_ASSUMED');
      if (body.personalEmail) record.emails = withContact(record.emails, 'PERSONAL', body.personalEmail);
      if (body.rescueEmail) {
        // Giving a rescue address answers two warnings, the missing one and the invalid one.
        record.emails = withContact(record.emails, 'RESCUE', body.rescueEmail);
        clearWarnings(employee, 'NO_RESCUE_EMAIL', 'INVALID_RESCUE_MAIL');
      }
      return record;
    },
    {
      body: record<EmployeeUpdate>({
        addressStatus: optional(oneOf('VALID')),
        personalEmail: optional(text),
        rescueEmail: optional(text),
      }),
    },
  );
  api.delete('employee.emailsByType', (call) => {
    const type = call.param('emailType') as EmployeeDataKind;
    const { record } = call.employee;
    // A type that is not present leaves the list as it was, and the call still succeeds, so it can
    // be repeated.
    record.emails = record.emails?.filter((email) => email.type !== type);
    return undefined;
  });

  // Refused authorizations are left out unless the query asks for them with exactly "true".
  api.get('employee.authorization', (call) => ({
    items: authorizationsOf(call).filter(
      ({ authorized }) => authorized || call.query('includeNotAllowed') === 'true',
    ),
  }));
  // The first two groups are worked out on each read from switches and data, so they vanish by
  // themselves once the data is given. The last group is stored and has to be cleared explicitly.
  api.get('employee.profileWarnings', (call) => ({
    items: [...controlWarningsOf(call), ...contactWarningsOf(call), ...call.employee.warnings],
  }));
  // Shared by PUT and DELETE below, which have the same effect. It clears stored warnings; derived
  // ones are not affected by it.
  const clearWarning = (call: Call<unknown>): undefined => {
    clearWarnings(call.employee, call.param('reason') as ProfileWarningReason);
    return undefined;
  };
  api.put('employee.profileWarnings/:reason', clearWarning, { body: record({}) });
  api.delete('employee.profileWarnings/:reason', clearWarning);
  api.get('employee.companiesCurrent', ({ employee: { company, record, isCompanyFrench } }) => ({
    id: company.number,
    label: company.label,
    organization: { ...company, level: 'COMPANY' },
    accountManagerCompanyLabel: record.accountManagerCompanylabel,
    intermediary: record.intermediary,
    callCenterPhone: record.callCenterPhone,
    isFrench: isCompanyFrench,
  }));

  api.get('employee.bankDetails', ({ employee }) => {
    // An employee without an account still gets an object, with type UNKNOWN and no change
    // request, instead of an empty answer.
    return employee.bankDetails ?? { type: 'UNKNOWN', changeRequest: { status: 'NO_REQUEST', actions: [] } };
  });
  api.put(
    'employee.bankDetails',
    (call) => {
      const { employee, body } = call;
      // Checked before the proof, so an employee whose account is locked is not sent through
      // strong authentication in vain.
      if (employee.bankLocked) throw new Failure(403, 'SECURE_PROCESS_REQUIRED');
      // Throws unless the request brings a proof for exactly this change, and a proof is accepted
      // once. Everything that alters the employee has to stay below this call.
      requireProof(call);
      const { countryId, ...details } = body;
      const changeRequest = { status: 'NO_REQUEST', actions: [] };
      // The request names the country by id, while the stored details hold id and label. An
      // unknown country throws before the assignment, so the old details remain.
      employee.bankDetails = { ...details, country: idAndLabel(countryOf(countryId)), changeRequest };
      clearWarnings(employee, 'NO_BANK_DETAIL');
      return employee.bankDetails;
    },
    { body: bankDetailsUpdate },
  );
  api.put(
    'employee.postalAddress',
    (call) => {
      // The proof has to be demanded before moveTo, which writes to the employee.
      requireProof(call);
      moveTo(call.employee, call.body);
      return call.employee.record.address;
    },
    { body: addressLines },
  );
  api.patch(
    'employee.securePostalMail',
    ({ employee, body }) => {
      const { address } = employee.record;
      // Abandoning drops the pending change request, and with it the new address it contained; the
      // current address stays. REMAND leaves the request as it is.
      if (address && body.action === 'ABANDONMENT') {
        address.changeRequest = { status: 'NO_REQUEST', actions: [] };
      }
      return undefined;
    },
    {
      body: record<SecurePostalMailUpdate>({
        type: oneOf('POSTAL_ADDRESS'),
        action: oneOf('ABANDONMENT', 'REMAND'),
      }),
    },
  );
  api.get('employee.currentTaxAddress', ({ employee }) => employee.taxAddress);
  api.put(
    'employee.currentTaxAddress',
    ({ employee, body: { countryId, ...address } }) => {
      // The tax address may lack a country, unlike the postal one: without an id the lookup is
      // skipped, since countryOf would throw.
      employee.taxAddress = countryId ? { ...address, country: countryOf(countryId) } : address;
      return employee.taxAddress;
    },
    { body: addressLines },
  );

  api.get('employee.birthInformation', ({ employee }) => employee.birth);
  api.put(
    'employee.birthInformation',
    (call) => {
      const { employee, body } = call;
      // The content is checked before the certification, so a mistake in the form neither spends a
      // certification nor issues a new request id.
      checkBirthInformation(body);
      requireCertification(call);
      employee.birth = body;
      // These details are kept twice, in employee.birth and in the general record. Both have to be
      // written together, or the two routes would disagree.
      employee.record.maidenName = body.givenName;
      employee.record.birthDate = body.date;
      employee.record.birthPlace = body.place;
      // Has to come after requireCertification, which reads the first of these warnings to decide
      // whether a proof is needed.
      clearWarnings(employee, 'MISSING_BIRTH_INFORMATION', 'BIRTH_INFORMATION_CERTIFICATION');
      return body;
    },
    { body: birthInformation },
  );

  api.get('employee.preferences', ({ employee }) => ({ items: employee.preferences }));
  api.patch(
    'employee.preferences',
    ({ employee, body }) => {
      for (const { id, enabled } of body.items) {
        const preference = employee.preferences.find((one) => one.id === id);
        if (!preference) throw malformed(`there is no preference "${id}"`);
        // The stored preference is changed in place, so the list returned below shows the new
        // values.
        preference.enabled = enabled;
      }
      clearWarnings(employee, 'PREFERENCE_OPTIONS');
      return { items: employee.preferences };
    },
    {
      body: record<ItemsList<PreferenceUpdate>>({
        items: list(record<PreferenceUpdate>({ id: text, type: oneOf('TOGGLE'), enabled: flag })),
      }),
    },
  );
  api.post(
    'employee.ssoConsentPreferences',
    ({ employee, body }) => {
      clearWarnings(employee, body.partner === 'BRQ' ? 'NO_SSO_BRQ_CONSENT' : 'NO_SSO_BREVALT_CONSENT');
      return undefined;
    },
    { body: record<SsoConsent>({ partner: oneOf('BRQ', 'BREVALT'), enable: flag }) },
  );

  api.get('employee.partnerContracts', ({ employee }) => ({ items: contractsOf(employee) }));
  // The callback turns a document id into the address of the route below, so a listed document can
  // be opened from there.
  api.get('employee.partnerContractDocuments', (call) => ({
    items: contractDocumentsOf(call.employee, (documentId) =>
      addressOf(call, 'employee.partnerContractDocuments/:documentId', { documentId }),
    ),
  }));
  // The document is made on request from the id in the path and the holder of the account.
  api.get('employee.partnerContractDocuments/:documentId', (call) =>
    readAt(call, () => pdf('Contrat.pdf', call.param('documentId'), [holderOf(call)])),
  );

  addControlRoutes(api);
  addRoboAdvisorAlerts(api);
};

const addRoboAdvisorAlerts = (api: Api): void => {
  // Shared by PATCH and DELETE, so both answer "not found" for an unknown id. It returns the
  // stored alert itself, which the two routes rely on.
  const find = (call: Call<unknown>) => {
    const alert = call.employee.roboAdvisorAlerts.find(({ id }) => id === call.param('alertId'));
    if (!alert) throw notFound('there is no such alert');
    return alert;
  };
  api.get('employee.roboAdvisorAlerts', ({ employee }) => ({ items: employee.roboAdvisorAlerts }));
  api.post(
    'employee.roboAdvisorAlerts',
    ({ employee, body }) => {
      const id = String(1 + employee.roboAdvisorAlerts.length);
      const alert = { id, product: { id: body.productId }, threshold: body.threshold };
      employee.roboAdvisorAlerts.push(alert);
      return alert;
    },
    { body: record<RoboAdvisorAlertRequest>({ productId: text, threshold: number }) },
  );
  // Writes the threshold into the stored alert and returns that same object.
  api.patch('employee.roboAdvisorAlerts/:alertId', (call) => Object.assign(find(call), call.body), {
    body: record({ threshold: number }),
  });
  api.delete('employee.roboAdvisorAlerts/:alertId', (call) => {
    const alert = find(call);
    // Compares by identity, which works because find returned the element of this list, and puts a
    // new array in place of the old one.
    call.employee.roboAdvisorAlerts = call.employee.roboAdvisorAlerts.filter((one) => one !== alert);
    return undefined;
  });
};
