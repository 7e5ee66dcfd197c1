/*
 * Checks what an employee declares about wealth and what an identity document proves. The accepted
 * wealth codes are drawn from KYC_VALUES, the same table that the app reads, so the questions and
 * their validation agree. A document is uploaded first, then named in a control request, and its
 * result is kept in employee.identityCheck. That field feeds the polling route and
 * controlWarningsOf, and its certification and request id can later prove a change of birth
 * details.
 */
import type { ProfileWarning } from '@core/models/employee';
import type { AutomatedDocumentControlRequest, WealthInformation } from '@core/models/employee-details';
import type { EmployeeDataKind } from '@core/models/profile-values';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { list, oneOf, optional, record, text } from '../http/shape';
import { clearWarnings } from '../identity/changes';
import { KYC_VALUES } from '../world/kyc-values';
import { defineSwitch } from '../world/switches';
import { sendCareerStatementTo, sendProofsTo } from './file';

/** How long the analysis of an identity document takes here. */
const ANALYSIS = 4_000;

const demandsIdentity = defineSwitch(
  'demandsIdentity',
  'Controls: an identity check that cannot be postponed',
);

/** The warning of the switch, until a document of this employee is accepted. */
export const controlWarningsOf = ({ world, employee }: Call<unknown>): ProfileWarning[] =>
  demandsIdentity(world) && employee.identityCheck?.status !== 'OK_AUTO' ? [{ reason: 'KYC_MANDATORY' }] : [];

/**
 * Gathers the codes of the entries of one kind into a validator. Entries of another kind, or
 * without values, contribute nothing.
 */
const offered = (kind: EmployeeDataKind) =>
  oneOf(
    ...KYC_VALUES.flatMap(({ type, values }) =>
      type === kind && values ? values.map(({ code }) => code) : [],
    ),
  );

/** The wealth questionnaire and the check of an identity document. */
export const addControlRoutes = (api: Api): void => {
  api.get('employee.kycValues', () => ({ items: KYC_VALUES }));
  api.post(
    'employee.wealth',
    ({ employee, body }) => {
      // An empty list is refused before the warning is cleared, so a refused questionnaire leaves
      // the warning in place.
      if (!body.overallWealthCodes?.length) throw malformed('"overallWealthCodes" is empty');
      clearWarnings(employee, 'WEALTH');
      return body;
    },
    {
      body: record<WealthInformation>({
        professionCode: offered('PROFESSION'),
        overallWealthCodes: list(offered('OVERALL_WEALTH')),
        grossAnnualProfessionalIncomeCode: offered('GROSS_ANNUAL_PROFESSIONAL_INCOME'),
        otherGrossAnnualIncomeCode: offered('OTHER_GROSS_ANNUAL_INCOME'),
        totalWealthAmountCode: offered('TOTAL_WEALTH_AMOUNT'),
      }),
    },
  );

  api.post('employee.files', (call) =>
    call.required('type') === 'CAREER_STATEMENT' ? sendCareerStatementTo(call) : sendProofsTo(call),
  );
  api.get('employee.currentIdentityDocument', ({ employee: { identityCheck } }) => {
    // Until a first control has been posted there is nothing to poll, and the answer is "not
    // found".
    if (!identityCheck) throw notFound('no identity document has been sent');
    const { ends, status, certification } = identityCheck;
    // The verdict is already stored but held back until the analysis time is over. With a control
    // posted at 10,000 ms, ends is 14,000: a read at 13,999 says PENDING, one at 14,000 gives the
    // status.
    return Date.now() < ends ? { status: 'PENDING' } : { status, certification };
  });
  api.post(
    'employee.automatedDocumentControls',
    ({ employee, world, body }) => {
      // The file is looked up for this employee, so the upload has to come before the control.
      const file = world.files.find(employee, body.filenetId);
      if (!file) throw malformed(`no file "${body.filenetId}" has been sent`);
      // A document called "flou" cannot be read, so that the second attempt can be seen too.
      const accepted = !file.partNames?.some((name) => /flou|blur/i.test(name));
      // Each control overwrites the one before. A rejected document after an accepted one
      // therefore brings the warning of the switch back and removes the certification. The request
      // id is kept so that a change of birth details can tell whether this control was made for
      // it.
      employee.identityCheck = {
        ends: Date.now() + ANALYSIS,
        status: accepted ? 'OK_AUTO' : 'KO_AUTO',
        certification: accepted ? body.filenetId : undefined,
        requestId: body.requestId,
      };
      // Warnings are cleared at once, while the polling route still says PENDING for the length of
      // the analysis.
      if (accepted) clearWarnings(employee, 'KYC', 'KYC_MANDATORY');
      // The estimate is given in seconds: 4,000 ms becomes 4.
      return { analysisId: body.filenetId, estimatedAnalysisTime: ANALYSIS / 1000 };
    },
    {
      body: record<AutomatedDocumentControlRequest>({
        documentType: oneOf('NATIONAL_IDENTITY_CARD', 'PASSPORT', 'RESIDENCE_PERMIT'),
        filenetId: text,
        reason: oneOf('PAYMENT', 'PERSONAL_DATA', 'BIRTH_INFORMATION_CERTIFICATION'),
        requestId: optional(text),
      }),
    },
  );
};
