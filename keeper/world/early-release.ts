/*
 * Keeps the reasons for an early release in one table of families and cases, and derives
 * everything else from it. An employee's list combines the table with the plans they hold, while
 * the CMS pages show the same cases without regard to any employee. Ids of papers are not stored
 * but computed from the case and the paper's position, so the list, the lookup by id and the check
 * for lacking papers agree. A request starts from a case id, which is turned into a case or a
 * failure before the other checks can use it.
 */
import type { CmsDocument } from '@core/models/cms';
import type { EarlyReleaseCase, EarlyReleaseFamily } from '@core/models/redemption';
import { publicDocument } from '../documents/public-document';
import { Failure, malformed } from '../http/failure';
import { pathOf } from '../http/route-table';
import { addMonths, type Day } from './day';
import type { Say } from './cms';
import type { Plan } from './savings/ledger';

/**
 * Spread straight into say, so the order matters: swapped texts would still compile and reach it
 * the wrong way round.
 */
type Text = readonly [french: string, english: string];
/**
 * All three are optional: a case names just those that apply, and the employee's list turns the
 * absent ones into false.
 */
type Rule = Partial<
  Pick<EarlyReleaseCase, 'provideDateOfEvent' | 'providePersonalContribution' | 'provideNameChange'>
>;

/**
 * The order inside documents is part of each paper's id. Inserting or moving a group or an
 * alternative renumbers the papers after it, and ids handed out earlier would then point to other
 * papers.
 */
export interface Case extends Rule {
  /**
   * Must be unique, as papers are numbered from it: id * 100 + group * 10 + alternative. Case 201
   * has 20100 COMPROMIS_VENTE, 20101 ACTE_VENTE, 20110 PLAN_FINANCEMENT and 20120 AUTRE. This
   * leaves room for ten groups, AUTRE included, with ten papers each; more would run into other
   * ids.
   */
  id: number;
  code: string;
  title: Text;
  /** Each entry is one paper, or several of which one will do. */
  documents: readonly (readonly string[])[];
  /** Takes no documents besides. */
  withoutOthers?: boolean;
  /**
   * Compared with the family of each plan the employee holds. A case that matches none of them is
   * still listed, with no products.
   */
  plans: readonly ('PEE' | 'PER')[];
  /** Listed, but open to none of the sample employees. */
  isRefused?: boolean;
}

/**
 * The featureCode links both outputs: the employee's list gives it next to the code, and the CMS
 * page uses it as its own code.
 */
interface Family {
  id: number;
  code: string;
  featureCode: string;
  title: Text;
  text: Text;
  cases: readonly Case[];
  /**
   * Without it the CMS page has no video entry.
   */
  video?: Text;
}

/**
 * Without "as const" this would be a list of plain strings, which does not fit the plans of a
 * case.
 */
const both = ['PEE', 'PER'] as const;

/**
 * Named because rules depend on it: this case asks for a date but sets no earliest one, and it
 * excludes mandatory payments.
 */
export const LEGAL_AGE_CASE = 107;

