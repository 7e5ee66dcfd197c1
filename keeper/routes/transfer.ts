/*
 * Serves the calls by which an employee transfers or relocks savings. Each posted body is
 * described by a shape, and the handler passes it to `employee.transfers`, which holds the
 * demands; nothing is kept here between calls. Transfers and relockings lie in the same `demands`
 * list, so they share `readDemand` and `removeDemand`, and the relocking list is that list
 * filtered by type.
 */
import type { TaxDeductibility } from '@core/models/payment-values';
import type {
  AvailabilityReference,
  CompartmentReference,
  RelockingDemandRequest,
  TransferDemandRequest,
  TransferShare,
  TransferSimulationRequest,
} from '@core/models/transfer';
import { RelockingKind } from '@core/models/transfer-values';
import type { Api, Call } from '../http/api';
import { notFound } from '../http/failure';
import { day, flag, list, number, oneOf, optional, record, text } from '../http/shape';
import { positive } from '../http/shape-common';
import { operationOf, readerOf } from './transaction';

/**
 * Only `id` is required. The three figures are independent of each other in this shape: `{ id,
 * rate: 50 }` passes as well as `{ id, amount: 100 }`, and `amount` alone has to pass `positive`.
 */
const share = record<TransferShare>({
  id: text,
  amount: optional(positive),
  rate: optional(number),
  unit: optional(number),
});
const demand = record<TransferDemandRequest>({
  issuingProduct: record<TransferDemandRequest['issuingProduct']>({
    id: text,
    issuingInvestmentOption: record<TransferDemandRequest['issuingProduct']['issuingInvestmentOption']>({
      id: text,
      floorValue: optional(number),
      availability: optional(record<AvailabilityReference>({ isAvailable: flag, date: optional(day) })),
      frenchInvestmentCompartment: optional(
        record<Partial<CompartmentReference>>({
          type: optional(text),
          isFrenchTaxFreeOpportunity: optional(flag),
        }),
      ),
    }),
  }),
  receivingProduct: record({ id: text, receivingInvestmentOptions: list(share) }),
});
/**
 * The receiving options carry bare ids, without the figures of `share`. The accepted transfer
 * types are read from `RelockingKind`, so a value added there is accepted here too.
 */
const simulation = record<TransferSimulationRequest>({
  issuingProduct: record<TransferSimulationRequest['issuingProduct']>({
    id: text,
    issuingInvestmentOption: record<TransferSimulationRequest['issuingProduct']['issuingInvestmentOption']>({
      id: text,
      floorValue: optional(number),
    }),
  }),
  receivingProducts: list(record({ id: text, receivingInvestmentOptions: list(record({ id: text })) })),
  date: day,
  transferType: oneOf(...Object.values(RelockingKind)),
});
/**
 * Unlike `demand`, it takes several receiving products, each with its own optional tax choice and
 * its own list of shares.
 */
const relocking = record<RelockingDemandRequest>({
  issuingProduct: record({ id: text, issuingInvestmentOption: record({ id: text }) }),
  receivingProducts: list(
    record<RelockingDemandRequest['receivingProducts'][number]>({
      id: text,
      frenchTaxFreeOpportunity: optional(oneOf<TaxDeductibility>('NONE', 'STANDARD', 'MADELIN_LAW')),
      receivingInvestmentOptions: list(share),
    }),
  ),
});

/**
 * Demands come first: an operation is looked up only when no demand has the id, so an id known to
 * both is answered with the demand.
 */
const readDemand = (call: Call, name: string) => {
  const waiting = call.employee.transfers.demands.find(({ id }) => id === call.param(name));
  return waiting ?? readerOf(call).transfer(operationOf(call, name));
};
/**
 * Looks among the demands only, without the fall-back to operations that `readDemand` has. A falsy
 * answer of `remove` becomes a not-found failure.
 */
const removeDemand = (call: Call, name: string): undefined => {
  if (!call.employee.transfers.remove(call.param(name))) throw notFound('there is no such demand');
};

/** Moving savings between funds and plans. */
export const addTransferRoutes = (api: Api): void => {
  api.get('transfer.transferableProducts', (call) => {
    oneOf('INTERNAL', 'EXTERNAL', 'BOTH')(call.required('type'), 'type');
    return call.employee.transfers.transferable();
  });
  api.get('transfer.transfersV2', (call) => {
    // Statuses are matched exactly, and an empty list yields no items rather than all of them.
    const wanted = call.listed('status');
    return { items: call.employee.transfers.demands.filter(({ status }) => wanted.includes(status)) };
  });
  api.get('transfer.transferV2', (call) => readDemand(call, 'transferId'));
  api.post('transfer.postTransfer', ({ employee, body }) => employee.transfers.ask(body), { body: demand });
  api.delete('transfer.transfers/:transferId', (call) => removeDemand(call, 'transferId'));
  api.post(
    'transfer.postTransferEventSimulations',
    ({ employee, body }) => employee.transfers.simulate(body),
    { body: simulation },
  );

  api.get('transfer.relockableIssuingInvestmentOptions', ({ employee }) => employee.transfers.relockable());
  api.get('transfer.relockableReceivingInvestmentOptions', (call) => ({
    items: call.employee.transfers.relockInto(call.param('relockableIssuingInvestmentOptionId')),
  }));
  api.get('transfer.relockingInvestments', ({ employee }) => ({
    items: employee.transfers.demands.filter(({ type }) => type === 'RELOCKIN'),
  }));
  api.post('transfer.relockingInvestments', ({ employee, body }) => employee.transfers.relock(body), {
    body: relocking,
  });
  api.get('transfer.relockingInvestment', (call) => readDemand(call, 'relockingInvestmentId'));
  api.delete('transfer.relockingInvestment', (call) => removeDemand(call, 'relockingInvestmentId'));
};
