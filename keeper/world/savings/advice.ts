/*
 * Keeps one employee's investor profile, projects, advice and documents to sign, all in memory.
 * Answers lead to a scored profile and a project ties an aim to a plan; advise needs both and
 * derives its funds from a fixed mix per profile. An advice counts as signed only after draft,
 * sign and confirm have run in that order, and dropOrders can undo this. Profiles, projects and
 * advice draw their ids from one counter.
 */
import { randomUUID } from 'node:crypto';
import type {
  Advice,
  AdviceProjectRecord,
  AdviceProjectRequest,
  AdviceRequest,
  AdvisableProductRecord,
  AdvisedFund,
  AdvisedOrders,
  InvestorProfileRecord,
  ProfileAnswer,
} from '@core/models/advice';
import { Failure, malformed, notFound } from '../../http/failure';
import { at } from '../day';
import { checkAnswers, computeProfile, questions, type ProfileType } from '../questionnaire';
import { cents, euros, groupsOf, sumOf } from './amounts';
import { totalsOf } from './answers/savings';
import { FUNDS, type Fund } from './funds';
import type { Plan } from './ledger';
import { offerId } from './offers';
import { shareOut, type Portfolio } from './portfolio';

const { money, bonds, balance, shares } = FUNDS;
/**
 * The percentages of a row must add up to 100, since rates are made by dividing them by 100 and
 * amounts are shared out by them. A new fund here also belongs in the check of canAdvise.
 */
const MIXES: Readonly<Record<ProfileType, readonly (readonly [Fund, percent: number])[]>> = {
  CAREFUL: [
    [money, 60],
    [bonds, 40],
  ],
  MODERATED: [
    [bonds, 60],
    [balance, 40],
  ],
  BALANCED: [
    [balance, 65],
    [shares, 35],
  ],
  DYNAMIC: [
    [shares, 70],
    [balance, 30],
  ],
  OFFENSIVE: [[shares, 100]],
};

/**
 * Percentages become fractions, so 65 is told as 0.65, and the fund id becomes a string.
 */
const advised = ([fund, percent]: readonly [Fund, number]): AdvisedFund => ({
  rate: percent / 100,
  fund: { fundId: String(fund.id), label: fund.label },
});

/** The robo-advisor: an employee's investor profile and the advice that follows from it. */
export class Adviser {
  profile?: InvestorProfileRecord;
  private projects: AdviceProjectRecord[] = [];
  /**
   * The request is kept beside its advice because change merges new values into it and orders
   * reads the amount to invest from it.
   */
  private readonly advices = new Map<string, { request: AdviceRequest; advice: Advice }>();
  private readonly documents = new Map<string, { adviceIds: readonly string[]; isSigned: boolean }>();
  /** Advice whose signed document the app has confirmed. */
  private readonly agreed = new Set<string>();
  private last = 0;

  constructor(private readonly portfolio: Portfolio) {}

  /**
   * Worked out from the portfolio at each read, so the amounts and the choice of plans follow its
   * present state.
   */
  get products(): AdvisableProductRecord[] {
    return totalsOf(this.portfolio)
      .filter(({ plan }) => this.canAdvise(plan))
      .map(({ plan, amount }) => ({
        id: plan.id,
        family: { code: plan.family },
        code: plan.code,
        displayableCode: plan.shownCode,
        displayableLabel: plan.label,
        amount: euros(amount),
      }));
  }

  /** Answers in a new questionnaire, or more of them in the one that was begun. */
  answer(answers: ProfileAnswer[], begun?: InvestorProfileRecord): InvestorProfileRecord {
    // A new answer takes the place of an earlier one to the same question; the other earlier
    // answers are kept.
    const known = (begun?.answers ?? []).filter(
      ({ questionId }) => !answers.some((one) => one.questionId === questionId),
    );
    const all = [...known, ...answers];
    // Runs before the profile is replaced, so refused answers leave the old profile as it was.
    checkAnswers(all);
    // Only the ids of the questions matter here, so the language picked for their text has no
    // effect.
    const isComplete = questions((_, english) => english).every(({ id }) =>
      all.some(({ questionId }) => questionId === id),
    );
    // The new record has no score, so advise refuses until compute has run again. The last score
    // moves to previousProfile, and if the replaced record had none, the older score is carried
    // along and survives several partial rounds of answers.
    this.profile = {
      id: begun?.id ?? this.next(),
      status: isComplete ? 'COMPLETED' : 'IN_PROGRESS',
      answers: all,
      previousProfile: this.profile?.profile ?? this.profile?.previousProfile,
      lastUpdateDate: at(this.portfolio.today),
    };
    return this.profile;
  }

