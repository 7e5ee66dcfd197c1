import type { MandateRequest, PaidProduct, PaymentOrigin, RegulatoryControls } from '@core/models/payment';
import type { Call } from '../http/api';
import { Failure, malformed } from '../http/failure';
import { cents, sumOf, type Cents } from '../world/savings/amounts';

/** From here on the origin of the money is declared. */
const DECLARED: Cents = 300_000;
/** Above it, wealth and identity are checked too. */
const WATCHED: Cents = 800_000;
/** Above it, more origins need a proof and the payment goes under review. */
const REVIEWED: Cents = 3_000_000;
export const UNDER_REVIEW_BRACKET = 1;

/** By bank code. The app has a text for the first code only. */
const REFUSED_BANKS: Readonly<Record<string, string>> = {
  '99001': 'ACCOUNT_NOT_ELIGIBLE',
  '99002': 'MANDATE_REFUSED',
};

const bracketOf = (amount: Cents): number => {
  if (amount > REVIEWED) return UNDER_REVIEW_BRACKET;
  if (amount > WATCHED) return WATCHED / 100;
  return amount >= DECLARED ? DECLARED / 100 : 0;
};

export const controlsFor = ({ employee }: Call<unknown>, amount: Cents): RegulatoryControls => {
  const asks = (reason: string) => employee.warnings.some((warning) => warning.reason === reason);
  const wasJustChecked = employee.identityCheck?.status === 'OK_AUTO';
  return {
    kyc: asks('KYC') || asks('KYC_MANDATORY') || (amount > WATCHED && !wasJustChecked),
    wealth: asks('WEALTH') || amount > WATCHED,
    paymentOrigin: amount >= DECLARED,
    paymentOriginWithProof: [
      ...(amount >= DECLARED ? ['INHERITANCE'] : []),
      ...(amount > REVIEWED ? ['DONATION', 'ESTATE_DISPOSALS', 'WINNINGS'] : []),
    ],
    bracketControl: bracketOf(amount),
  };
};

type DemandCall = Call<{ products: PaidProduct[]; paymentOrigin?: PaymentOrigin }>;

export const controlsOfDemand = (call: DemandCall): RegulatoryControls =>
  controlsFor(
    call,
    sumOf(
      call.body.products.flatMap(({ investmentOptions }) => investmentOptions),
      ({ amount }) => cents(amount),
    ),
  );

/** Refuses a new demand that lacks the origin of its money, or the proof of it. */
export function requireOrigin(call: DemandCall): void {
  const { paymentOrigin: isNeeded, paymentOriginWithProof = [] } = controlsOfDemand(call);
  const { codes = [], idDocFNet } = call.body.paymentOrigin ?? {};
  if (isNeeded && !codes.length) throw malformed('this amount needs a "paymentOrigin"');
  if (!idDocFNet && codes.some((code) => paymentOriginWithProof.includes(code)))
    throw malformed('this origin needs a proof');
}

/** Demands carry no idempotency key: one that comes twice is taken twice. */
export function warnOfRepeat({ employee, world, body }: Call<object>): void {
  if (employee.payments.noteDemand(JSON.stringify(body)))
    world.say(`!!! PAID TWICE: ${employee.id} sent the same demand twice within a minute`);
}

export function checkAccount({ bban, ibanCountryCode, ibanKey }: MandateRequest): void {
  const rearranged = bban + ibanCountryCode + String(ibanKey).padStart(2, '0');
  const digits = rearranged.replace(/[A-Z]/gi, (letter) => String(parseInt(letter, 36)));
  if (!/^\d+$/.test(digits) || BigInt(digits) % 97n !== 1n)
    throw new Failure(400, 'INVALID_IBAN', 'the key does not fit the account');
  const refusal = REFUSED_BANKS[bban.slice(0, 5)];
  if (refusal) throw new Failure(400, refusal);
}