/** The legal reasons for an early release. */
const FAMILIES: readonly Family[] = [
  {
    id: 1,
    code: 'FAMRETRAITE',
    featureCode: 'CDD_RETRAITE',
    title: ['Retraite', 'Retirement'],
    text: [
      '<p>Vous pouvez demander votre épargne dès que votre départ à la retraite est certain.</p>',
      '<p>You can ask for your savings as soon as your retirement is certain.</p>',
    ],
    cases: [
      {
        id: 102,
        code: 'DEPARTRETRAITE',
        title: ['Départ à la retraite', 'Retirement'],
        documents: [['TITRE_PENSION', 'NOTIFICATION_RETRAITE'], ['CERTIFICAT_TRAVAIL']],
        plans: both,
        provideDateOfEvent: true,
      },
      {
        id: LEGAL_AGE_CASE,
        code: 'AGELEGAL',
        title: ['Âge légal de la retraite', 'Legal retirement age'],
        documents: [['PIECE_IDENTITE']],
        plans: ['PER'],
        provideDateOfEvent: true,
      },
    ],
  },
  {
    id: 2,
    code: 'FAMRESIDENCE',
    featureCode: 'CDD_RESIDENCE',
    title: ['Résidence principale', 'Main home'],
    text: [
      '<p>L’achat ou la construction de votre résidence principale ouvre votre épargne pendant six mois.</p>',
      '<p>Buying or building your main home opens your savings for six months.</p>',
    ],
    video: ['Acheter avec son épargne', 'Buying with your savings'],
    cases: [
      {
        id: 201,
        code: 'ACQUISITION',
        title: ['Achat de la résidence principale', 'Purchase of the main home'],
        documents: [['COMPROMIS_VENTE', 'ACTE_VENTE'], ['PLAN_FINANCEMENT']],
        plans: both,
        provideDateOfEvent: true,
        providePersonalContribution: true,
      },
      {
        id: 205,
        code: 'AGRANDISSEMENT',
        title: ['Agrandissement de la résidence principale', 'Enlargement of the main home'],
        documents: [['PERMIS_CONSTRUIRE'], ['FACTURE', 'DEVIS']],
        plans: ['PEE'],
        provideDateOfEvent: true,
        providePersonalContribution: true,
      },
    ],
  },
  {
    id: 3,
    code: 'FAMMARIAGE',
    featureCode: 'CDD_MARIAGE',
    title: ['Mariage ou Pacs', 'Marriage or civil partnership'],
    text: [
      '<p>Votre mariage ou votre Pacs ouvre votre épargne d’entreprise pendant six mois.</p>',
      '<p>Your marriage or civil partnership opens your company savings for six months.</p>',
    ],
    cases: [
      {
        id: 301,
        code: 'MARIAGE',
        title: ['Mariage', 'Marriage'],
        documents: [['ACTE_MARIAGE', 'LIVRET_FAMILLE']],
        plans: ['PEE'],
        provideDateOfEvent: true,
        provideNameChange: true,
      },
      {
        id: 302,
        code: 'PACS',
        title: ['Pacs', 'Civil partnership'],
        documents: [['ATTESTATION_PACS']],
        plans: ['PEE'],
        provideDateOfEvent: true,
      },
      {
        id: 303,
        code: 'FAMMARIAGEAUTRE',
        title: ['Autre union reconnue', 'Other recognised union'],
        documents: [],
        plans: ['PEE'],
      },
    ],
  },
  {
    id: 8,
    code: 'FAMSURENDETTEMENT',
    featureCode: 'CDD_SURENDETTEMENT',
    title: ['Surendettement', 'Over-indebtedness'],
    text: [
      '<p>La commission de surendettement peut demander que votre épargne soit versée.</p>',
      '<p>The commission on over-indebtedness may ask for your savings to be paid out.</p>',
    ],
    cases: [
      {
        id: 801,
        code: 'SURENDETTEMENT',
        title: ['Surendettement', 'Over-indebtedness'],
        documents: [['DECISION_COMMISSION']],
        plans: both,
      },
    ],
  },
  {
    id: 10,
    code: 'FAMCESSATION',
    featureCode: 'CDD_CESSATION',
    title: ['Fin du contrat de travail', 'End of employment'],
    text: [
      '<p>Quand vous quittez votre entreprise, elle nous en informe et votre épargne d’entreprise s’ouvre.</p>',
      '<p>When you leave your company, it tells us and your company savings open.</p>',
    ],
    cases: [
      {
        id: 101,
        code: 'FINCONTRAT',
        title: ['Fin du contrat de travail', 'End of the employment contract'],
        documents: [],
        withoutOthers: true,
        plans: ['PEE'],
        provideDateOfEvent: true,
      },
      {
        id: 1001,
        code: 'EXPIRATION',
        title: ['Fin des droits au chômage', 'End of unemployment benefit'],
        documents: [['CERTIFICAT_TRAVAIL']],
        plans: ['PER'],
        provideDateOfEvent: true,
        isRefused: true,
      },
    ],
  },
  {
    id: 12,
    code: 'FAMEXCEPTIONNEL',
    featureCode: 'CDD_EXCEPTIONNEL',
    title: ['Déblocage exceptionnel', 'Exceptional release'],
    text: [
      '<p>Une mesure temporaire ouvre votre épargne d’entreprise pour acheter des biens ou des services.</p>',
      '<p>A temporary measure opens your company savings to buy goods or services.</p>',
    ],
    cases: [
      {
        id: 1201,
        code: 'EXCEPTIONNEL',
        title: ['Déblocage exceptionnel', 'Exceptional release'],
        documents: [['ATTESTATION_HONNEUR']],
        plans: ['PEE'],
      },
    ],
  },
];