  compute(id: string): InvestorProfileRecord {
    const { profile } = this;
    // Also covers an employee who has no profile yet.
    if (profile?.id !== id) throw notFound('there is no such profile');
    if (profile.status === 'IN_PROGRESS') throw new Failure(400, 'PROFILE_NOT_COMPLETED');
    // Changes the stored profile itself, which is what lets advise find the type afterwards.
    return Object.assign(profile, { status: 'SCORED', profile: computeProfile(profile.answers ?? []) });
  }

  projectsFor(productId?: string): AdviceProjectRecord[] {
    return this.projects.filter(({ product }) => !productId || product?.id === productId);
  }

  /** A plan has one project: a new one takes the place of the last. */
  plan({ productId, aim, horizon }: AdviceProjectRequest): AdviceProjectRecord {
    // Searches only the advisable plans, so a plan that the employee holds but that canAdvise
    // rejects is refused as well.
    const product = this.products.find(({ id }) => id === productId);
    if (!product) throw new Failure(400, 'PRODUCT_NOT_ADVISABLE');
    // Since canAdvise lets through PEE and PERCO, it is a PERCO that is refused these two aims.
    if (!['PEE', 'PEI'].includes(product.code) && ['URGENCY', 'FINANCING'].includes(aim))
      throw malformed(`a retirement plan cannot have the aim ${aim}`);
    // Both 1 and 45 are accepted. An empty text becomes 0 and '2.5' is not an integer, so both are
    // refused.
    const years = Number(horizon);
    if (!Number.isInteger(years) || years < 1 || years > 45)
      throw malformed('the horizon must be 1 to 45 years');
    const { id, displayableCode } = product;
    const project = { id: this.next(), aim, horizon, product: { id, displayableCode } };
    // The new project goes first, and the earlier one for the same product is dropped. Advice
    // already given keeps its own reference to the project it was based on.
    this.projects = [project, ...this.projects.filter((one) => one.product?.id !== id)];
    return project;
  }

  /**
   * Without an id the advice gets a new one, and the number is used up even if the request is then
   * refused. Given an existing id, it overwrites that advice.
   */
  advise(request: AdviceRequest, id = this.next()): Advice {
    const project = this.projects.find((one) => one.id === request.projectId);
    const type = this.profile?.profile?.type as ProfileType | undefined;
    const productId = project?.product?.id;
    if (!productId || !type) throw new Failure(400, 'PROFILE_OR_PROJECT_MISSING');
    const mix = MIXES[type];
    // A request about the portfolio yields one switch for each fund to sell, any other a single
    // order for the whole mix. Funds of one asset class are added together: with 60 and 40 in the
    // same class, its rate would be 1.
    const advice: Advice = {
      id,
      type: request.type,
      profile: { type },
      project,
      advisedOrders:
        request.type === 'PORTFOLIO'
          ? this.arbitration(productId, type)
          : [{ product: { id: productId }, investmentOptions: mix.map(advised) }],
      assetClassAllocations: groupsOf(mix, ([fund]) => fund.assetClass).map(([code, some]) => ({
        code,
        rate: sumOf(some, ([, percent]) => percent) / 100,
      })),
    };
    this.advices.set(id, { request, advice });
    return advice;
  }

  change(id: string, changes: AdviceRequest): Advice {
    // Fields absent from the changes keep their earlier values. The advice is worked out afresh,
    // so it follows the profile and the projects as they are now.
    return this.advise({ ...this.find(id).request, ...changes }, id);
  }

  read(id: string): Advice {
    return this.find(id).advice;
  }

