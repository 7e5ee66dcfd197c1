/*
 * Connects the redemption routes to employee.redemptions, which holds the current demand and the
 * declined ones. Bodies are first matched against the shapes at the top, then the checks run, and
 * only then is the demand created, completed or removed, so a refused request changes nothing. An
 * employee has one current demand at a time, and routes that carry an id use it to confirm that
 * the caller means that one. Demands for an early release go out with download links for their
 * documents added on the way.
 */
import type { DemandAttachment, LockedPart } from '@core/models/demands';
import type {
  DocumentValidationRequest,
  RedemptionDemand,
  RedemptionDemandProduct,
  RedemptionDemandRequest,
  RedemptionSimulationRequest,
} from '@core/models/redemption';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { pathOf } from '../http/route-table';
import { day, flag, list, number, oneOf, optional, record, text, type Shape } from '../http/shape';
import { id, money, positive } from '../http/shape-common';
import { earlyReleaseFamilies, requireCase } from '../world/early-release';
import { readAt, sendTo } from './file';
import { checkDemand, checkFiles, checkOpen } from './redemption-checks';
import { holderOf, payoutFamilyOf } from './transaction';

const inputMode = oneOf('TOTAL', 'TOTAL_LOCKED', 'QUALIFIED', 'PARTIAL');
const type = oneOf('AVAILABLE', 'LOCKED');
const compartment = oneOf(
  'DEDUCTIBLE_VOLUNTARY_PAYMENTS',
  'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS',
  'EMPLOYEE_SAVINGS_PAYMENTS',
  'MANDATORY_PAYMENTS',
  'EMPTY',
);

/**
 * Shared by the demand and by the request that completes it, so a replaced document has the same
 * form as the first one.
 */
const attachments = list(
  record<DemandAttachment>({
    documentId: number,
    fileId: text,
    supportingDocumentId: optional(id),
  }),
);
const locked = record<LockedPart>({
  earlyReleaseId: number,
  eventDate: optional(day),
  attachments,
  personalContribution: optional(number),
  newName: optional(text),
});
/**
 * An option needs only its id here. Timeline simulations send it without units or an amount, so
 * those fields have to stay optional for both uses.
 */
const products: Shape<RedemptionDemandProduct[]> = list(
  record<RedemptionDemandProduct>({
    id: text,
    compartments: list(
      record<RedemptionDemandProduct['compartments'][number]>({
        type: compartment,
        investmentOptions: list(
          record({
            id: text,
            allocationUnitType: optional(oneOf('AMOUNT', 'UNIT', 'TOTAL')),
            units: optional(number),
            amount: optional(money),
            floorValue: optional(number),
          }),
        ),
      }),
    ),
  }),
);

/**
 * Without a wanted id, whatever demand is current will do. With one, a demand that has since been
 * replaced or paid counts as not found, so an old id cannot act on a newer demand.
 */
const current = ({ employee }: Call<unknown>, wanted?: string) => {
  const demand = employee.redemptions.current;
  if (!demand || (wanted !== undefined && demand.id !== wanted)) throw notFound('no demand is under way');
  return demand;
};

/** A demand with the upload paths of its documents, relative to the API's root. */
const withPapers = ({ employee }: Call<unknown>, demand: RedemptionDemand): RedemptionDemand => {
  const { locked, id: demandId } = demand;
  if (!locked) return demand;
  // Builds new objects instead of adding to the stored ones, so the links appear in the answer but
  // not in the demand kept by the world.
  const attachments = locked.attachments?.map((one) => {
    const values = { employeeId: employee.id, demandId, documentId: String(one.documentId) };
    const href = pathOf('redemption.redemptionDemands/:demandId/attachments/:documentId', values);
    return { ...one, _links: { downloadLink: { href } } };
  });
  return { ...demand, locked: { ...locked, attachments } };
};

