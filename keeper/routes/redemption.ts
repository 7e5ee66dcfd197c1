import type { Amount } from '@core/models/common';
import type { LockedPart } from '@core/models/demands';
import type { RedemptionDemandProduct, RedemptionDemandRequest } from '@core/models/redemption';
import type { Api, Call } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { day, flag, list, number, oneOf, optional, record, text, type Shape } from '../http/shape';
import { id, money } from '../http/shape-common';
import { earlyReleaseFamilies } from '../world/early-release';
import { cents } from '../world/savings/amounts';
import { sendTo } from './file';

const inputMode = oneOf('TOTAL', 'TOTAL_LOCKED', 'QUALIFIED', 'PARTIAL');
const type = oneOf('AVAILABLE', 'LOCKED');
const compartment = oneOf(
  'DEDUCTIBLE_VOLUNTARY_PAYMENTS',
  'NON_DEDUCTIBLE_VOLUNTARY_PAYMENTS',
  'EMPLOYEE_SAVINGS_PAYMENTS',
  'MANDATORY_PAYMENTS',
  'EMPTY',
);

const attachments = list(
  record<LockedPart['attachments'][number]>({
    documentId: id,
    fileId: text,
    supportingDocumentId: optional(id),
  }),
);
const locked = record<LockedPart>({
  earlyReleaseId: id,
  eventDate: optional(day),
  attachments,
  personalContribution: optional(number),
  newName: optional(text),
});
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

interface DocumentCheck {
  fileId: string;
  earlyReleaseId: string;
  redemptionDemandEventDate?: string;
  redemptionDemandPersonalContributionAmount?: Amount;
  redemptionDemandNewName?: string;
}

type TimelineRequest = Pick<RedemptionDemandRequest, 'type' | 'inputMode' | 'products' | 'locked'>;

const current = ({ employee }: Call<unknown>, wanted?: string) => {
  const demand = employee.redemptions.current;
  if (!demand || (wanted !== undefined && demand.id !== wanted)) throw notFound('no demand is under way');
  return demand;
};

/** Taking savings out, freely or for a reason that the law knows. */
export const addRedemptionRoutes = (api: Api): void => {
  api.get('redemption.redeemableSavings', (call) =>
    call.employee.redemptions.redeemable({
      earlyReleaseId: call.query('earlyReleaseId'),
      manager: call.query('accountManagerCompanyCode'),
    }),
  );
  api.get('redemption.earlyReleaseFamilies', ({ world }) => ({ items: earlyReleaseFamilies(world.today) }));
  api.post('redemption.earlyReleaseDocuments', (call) => sendTo(call));
  api.post(
    'redemption.documentValidations',
    ({ employee, world, body }) => {
      const file = world.files.find(employee, body.fileId);
      if (!file) throw malformed(`no file "${body.fileId}" has been sent`);
      // A document called "flou" cannot be read, as everywhere.
      if (/flou|blur/i.test(file.name)) throw new Failure(400, 'DOCUMENT_INVALID');
      return undefined;
    },
    {
      body: record<DocumentCheck>({
        fileId: text,
        earlyReleaseId: id,
        redemptionDemandEventDate: optional(day),
        redemptionDemandPersonalContributionAmount: optional(money),
        redemptionDemandNewName: optional(text),
      }),
    },
  );

  api.get('redemption.redemptionDemands/CURRENT', (call) => current(call));
  api.post(
    'redemption.redemptionDemands',
    ({ employee, body }) => {
      if (employee.redemptions.current) throw new Failure(409, 'DEMAND_IN_PROGRESS');
      return Response.json(employee.redemptions.ask(body), { status: 201 });
    },
    {
      body: record<RedemptionDemandRequest>({
        amount: optional(money),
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
      const demand = current(call, call.param('demandId'));
      demand.status = 'UNDER_REVIEW';
      return demand;
    },
    { body: record({ attachments }) },
  );
  api.delete('redemption.redemptionDemands/:demandId', (call) => {
    current(call, call.param('demandId'));
    call.employee.redemptions.remove(call.param('demandId'));
    return undefined;
  });
  api.delete('redemption.deleteInvestmentOptionFloorValues', (call) => {
    current(call, call.param('redemptionDemandId'));
    call.employee.redemptions.dropFloorValues(call.context.req.queries('investmentOptionId') ?? []);
    return undefined;
  });

  api.get('redemption.getRedemptionTimeline', (call) => {
    const demand = current(call, call.param('redemptionDemandId'));
    const since = demand.creationDate.slice(0, 10);
    return {
      items: call.employee.redemptions.events(demand.type, since, cents(demand.amount ?? 0)),
      additionalInformation: { numberOfPayments: 1, paymentMethod: { method: demand.paymentMethod } },
    };
  });
  api.post(
    'redemption.postRedemptionTimelineSimulation',
    ({ employee, world, body }) => ({
      events: employee.redemptions.events(body.type, world.today),
      numberOfPayments: 1,
      paymentMethod: { method: employee.bankDetails ? 'TRANSFER' : 'CHECK' },
    }),
    { body: record<TimelineRequest>({ type, inputMode, products, locked: optional(locked) }) },
  );
};