  orders(adviceId: string): AdvisedOrders {
    const { request, advice } = this.find(adviceId);
    const plan = this.portfolio.ledger.plans.find(({ id }) => id === advice.project?.product?.id);
    // The type comes from the advice, not from the current profile, so a later questionnaire does
    // not alter these orders.
    const type = advice.profile?.type as ProfileType;
    if (!plan) throw new Error('An advice is about a plan');
    const mix = MIXES[type];
    // Works in cents with the percentages as weights: 1,000 euros for a BALANCED profile gives
    // 65_000 and 35_000. Without an amount to invest there is nothing to share out and the orders
    // are 0.
    const amounts = shareOut(
      cents(request.investmentAmount ?? 0),
      mix.map(([, percent]) => percent),
    );
    return {
      adviceId,
      product: {
        id: plan.id,
        investmentOptions: mix.map(([fund], index) => ({
          id: offerId(plan, fund),
          fundId: String(fund.id),
          label: fund.label,
          amount: euros(amounts[index] ?? 0),
        })),
      },
    };
  }

  /** The id of a new document to sign. */
  draft(adviceIds: readonly string[]): string {
    if (!adviceIds.length) throw malformed('there is no advice to sign');
    // Throws on an unknown id before anything is stored, so a document refers only to advice that
    // exists.
    for (const id of adviceIds) this.find(id);
    const id = randomUUID();
    this.documents.set(id, { adviceIds, isSigned: false });
    return id;
  }

  /** Told by the signature service. False when the document is not this employee's. */
  sign(documentId: string): boolean {
    const document = this.documents.get(documentId);
    // Signing alone does not make the advice count as signed: confirm must still be called. A
    // second signature changes nothing.
    if (document) document.isSigned = true;
    return !!document;
  }

  confirm(documentId: string): void {
    const document = this.documents.get(documentId);
    if (!document) throw notFound('there is no such document');
    if (!document.isSigned) throw new Failure(400, 'DOCUMENT_NOT_SIGNED', 'the document was not signed');
    // One document may cover several pieces of advice, and they are all agreed to at once.
    for (const id of document.adviceIds) this.agreed.add(id);
  }

  isSigned(adviceId: string): boolean {
    return this.agreed.has(adviceId);
  }

  /** Advice on this bonus must be signed again before a reply may follow it. */
  dropOrders(profitSharingId: string, kept: readonly string[]): void {
    // Picks the agreed advice whose request names this bonus, except the ids to keep. The advice
    // itself stays readable; only the agreement goes.
    const dropped = [...this.agreed].filter(
      (id) => this.advices.get(id)?.request.profitSharingId === profitSharingId && !kept.includes(id),
    );
    // A second call with the same arguments fails here, as the first has already removed the
    // agreements.
    if (!dropped.length) throw notFound('there are no orders');
    for (const id of dropped) this.agreed.delete(id);
  }

  /** Sells whatever does not fit the profile. */
  private arbitration(productId: string, type: ProfileType) {
    const { ledger, valuationDay } = this.portfolio;
    const mix = MIXES[type];
    const held = ledger.holdingsAt(valuationDay).filter(({ lot }) => lot.plan.id === productId);
    // A fund that belongs to the mix is left alone, whatever its present share. With money, bonds
    // and shares held under a MODERATED profile, money and shares are each sold in full into 60
    // percent bonds and 40 percent balance, and the bonds stay.
    return groupsOf(held, ({ lot }) => lot.fund)
      .filter(([fund]) => !mix.some(([wanted]) => wanted === fund))
      .map(([fund]) => ({ issuingOrder: advised([fund, 100]), receivingOrders: mix.map(advised) }));
  }

  private canAdvise({ manager, code, funds }: Plan): boolean {
    // The plan must offer all four funds, because the mixes draw on them and the profile may still
    // change.
    const hasFunds = [money, bonds, balance, shares].every((fund) => funds.includes(fund));
    return manager === 'KVO' && (code === 'PEE' || code === 'PERCO') && hasFunds;
  }

  private find(id: string) {
    const found = this.advices.get(id);
    if (!found) throw notFound('there is no such advice');
    return found;
  }

  private next(): string {
    // Raised before it is read, so the first id is '1'.
    this.last += 1;
    return String(this.last);
  }
}
