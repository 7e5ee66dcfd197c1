/*
 * Handles savings to be moved in from another account manager: it lists the offers of an employee,
 * takes the supporting documents and accepts the demand. The offers come from
 * consolidationsOf(employee) in both the list and the demand route, so a demand is judged by the
 * same source that the list was built from. A demand has to fit the shape in demand first, then
 * the offer it names, and finally its files must be found for the employee. An accepted demand
 * answers with nothing and stores nothing here.
 */
import type { Consolidation, ConsolidationDemandRequest } from '@core/models/transfer';
import { ConsolidationDocumentContext, ConsolidationDocumentType } from '@core/models/transfer-values';
import { publicDocument } from '../documents/public-document';
import type { Api } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { list, oneOf, record, text } from '../http/shape';
import { originOf } from '../identity/page';
import { consolidationsOf } from '../world/samples/consolidations';
import { sendTo } from './file';

/**
 * One validator serves two places: the type of each attachment in a demand and the documentType
 * parameter of the upload route.
 */
const documentType = oneOf(...Object.values(ConsolidationDocumentType));
const demand = record<ConsolidationDemandRequest>({
  attachmentDocuments: list(record({ type: documentType, fileId: text })),
  documentContext: oneOf(...Object.values(ConsolidationDocumentContext)),
  receiverAccountManagerCompanyCode: oneOf('KVO', 'BRQ', 'BRV'),
});

/**
 * Throws on the first mismatch and returns nothing. The order is company, channel, document
 * context, then attachments, so the message names the earliest problem.
 */
function check(body: ConsolidationDemandRequest, offer: Omit<Consolidation, 'formUrl'>): void {
  const code = offer.receiverProductAccountManagerCompany?.code;
  // An offer without a company code can match no body, because the shape demands one of three
  // codes; it is refused as "unknown".
  if (body.receiverAccountManagerCompanyCode !== code)
    throw malformed(`the receiving company is ${code ?? 'unknown'}`);
  // An offer that has no demandChannels at all is refused just like one that lists other channels.
  if (!offer.demandChannels?.some(({ channel }) => channel === 'SELF_SERVICE'))
    throw malformed('this consolidation cannot be asked for online');

  const required = offer.requiredDocuments?.find((one) => one.documentContext === body.documentContext);
  if (!required) throw malformed(`this consolidation has no context ${body.documentContext}`);
  // The identity document goes through its own check.
  const expected = typesOf(
    (required.documents ?? []).filter(({ type }) => type !== 'PROOF_OF_IDENTITY_DOCUMENT'),
  );
  // Both sides are sorted and joined, so order is irrelevant but duplicates count: types B and A
  // become "A, B" and match A and B, while A sent twice becomes "A, A" and is refused. An attached
  // identity document is refused too, since it was removed from the expected side.
  if (typesOf(body.attachmentDocuments) !== expected)
    throw malformed(`the attachments must be [${expected}]`);
}

/**
 * The map yields a new array, so the sort does not reorder the list of the caller.
 */
const typesOf = (documents: readonly { type: string }[]): string =>
  documents
    .map(({ type }) => type)
    .sort()
    .join(', ');

/** Bringing in savings from other account managers. */
export const addConsolidationRoutes = (api: Api): void => {
  api.get('transfer.consolidations', ({ employee, context }) => ({
    items: consolidationsOf(employee).map((offer): Consolidation => {
      const form = publicDocument('forms', `transfert-${offer.issuingProduct?.family?.code.toLowerCase()}`);
      // The address is built per request because it starts with the origin under which this
      // request came in.
      return { ...offer, formUrl: originOf(context) + form };
    }),
  }));
  api.post('transfer.consolidationDocuments', (call) => {
    // Called for its refusal alone; the returned value is dropped. It has to come before sendTo,
    // which would otherwise start an upload for an unknown type.
    documentType(call.param('documentType'), 'documentType');
    return sendTo(call);
  });
  api.post(
    'transfer.postConsolidationDemand',
    (call) => {
      const { employee, world, body } = call;
      const offer = consolidationsOf(employee).find(({ id }) => id === call.param('consolidationId'));
      if (!offer) throw notFound('there is no such consolidation');
      check(body, offer);
      // One file id that is not found for this employee refuses the whole demand.
      if (body.attachmentDocuments.some(({ fileId }) => !world.files.find(employee, fileId)))
        throw new Failure(400, 'FILE_NOT_FOUND');
      return undefined;
    },
    { body: demand },
  );
};
