/*
 * Builds the questionnaire's form from the option lists and turns its values into the wealth and
 * payment-origin data. When the lists change, a new instance is made from the previous one and
 * takes over the answers that are still offered. The getters and the validation read the form
 * afresh at each call, so they keep no state of their own.
 */
import { FormControl, FormGroup, FormRecord } from '@angular/forms';
import type { WealthInformation } from '@core/models/employee-details';
import type { PaymentOrigin } from '@core/models/payment';
import type { CustomerKnowledgeOption, CustomerKnowledgeRepositories } from '@features/reference/public';

export interface Requirements {
  isWealthRequired: boolean;
  isPaymentOriginRequired: boolean;
  /**
   * Codes of origins that need a proof; only the ticked ones matter.
   */
  originCodesThatNeedProof: readonly string[];
  isProofReady: boolean;
}

/** One box for each option, under its code. */
type Boxes = FormRecord<FormControl<boolean | null>>;

/**
 * A previous code that is no longer offered becomes null, so the question counts as unanswered
 * again.
 */
const createChoice = (previous: string | null | undefined, options: readonly CustomerKnowledgeOption[]) =>
  new FormControl(options.find(({ code }) => code === previous)?.code ?? null);

/**
 * Only offered codes get a box, so ticks for withdrawn options vanish and new options start
 * unticked.
 */
const createBoxes = (
  previous: Boxes['value'] | undefined,
  options: readonly CustomerKnowledgeOption[],
): Boxes =>
  new FormRecord(Object.fromEntries(options.map(({ code }) => [code, new FormControl(!!previous?.[code])])));

/** The answers to the wealth and payment-origin questions, and the rules that they must meet. */
export class QuestionnaireForm {
  readonly group;

  /** @param previous Its answers are kept where the lists still offer them. */
  constructor(
    readonly lists: CustomerKnowledgeRepositories,
    previous?: QuestionnaireForm,
  ) {
    // Values are copied into new controls; the previous form stays as it was.
    const answers = previous?.getAnswers();
    this.group = new FormGroup({
      profession: createChoice(answers?.profession, lists.professionList),
      grossAnnualProfessionalIncome: createChoice(
        answers?.grossAnnualProfessionalIncome,
        lists.grossAnnualProfessionalIncome,
      ),
      otherGain: createChoice(answers?.otherGain, lists.otherGainList),
      overallWealth: createBoxes(answers?.overallWealth, lists.overallWealth),
      totalWealth: createChoice(answers?.totalWealth, lists.totalWealthAmount),
      investmentOrigin: createBoxes(answers?.investmentOrigin, lists.paymentOrigin),
      confirmForm: new FormControl(!!answers?.confirmForm),
    });
  }

  /** Null while a question is unanswered. */
  getWealth(): WealthInformation | null {
    const { profession, grossAnnualProfessionalIncome, otherGain, overallWealth, totalWealth } =
      this.getAnswers();
    const overallWealthCodes = tickedCodes(overallWealth, this.lists.overallWealth);
    if (!profession || !grossAnnualProfessionalIncome || !otherGain || !totalWealth) return null;
    // Having no wealth box ticked counts as unanswered too.
    if (!overallWealthCodes.length) return null;
    return {
      professionCode: profession,
      overallWealthCodes,
      grossAnnualProfessionalIncomeCode: grossAnnualProfessionalIncome,
      otherGrossAnnualIncomeCode: otherGain,
      totalWealthAmountCode: totalWealth,
    };
  }

  getPaymentOrigin(): PaymentOrigin {
    // The form knows no document id, so it is null here even when a proof is ready.
    return {
      codes: tickedCodes(this.getAnswers().investmentOrigin, this.lists.paymentOrigin),
      idDocFNet: null,
    };
  }

  /** The ticked origins among these codes, in the order of the codes. */
  getTickedOrigins(codes: readonly string[]): CustomerKnowledgeOption[] {
    const ticked = this.getAnswers().investmentOrigin;
    // A code that the list does not offer yields nothing, even if it needs a proof.
    return codes.flatMap((code) =>
      this.lists.paymentOrigin.filter((one) => one.code === code && ticked[code]),
    );
  }

  /** One file is proof enough, however many origins need one. */
  computeFormValidation(requirements: Requirements): boolean {
    const { isWealthRequired, isPaymentOriginRequired, originCodesThatNeedProof, isProofReady } =
      requirements;
    const needsProof = this.getTickedOrigins(originCodesThatNeedProof).length > 0;
    // A proof cannot replace an origin: with nothing ticked this is false. With DONATION ticked
    // and in need of proof, it is true only once the proof is ready.
    const hasOrigin = this.getPaymentOrigin().codes.length > 0 && (isProofReady || !needsProof);
    return (
      !!this.getAnswers().confirmForm &&
      (!isWealthRequired || this.getWealth() !== null) &&
      (!isPaymentOriginRequired || hasOrigin)
    );
  }

  /**
   * The declared return type is needed: the type of `group` is inferred from the constructor,
   * which itself calls this method. Raw values include disabled controls.
   */
  private getAnswers(): Answers {
    return this.group.getRawValue();
  }
}

interface Answers {
  profession: string | null;
  grossAnnualProfessionalIncome: string | null;
  otherGain: string | null;
  overallWealth: Boxes['value'];
  totalWealth: string | null;
  investmentOrigin: Boxes['value'];
  confirmForm: boolean | null;
}

/**
 * The result follows the order of the options, not the order of ticking. A null or missing box
 * counts as unticked.
 */
const tickedCodes = (boxes: Boxes['value'], options: readonly CustomerKnowledgeOption[]): string[] =>
  options.map(({ code }) => code).filter((code) => boxes[code]);
