/*
 * Tests the wealth questionnaire, the limits on uploaded files and the identity check through a
 * signed-in visitor. Uploads take two steps, which the upload helper hides: a first call obtains
 * an address, and a second one sends the files there. The identity test chains both parts, since
 * the id of the stored file is what the document control is given.
 */
import type { ItemsList } from '@core/models/common';
import type { ProfileWarning } from '@core/models/employee';
import type { StoredFile } from '@core/models/help';
import { Visitor } from '../testing';

/**
 * An answer that is accepted as it stands, so that each case below fails because of its own single
 * change.
 */
const WEALTH = {
  professionCode: 'MANAGER',
  overallWealthCodes: ['PROFESSIONAL_WEALTH'],
  grossAnnualProfessionalIncomeCode: 'LESS_THAN_25000',
  otherGrossAnnualIncomeCode: 'NONE',
  totalWealthAmountCode: 'LESS_THAN_100000',
};

const file = (name: string, size = 10): File => new File([new Uint8Array(size)], name);

async function upload(
  visitor: Visitor,
  place: 'employee.files' | 'investment.paymentOriginFiles',
  files: File[],
): Promise<Response> {
  // PASSPORT is not CAREER_STATEMENT, so employee.files takes its branch for proofs. The Location
  // header of this answer is where the files go.
  const { headers } = await visitor.call('POST', place, { body: {}, query: { type: 'PASSPORT' } });
  const body = new FormData();
  for (const one of files) body.append('files', one);
  return visitor.open(headers.get('Location') ?? '', {
    method: 'POST',
    body,
    headers: {
      'Accept-Language': 'fr',
      Authorization: `Bearer ${visitor.token}`,
      'X-REQUEST-TYPE': 'API_UPLOAD',
    },
  });
}

// The third case proves that codes are checked per question: NONE is accepted for the other income
// in WEALTH, but not for the professional income.
it.each([
  [{}, true],
  [{ professionCode: 'ASTRONAUT' }, false],
  [{ grossAnnualProfessionalIncomeCode: 'NONE' }, false],
  [{ overallWealthCodes: ['FINANCIAL', 'PROFESSIONAL'] }, false],
  [{ overallWealthCodes: [] }, false],
])('takes only wealth answers that it offers: %j', async (changes, isTaken) => {
  const lucie = await new Visitor().signIn('lucie');
  const { ok } = await lucie.call('POST', 'employee.wealth', { body: { ...WEALTH, ...changes } });
  expect(ok).toBe(isTaken);
});

it.each(['employee.files', 'investment.paymentOriginFiles'] as const)(
  '%s takes only small scans and photos',
  async (place) => {
    const camille = await new Visitor().signIn('camille');
    // The first file stays the same and is acceptable, so the result depends on the second one.
    const isTaken = async (second: File) => (await upload(camille, place, [file('a.png'), second])).ok;
    // The limit includes 2,000,000 bytes, one byte more is refused, and the extension may be in
    // capitals.
    expect(await isTaken(file('b.PDF', 2_000_000))).toBe(true);
    expect(await isTaken(file('b.pdf', 2_000_001))).toBe(false);
    expect(await isTaken(file('b.docx'))).toBe(false);
  },
);

it('demands an identity document until both of its sides are readable', async () => {
  const camille = await new Visitor().signIn('camille');
  camille.world.switches.add('demandsIdentity');
  const warningsAfter = async (verso: string): Promise<ProfileWarning[]> => {
    const sent = await upload(camille, 'employee.files', [file('recto.png'), file(verso)]);
    const { id } = (await sent.json()) as StoredFile;
    const body = { documentType: 'PASSPORT', filenetId: id, reason: 'PERSONAL_DATA' };
    await camille.answer('POST', 'employee.automatedDocumentControls', { body });
    return (await camille.get<ItemsList<ProfileWarning>>('employee.profileWarnings')).items;
  };
  // One unreadable side fails the whole document. The second attempt replaces the first result,
  // which lifts the warning.
  expect(await warningsAfter('verso-flou.png')).toEqual([{ reason: 'KYC_MANDATORY' }]);
  expect(await warningsAfter('verso.png')).toEqual([]);
});