/** The case with a model to fill in, found on the editors' page about its family. */
const WITH_MODEL = 201;
/** Papers that are read by machine as soon as they are sent. */
const READABLE: readonly string[] = ['COMPROMIS_VENTE', 'ACTE_VENTE', 'ACTE_MARIAGE'];

/** Papers of one case; whatever is sent besides comes last. */
const papersOf = ({ id, documents, withoutOthers }: Case) =>
  [...documents, ...(withoutOthers ? [] : [['AUTRE']])].map((codes, group) =>
    codes.map((code, alternative) => ({ id: id * 100 + group * 10 + alternative, code })),
  );

/**
 * Includes refused cases, so their papers can be looked up too; the refusal comes from
 * requireCase.
 */
const CASES = FAMILIES.flatMap(({ cases }) => cases);

/**
 * Reverses the numbering of papers: 20110 gives PLAN_FINANCEMENT, and a number that no case
 * produces is answered as malformed.
 */
export const codeOfPaper = (documentId: number): string => {
  // Each case gives groups of papers: flatMap removes the level of cases and flat the level of
  // groups.
  const paper = CASES.flatMap(papersOf)
    .flat()
    .find(({ id }) => id === documentId);
  if (!paper) throw malformed(`there is no document ${documentId}`);
  return paper.code;
};

/** Each group needs one of its papers; in a case without any, the other documents take their place. */
export const lacksPapers = (release: Case, sent: readonly { documentId: number }[]): boolean =>
  papersOf(release)
    .slice(0, release.documents.length || 1)
    .some((papers) => !papers.some(({ id }) => sent.some(({ documentId }) => documentId === id)));

/**
 * Applies to the PER alone once productsOf uses it: case 201 gives false for PEE and true for PER.
 */
export const excludesMandatoryPayments = ({ id }: Case): boolean => id === 201 || id === LEGAL_AGE_CASE;

/** The legal age may have been reached at any time. */
export const earliestEventOf = ({ id, provideDateOfEvent }: Case, today: Day): Day | undefined =>
  provideDateOfEvent && id !== LEGAL_AGE_CASE ? addMonths(today, -6) : undefined;

/** The employee's own plans that a case opens, by the codes that they are shown under. */
const codesOf = (release: Case, plans: readonly Plan[]): string[] => [
  ...new Set(plans.filter(({ family }) => release.plans.includes(family)).map(({ shownCode }) => shownCode)),
];

/**
 * Lists every family and case, refused ones too, and uses the plans only to fill in products.
 * Groups count from "1", and the one after the last required group is "OTHER": case 201 has "1",
 * "2" and "OTHER", case 303 just "OTHER", and case 101 none. A case with an earliest date has both
 * minimumEventDate and the delay of six months: on 2026-08-31 the earliest is 2026-02-28, because
 * February is shorter.
 */
