/*
 * Tests the personal data of employees from the outside: bank details, address, birth details,
 * warnings and e-mail. Sensitive writes follow one pattern: a first attempt is refused, the
 * refusal carries a request id, and the write is repeated with evidence tied to that id. The prove
 * helper does this for strong authentication, while the certification test sets the identity check
 * directly in the world. Each test signs in through its own Visitor, so changes made in one are
 * not meant to be relied on in another.
 */
import { deployment } from '@core/config/deployment';
import type { UserData } from '@core/models/employee';
import type { ItemsList } from '@core/models/common';
import type { ProfileWarning } from '@core/models/employee';
import type { ApiErrorBody } from '@core/events/api-events';
import type { BirthInformation } from '@core/models/employee-details';
import type { FrenchPlace } from '@core/models/reference-data';
import { Visitor } from '../testing';

/**
 * Reduces the warnings to their reasons, in the order in which the route lists them.
 */
const warningsOf = async (visitor: Visitor): Promise<string[]> =>
  (await visitor.get<ItemsList<ProfileWarning>>('employee.profileWarnings')).items.map(
    ({ reason }) => reason,
  );
const record = (visitor: Visitor) => visitor.get<UserData>('employee.getUserData');

/**
 * The tests vary ibanKey to obtain a body that differs in one field.
 */
const NEW_ACCOUNT = {
  type: 'IBAN',
  countryId: '001',
  currency: 'EUR',
  bban: '20041010050500013M02606',
  ibanCountryCode: 'FR',
  ibanKey: '14',
};

/** Attempts a write, passes strong authentication and returns the proof. */
const prove = async (visitor: Visitor, refused: Response): Promise<string> => {
  // The refused answer is consumed here: a response body can be read once, so callers pass it on
  // unread.
  const { errors } = (await refused.json()) as ApiErrorBody;
  expect(errors[0]?.code).toBe('strong_authentication_required');
  const end = 'http://localhost/front/assets/html/finish.html';
  const address = `/auth/strong-authentication?requestId=${errors[0]?.additionalInformation?.requestId ?? ''}&redirect_uri=${end}`;
  // The page shows the code as six digits followed by a full stop, and the expression relies on
  // both. If nothing matches, code is empty and the later submission fails.
  const [, code = ''] = /(\d{6})\./.exec(await (await visitor.open(address)).text()) ?? [];
  // A wrong code is tried first. It has to be refused without ending the request, because the
  // right code is sent to the same address next.
  expect((await visitor.submit(address, { code: '000000' })).status).toBe(422);
  const finish = Visitor.landing(await visitor.submit(address, { code }));
  // The proof comes back as a query parameter of the return address, and callers send it in the
  // Strong-Authentication header.
  return finish.searchParams.get('strongAuthenticationProof') ?? '';
};

