/*
 * Converts an API answer about a shareholding operation into the model used by the application.
 * `buildOperation` is the one entry point; the functions below it each derive one field from the
 * same answer and tolerate missing lists. The end date and the calendar period both come from the
 * current periods but choose among them differently.
 */
import { AppEnvironment } from '@core/config/app-environment';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextUnit } from '@core/models/context-unit';
import type { ShareholdingOperationRecord as Answer } from '@core/models/transaction';
import {
  type ShareholdingCalendarPeriod,
  type ShareholdingDocument,
  ShareholdingDocumentType,
  ShareholdingOperation,
  type ShareholdingSubscription,
} from '../models/shareholding';

type DocumentRecord = NonNullable<Answer['documents']>[number];

const { BROCHURE, CGS, CONTRIBUTION, LINK, VIDEO } = ShareholdingDocumentType;
/**
 * Widened to string keys so that a currency code from the API can be looked up; an unknown one
 * gives undefined.
 */
const UNITS: Readonly<Partial<Record<string, ContextUnit>>> = ContextUnit;

/**
 * Several periods can be current at once; their order is that of the API.
 */
const currentPeriods = ({ employeeCalendar }: Answer) =>
  employeeCalendar?.calendarPeriods?.filter(({ isCurrent }) => isCurrent) ?? [];

export class OperationFactory {
  static buildOperation(answer: Answer): ShareholdingOperation {
    // Takes the first current period whose dates may be shown, and is null without one. It can
    // differ from `calendarPeriod`, which takes the first current period regardless of visibility
    // and carries the flag along.
    const end = currentPeriods(answer).find((period) => period.employeeDateVisibilityEnabled)?.endDate;
    return new ShareholdingOperation({
      id: answer.operationId,
      name: answer.operationName,
      logoUrl: buildLogoUrl(answer),
      manageUrl: answer.ostrinaUrl?.href,
      endDate: end ? ParisTime.instant(end) : null,
      transactionTypes: buildTransactionTypes(answer),
      subscription: buildSubscription(answer),
      documents: buildDocuments(answer),
      calendarPeriod: buildCalendarPeriod(answer),
      hasSocialShares: answer.hasSocialShares,
    });
  }
}

function buildCalendarPeriod(answer: Answer): ShareholdingCalendarPeriod | null {
  const [period] = currentPeriods(answer);
  if (!period) return null;
  const { startDate, endDate, type, employeeDateVisibilityEnabled } = period;
  // The start is formatted here in Paris time, while `endDate` is passed on as received.
  const start = startDate ? ParisTime.format(startDate, 'DD/MM/YYYY') : '';
  return { startDate: start, endDate, type, employeeDateVisibilityEnabled };
}

function buildLogoUrl({ logoURIs, fileApiUrl, operationId }: Answer): string | null {
  const logo = logoURIs?.[0];
  // Both the logo and the base address are needed; otherwise there is no URL.
  if (!logo || !fileApiUrl?.href) return null;
  const { imagesPath } = AppEnvironment.config.ostrina;
  // The single quotes matter: `${operationId}` is literal text in the configured path, not an
  // interpolation. Encoding keeps a slash in the id from adding a path segment, and turns `$` into
  // `%24`, so `replace` cannot read it as a special pattern.
  return fileApiUrl.href + imagesPath.replace('${operationId}', encodeURIComponent(operationId)) + logo;
}

function buildTransactionTypes({ transactionTypes }: Answer): ShareholdingOperation['transactionTypes'] {
  // A missing list gives an empty map; if an id occurs twice, the last label wins.
  return new Map(transactionTypes?.map(({ id, label }) => [id, label]));
}

function buildSubscription({ employeeSubscriptionPrice: price }: Answer): ShareholdingSubscription {
  // `answered` starts as false whatever the answer contains.
  return { answered: false, priceAmount: price?.value, priceUnit: UNITS[price?.currencyCode ?? ''] };
}

/** Videos come from their own list only, and last. */
function buildDocuments({ documents, videos }: Answer): ShareholdingDocument[] {
  // `flatMap` lets the empty array remove documents of other types. That includes any marked as a
  // video here, which would otherwise be mixed with those of the separate list.
  const listed = (documents ?? []).flatMap((document) =>
    document.type === LINK ? buildLink(document) : (buildDownloadableDocument(document) ?? []),
  );
  return [...listed, ...(videos ?? []).map(buildVideo)];
}

function buildDownloadableDocument({
  type,
  name,
  filename,
}: DocumentRecord): ShareholdingDocument | undefined {
  // `find` is used instead of `includes` because it returns the value typed as one of the three
  // kinds, or undefined for any other.
  const known = [BROCHURE, CGS, CONTRIBUTION].find((one) => one === type);
  return known && { type: known, label: name, url: filename };
}

function buildLink({ name, filename }: DocumentRecord): ShareholdingDocument {
  return { type: LINK, label: name, url: filename };
}

function buildVideo({ entitled, url }: NonNullable<Answer['videos']>[number]): ShareholdingDocument {
  return { type: VIDEO, label: entitled, url };
}