/** Redemptions and early releases. */
export const addRedemptionRoutes = (api: Api): void => {
  // The case is resolved only if the query names one, and requireCase then decides whether it
  // exists. A missing contribution counts as 0, while '9000.5' becomes 9000.5.
  api.get('redemption.redeemableSavings', (call) =>
    call.employee.redemptions.redeemable({
      release: call.query('earlyReleaseId') ? requireCase(call.whole('earlyReleaseId')) : undefined,
      personalContribution: Number(call.query('personalContribution') ?? 0),
      manager: call.query('accountManagerCompanyCode'),
    }),
  );
  api.get('redemption.earlyReleaseFamilies', ({ world, employee }) => ({
    items: earlyReleaseFamilies(world.today, employee.id, employee.portfolio.ledger.plans),
  }));
  api.post('redemption.earlyReleaseDocuments', (call) => sendTo(call));
  api.post(
    'redemption.documentValidations',
    ({ employee, world, body }) => {
      // The search is made for this employee, so a file id counts only if the store finds it for
      // them.
      const file = world.files.find(employee, body.fileId);
      if (!file) throw malformed(`no file "${body.fileId}" has been sent`);
      // A document called "flou" cannot be read, as everywhere.
      if (/flou|blur/i.test(file.name)) throw new Failure(400, 'DOCUMENT_INVALID');
      return undefined;
    },
    {
      body: record<DocumentValidationRequest>({
        fileId: text,
        earlyReleaseId: number,
        redemptionDemandEventDate: optional(day),
        redemptionDemandPersonalContributionAmount: optional(money),
        redemptionDemandNewName: optional(text),
      }),
    },
  );

  api.get('redemption.redemptionDemands/CURRENT', (call) => {
    // Comes before the lookup, so a closed service answers 403 even when there is no demand, which
    // would otherwise give 404.
    checkOpen(call);
    return withPapers(call, current(call));
  });
  api.get('transaction.redemptionDemand/:demandId', (call) => {
    // Declined demands are kept apart from the current one, so they need their own lookup by id.
    const demand = call.employee.redemptions.declined.find(({ id }) => id === call.param('demandId'));
    if (!demand) throw notFound('no such demand was declined');
    return withPapers(call, demand);
  });
  // This is the path that withPapers puts in each download link, so the two route names must
  // change together.
  api.get('redemption.redemptionDemands/:demandId/attachments/:documentId', (call) =>
    readAt(call, () => pdf('Document.pdf', call.say('Votre document', 'Your document'), [holderOf(call)])),
  );
  api.post(
    'redemption.redemptionDemands',
    (call) => {
      // Must come before ask, which creates the demand. The checks throw, so a refusal means that
      // ask is not reached.
      checkDemand(call);
      return Response.json(call.employee.redemptions.ask(call.body), { status: 201 });
    },
    {
      body: record<RedemptionDemandRequest>({
        amount: optional(positive),
        type,
        inputMode,
        products: optional(products),
        paymentMethod: optional(oneOf('TRANSFER', 'CHECK', 'FOREIGN_TRANSFER', 'FOREIGN_CHECK', 'MANDATE')),
        locked: optional(locked),
        taxExemptionDemand: flag,
        socialSecurityNumber: optional(text),
      }),
    },
  );
  api.patch(
    'redemption.redemptionDemands/:demandId',
    (call) => {
      // The order sets the answer: 404 for a demand that is not current, then 400 for a file that
      // was not sent. Both come before complete, so the demand keeps waiting for its document
      // after either.
      const demand = current(call, call.param('demandId'));
      checkFiles(call, call.body.attachments);
      call.employee.redemptions.complete(call.body.attachments);
      return demand;
    },
    { body: record<Pick<LockedPart, 'attachments'>>({ attachments }) },
  );
  api.delete('redemption.redemptionDemands/:demandId', (call) => {
    // Called for its refusal alone. The removal below takes no id and drops whatever is current,
    // so without this line an outdated id would remove the wrong demand.
    current(call, call.param('demandId'));
    call.employee.redemptions.remove();
    return undefined;
  });
  api.delete('redemption.deleteInvestmentOptionFloorValues', (call) => {
    current(call, call.param('redemptionDemandId'));
    // The parameter may be repeated, once for each option, and is read as a list. When it is
    // absent an empty list is passed on.
    call.employee.redemptions.dropFloorValues(call.context.req.queries('investmentOptionId') ?? []);
    return undefined;
  });

  api.get('redemption.getRedemptionTimeline', (call) => {
    // Only the current demand has a timeline here. Once it is paid, its id gives 404.
    const demand = current(call, call.param('redemptionDemandId'));
    return {
      items: call.employee.redemptions.eventsOf(demand),
      additionalInformation: { numberOfPayments: 1, paymentMethod: { method: demand.paymentMethod } },
    };
  });
  // Works on the body alone, without the checks of a real demand and without needing one under
  // way. The body has no payment method, so it is taken from the caller's payout family, whereas
  // the real timeline reads it from the demand.
  api.post(
    'redemption.postRedemptionTimelineSimulation',
    (call) => ({
      events: call.employee.redemptions.simulate(call.body),
      numberOfPayments: 1,
      paymentMethod: { method: payoutFamilyOf(call) },
    }),
    { body: record<RedemptionSimulationRequest>({ type, inputMode, products, locked: optional(locked) }) },
  );
};
