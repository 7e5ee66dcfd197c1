import type { EarlyReleaseCase, EarlyReleaseFamily } from '@core/models/redemption';
import { publicDocument } from '../documents/public-document';
import { pathOf } from '../http/route-table';
import { addMonths, type Day } from './day';
import type { Say } from './cms';

type Text = readonly [french: string, english: string];
type Rule = Partial<
  Pick<EarlyReleaseCase, 'provideDateOfEvent' | 'providePersonalContribution' | 'provideNameChange'>
>;

interface Case extends Rule {
  id: number;
  code: string;
  title: Text;
  /** Each entry is one paper, or several of which one will do. */
  documents: readonly (readonly string[])[];
  plans: readonly ('PEE' | 'PER')[];
}

interface Family {
  id: number;
  code: string;
  featureCode: string;
  title: Text;
  text: Text;
  cases: readonly Case[];
}

const both = ['PEE', 'PER'] as const;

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
];

/** The case with a model to fill in, found on the editors' page about its family. */
const WITH_MODEL = 201;
/** Papers that are read by machine as soon as they are sent. */
const READABLE: readonly string[] = ['COMPROMIS_VENTE', 'ACTE_VENTE', 'ACTE_MARIAGE'];

/** Papers of one case; whatever is sent besides comes last. */
const papersOf = ({ id, documents }: Case) =>
  [...documents, ['AUTRE']].map((codes, group) =>
    codes.map((code, alternative) => ({ id: id * 100 + group * 10 + alternative, code })),
  );

export const codeOfPaper = (documentId: number): string =>
  FAMILIES.flatMap(({ cases }) => cases.flatMap(papersOf).flat()).find(({ id }) => id === documentId)?.code ??
  'AUTRE';

export const earlyReleaseFamilies = (today: Day, employeeId: string): EarlyReleaseFamily[] =>
  FAMILIES.map((family) => ({
    id: family.id,
    code: family.code,
    featureCode: family.featureCode,
    earlyReleases: family.cases.map((one): EarlyReleaseCase => ({
      id: one.id,
      code: one.code,
      supportingDocuments: papersOf(one).map((papers, group, all) => ({
        id: group === all.length - 1 ? 'OTHER' : String(group + 1),
        documents: papers.map(({ id, code }) => {
          const href = pathOf('redemption.documentValidations', { employeeId, documentId: id });
          return { id, code, ...(READABLE.includes(code) && { _links: { validationLink: { href } } }) };
        }),
      })),
      modelDownload: one.id === WITH_MODEL,
      maxSupportingDocuments: 5,
      filesMaxSize: 5_120,
      filesFormats: [{ fileExtensions: ['pdf', 'jpg', 'jpeg', 'png'] }],
      products: one.plans.map((code) => ({ code, ...(one.provideDateOfEvent && { delayInMonth: 6 }) })),
      provideDateOfEvent: one.provideDateOfEvent ?? false,
      providePersonalContribution: one.providePersonalContribution ?? false,
      provideNameChange: one.provideNameChange ?? false,
      ...(one.provideDateOfEvent && { minimumEventDate: addMonths(today, -6) }),
    })),
  }));

export const findCase = (id: string | number): Case | undefined =>
  FAMILIES.flatMap(({ cases }) => cases).find((one) => one.id === Number(id));

const productsOf = ({ plans, id }: Case) =>
  plans.map((code) => ({
    code,
    displayableCode: code,
    excludingMandatoryInvestment: id === 201 && code === 'PER',
  }));

/** The CMS page about one family of reasons. */
export const reasonOf = (family: Family, say: Say) => ({
  code: family.featureCode,
  longTitle: say(...family.title),
  shortTitle: say(...family.title),
  summary: say(...family.title),
  content: say(...family.text),
  documents: family.cases.some(({ id }) => id === WITH_MODEL)
    ? [
        {
          type: 'ATTESTATION' as const,
          title: say('Attestation sur l’honneur', 'Sworn statement'),
          format: 'PDF' as const,
          url: publicDocument('forms', 'attestation-residence-principale'),
        },
      ]
    : [],
  applicableProducts: family.cases
    .flatMap(productsOf)
    .filter(({ code }, index, all) => all.findIndex((other) => other.code === code) === index),
  earlyReleaseCases: family.cases.map((one) => ({
    longTitle: say(...one.title),
    applicableProducts: productsOf(one),
  })),
});

export const reasons = (say: Say) => FAMILIES.map((family) => reasonOf(family, say));