describe('an employee’s own data', () => {
  it('changes a bank account only with a proof for that change, and takes each proof once', async () => {
    const camille = await new Visitor().signIn('camille');
    const proof = await prove(
      camille,
      await camille.call('PUT', 'employee.bankDetails', { body: NEW_ACCOUNT }),
    );
    const write = { body: NEW_ACCOUNT, headers: { 'Strong-Authentication': proof } };
    // Same proof, different body: the key is 15 instead of 14.
    const another = { ...write, body: { ...NEW_ACCOUNT, ibanKey: '15' } };
    // The refusal must not spend the proof, since the next write succeeds with it.
    expect((await camille.call('PUT', 'employee.bankDetails', another)).status).toBe(403);
    expect(await camille.answer('PUT', 'employee.bankDetails', write)).toMatchObject({
      bban: NEW_ACCOUNT.bban,
    });
    // Body and proof are the same as in the accepted write, so the refusal can come from the reuse
    // alone.
    expect((await camille.call('PUT', 'employee.bankDetails', write)).status).toBe(403);
  });

  it('leaves a move that waits for the post pending', async () => {
    const lucie = await new Visitor().signIn('lucie');
    const body = { lines: ['2 RUE NEUVE'], zipCode: '35000', city: 'RENNES', countryId: '001' };
    const proof = await prove(lucie, await lucie.call('PUT', 'employee.postalAddress', { body }));
    // The proof has parts separated by dots, and the second is JSON in base64url. It tells the app
    // that this change will be processed later.
    const [, payload = ''] = proof.split('.');
    expect(JSON.parse(Buffer.from(payload, 'base64url').toString())).toMatchObject({
      requestProcessingType: 'DIFFERED',
    });
    await lucie.answer('PUT', 'employee.postalAddress', {
      body,
      headers: { 'Strong-Authentication': proof },
    });
    // The old city remains the current one, and the new address sits inside the change request
    // until the post has done its part.
    expect((await record(lucie)).address).toMatchObject({
      city: 'NANTES',
      changeRequest: { status: 'ONGOING', address: { city: 'RENNES' } },
    });
  });

  it('clears the warnings of a first sign-in one by one', async () => {
    const noe = await new Visitor().signIn('noe');
    // Three warnings to begin with; the three writes that follow remove one each.
    expect(await warningsOf(noe)).toHaveLength(3);
    await noe.answer('PATCH', 'employee.updateData', { body: { rescueEmail: 'noe@secours.example' } });
    await noe.answer('DELETE', 'employee.profileWarnings/:reason', {
      values: { reason: 'REQUIRED_PERIODIC_CONTROL' },
    });
    // These details pass without a certification because the warning about missing birth
    // information is still open. The number begins with 101, which is 1 for MALE and 01 for the
    // year 2001.
    await noe.answer('PUT', 'employee.birthInformation', {
      body: {
        date: '2001-02-27',
        gender: 'MALE',
        givenName: 'Petit',
        socialSecurityNumber: { value: '1010244109042', status: 'VALIDATED' },
        place: {
          country: { id: '001' },
          department: { code: '44' },
          city: { label: 'Nantes', inseeCode: '44109' },
        },
      },
    });
    expect(await warningsOf(noe)).toEqual([]);
  });

  // Each case breaks one rule. The two countries without a city both need one. The first number
  // has 15 characters instead of 13, the second starts with 2 although the gender is MALE, and the
  // third says year 02 where the date says 01.
  it.each([
    ['GIVEN_NAME_INVALID', { givenName: 'P3tit' }],
    ['CITY_REQUIRED', { place: { country: { id: '001' } } }],
    ['CITY_REQUIRED', { place: { country: { id: '131' } } }],
    ['SOCIAL_SECURITY_NUMBER_INVALID', { socialSecurityNumber: { value: '101024410904218' } }],
    ['SOCIAL_SECURITY_NUMBER_INVALID', { socialSecurityNumber: { value: '2010244109042' } }],
    ['SOCIAL_SECURITY_NUMBER_INVALID', { socialSecurityNumber: { value: '1020244109042' } }],
  ])('answers %s as the form knows it', async (code, change) => {
    const noe = await new Visitor().signIn('noe');
    const body = { date: '2001-02-27', gender: 'MALE', givenName: 'Petit', ...change };
    const answer = await noe.call('PUT', 'employee.birthInformation', { body });
    // The whole body is compared, so an extra field such as additional information would fail the
    // test.
    expect(await answer.json()).toEqual({ errors: [{ code }] });
  });

  it('takes a certification once, and only for the change that its control named', async () => {
    const camille = await new Visitor().signIn('camille');
    // The unchanged details are sent back, so a refusal concerns the certification and not the
    // content.
    const body = await camille.get<BirthInformation>('employee.birthInformation');
    const send = () =>
      camille.call('PUT', 'employee.birthInformation', {
        body,
        headers: { 'X-Body-Certification': 'token' },
      });
    // Plays the part of a finished document control: ends is 0, so the analysis lies in the past,
    // and the request id is chosen by the test.
    const certify = (requestId?: string) => {
      const account = camille.world.people.find(({ signInName }) => signInName === 'camille')?.accounts[0];
      if (account) account.identityCheck = { ends: 0, status: 'OK_AUTO', certification: 'token', requestId };
    };
    // Neither side has a request id at this point. Two missing ids must not count as a match, so
    // the write is refused and a request id is issued.
    certify(undefined);
    const { errors } = (await (await send()).json()) as ApiErrorBody;
    expect(errors[0]?.code).toBe('body_certification_required');
    certify(errors[0]?.additionalInformation?.requestId);
    // The array evaluates the calls one after the other. The first uses the certification up, so
    // the second is refused with 403.
    expect([(await send()).status, (await send()).status]).toEqual([200, 403]);
  });

  it('hides the postal address behind its switch until one is sent', async () => {
    const camille = await new Visitor().signIn('camille');
    camille.world.switches.add('noPostalAddress').add('noMobileNumber');
    expect((await record(camille)).address).toBeUndefined();
    // The missing number raises a warning; the hidden address raises none.
    expect(await warningsOf(camille)).toEqual(['NO_MOBILE_NUMBER']);
    const body = { lines: ['2 RUE NEUVE'], zipCode: '35000', city: 'RENNES', countryId: '001' };
    // The address can be sent while the switch stays on. Having sent one is what makes it visible
    // again.
    const proof = await prove(camille, await camille.call('PUT', 'employee.postalAddress', { body }));
    await camille.answer('PUT', 'employee.postalAddress', {
      body,
      headers: { 'Strong-Authentication': proof },
    });
    expect((await record(camille)).address?.city).toBe('RENNES');
  });

  // The two dates are neighbouring days: up to the end of 1975 Corsica is one department, 20, and
  // from 1976 it is 2A and 2B.
  it.each([
    ['1975-12-31', ['20']],
    ['1976-01-01', ['2A', '2B']],
  ])('offers the departments that existed on %s', async (date, corsica) => {
    // Opened without signing in; the API key of the deployment is sent instead of a token.
    const answer = await new Visitor().open(`/setting/v1/frenchDepartments?date=${date}`, {
      headers: { 'Accept-Language': 'fr', 'X-Api-Key': deployment.apiKey },
    });
    const { items } = (await answer.json()) as ItemsList<FrenchPlace>;
    // Keeps just 20, 2A and 2B, so the test does not depend on the rest of the list.
    expect(items.map(({ id }) => id).filter((id) => /^2[0AB]$/.test(id))).toEqual(corsica);
  });

  it('changes an e-mail on the identity service’s page and ends at the app’s address', async () => {
    const camille = await new Visitor().signIn('camille');
    const page = '/auth/personal-email/change?redirect_uri=https://localhost/personal-email-change-close';
    // A value that is not an address is refused with 422, and the page can then be submitted
    // again.
    expect((await camille.submit(page, { email: 'camille' })).status).toBe(422);
    expect(await (await camille.submit(page, { email: 'c@l.example' })).text()).toContain(
      '"https://localhost/personal-email-change-close"',
    );
    expect((await record(camille)).emails).toContainEqual({ type: 'PERSONAL', value: 'c@l.example' });
    // Same page with another host in the return address: it is refused on opening, before a form
    // is shown.
    expect(
      (await camille.open(page.replace('https://localhost/', 'https://elsewhere.example/'))).status,
    ).toBe(400);
  });

  it('cannot read the record of one of them', async () => {
    const paul = await new Visitor().signIn('paul');
    // The failure is a property of this sample employee and is there to exercise the error path of
    // the app.
    expect((await paul.call('GET', 'employee.getUserData')).status).toBe(500);
  });
});