export const earlyReleaseFamilies = (
  today: Day,
  employeeId: string,
  plans: readonly Plan[],
): EarlyReleaseFamily[] =>
  FAMILIES.map((family) => ({
    id: family.id,
    code: family.code,
    featureCode: family.featureCode,
    earlyReleases: family.cases.map((one): EarlyReleaseCase => ({
      id: one.id,
      code: one.code,
      supportingDocuments: papersOf(one).map((papers, group) => ({
        id: group === one.documents.length ? 'OTHER' : String(group + 1),
        documents: papers.map(({ id, code }) => {
          // Built for each paper, but added only for a readable one; the others have no _links
          // property at all.
          const href = pathOf('redemption.documentValidations', { employeeId, documentId: id });
          return { id, code, ...(READABLE.includes(code) && { _links: { validationLink: { href } } }) };
        }),
      })),
      modelDownload: one.id === WITH_MODEL,
      maxSupportingDocuments: 5,
      filesMaxSize: 5_120,
      filesFormats: [{ fileExtensions: ['pdf', 'jpg', 'jpeg', 'png'] }],
      products: codesOf(one, plans).map((code) => ({
        code,
        ...(earliestEventOf(one, today) && { delayInMonth: 6 }),
      })),
      provideDateOfEvent: one.provideDateOfEvent ?? false,
      providePersonalContribution: one.providePersonalContribution ?? false,
      provideNameChange: one.provideNameChange ?? false,
      minimumEventDate: earliestEventOf(one, today),
    })),
  }));

/**
 * Turns an id from a request into a case and throws otherwise, so callers need no check for
 * undefined.
 */
export const requireCase = (id: number): Case => {
  const release = CASES.find((one) => one.id === id);
  if (!release) throw malformed(`there is no case ${id}`);
  // The employee's list does not mark a refused case, so the refusal shows only here: 1001 is
  // listed, yet asking for it fails with status 400 and its id as a string.
  if (release.isRefused)
    throw new Failure(400, 'UNAUTHORIZED_EARLY_RELEASE', undefined, { earlyReleaseId: String(id) });
  return release;
};

/**
 * Uses the plan family as both codes, since a CMS page knows no employee; the codes an employee
 * sees come from codesOf.
 */
const productsOf = (release: Case) =>
  release.plans.map((code) => ({
    code,
    displayableCode: code,
    excludingMandatoryInvestment: excludesMandatoryPayments(release) && code === 'PER',
  }));

/**
 * The video comes first, then the model if the family contains case 201. The home family has both,
 * and a family with neither gets an empty list.
 */
const documentsOf = ({ cases, video }: Family, say: Say, origin: string): CmsDocument[] => {
  const model: CmsDocument = {
    type: 'ATTESTATION',
    title: say('Attestation sur l’honneur', 'Sworn statement'),
    format: 'PDF',
    url: origin + publicDocument('forms', 'attestation-residence-principale'),
  };
  const url = 'https://youtu.be/residence-principale';
  return [
    ...(video ? [{ type: 'VIDEO', title: say(...video), format: 'VIDEO', url } as const] : []),
    ...(cases.some(({ id }) => id === WITH_MODEL) ? [model] : []),
  ];
};

/** The CMS page about one family of reasons. */
export const reasonOf = (family: Family, say: Say, origin: string) => ({
  code: family.featureCode,
  longTitle: say(...family.title),
  shortTitle: say(...family.title),
  summary: say(...family.title),
  content: say(...family.text),
  documents: documentsOf(family, say, origin),
  applicableProducts: family.cases
    .flatMap(productsOf)
    .filter(({ code }, index, all) => all.findIndex((other) => other.code === code) === index),
  earlyReleaseCases: family.cases.map((one) => ({
    longTitle: say(...one.title),
    applicableProducts: productsOf(one),
  })),
});

/**
 * Pages follow the order of the table. Within a page each product appears once, and the entry of
 * the first case that has it is kept, so the order of cases decides which exclusion flag the
 * family shows.
 */
export const reasons = (say: Say, origin: string) => FAMILIES.map((family) => reasonOf(family, say, origin));
