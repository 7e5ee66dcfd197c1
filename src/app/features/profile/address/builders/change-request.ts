import { DateHelper } from '@core/helpers/date-helper';
import { StringHelper } from '@core/helpers/string-helper';
import type { Texts } from '@design-system/formatters/texts';
import type { AddressChangeRequestVM } from '@features/employee/public';

const ALERTS = 'component.profile.personal-detail.postal-detail.changeRequest.alerts';
const HOURS_UNTIL_SENT = 4 * 24;

type Request = Pick<AddressChangeRequestVM, 'creationDate'> | null;

/** Whether the letter that confirms a change of address has left. A request without a date was made just now. */
export const isSecureMailSent = (request: Request): boolean =>
  DateHelper.createDate().diff(DateHelper.createDate(request?.creationDate), 'hour') >= HOURS_UNTIL_SENT;

/** The translated sentence on where a pending change of address stands. */
export function describeChangeRequest(request: Request, texts: Texts): string {
  const date = texts.day(DateHelper.createDate(request?.creationDate));
  return texts.get(`${ALERTS}.${isSecureMailSent(request) ? 'sent' : 'ongoing'}`, { date });
}

/** Whether a proof says that the change waits for a letter. Its signature is for the API to check. */
export function isConfirmedByPost(proof: string): boolean {
  const [, payload = ''] = proof.split('.');
  const json = StringHelper.base64ToUtf8(payload.replaceAll('-', '+').replaceAll('_', '/')) ?? '';
  try {
    return (JSON.parse(json) as { requestProcessingType?: string }).requestProcessingType === 'DIFFERED';
  } catch {
    return false;
  }
}
