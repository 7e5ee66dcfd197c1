/*
 * Supplies the editorial texts: questions and answers, plan documents, contact details and
 * charities. Each text goes as a French and English pair through the say function of the caller,
 * so nothing here depends on a fixed language. The content is built anew on each call; only the
 * list of charities is a constant.
 */
import type { Charity, Contact, Documentation, FaqTheme } from '@core/models/cms';
import type { DocumentationAccountManager } from '@core/models/cms-values';
import { publicDocument } from '../documents/public-document';
import type { Say } from './cms';

export const faq = (say: Say): FaqTheme[] => [
  {
    theme: say('Mon épargne', 'My savings'),
    items: [
      {
        question: say('Quand mon épargne est-elle disponible\u00a0?', 'When can I have my savings?'),
        response: say(
          '<p>Dans un plan d’entreprise, au bout de cinq ans. Dans un plan retraite, à la retraite. L’accueil vous donne la prochaine date.</p>',
          '<p>In a company plan, after five years. In a retirement plan, when you retire. The home page shows the next date.</p>',
        ),
      },
      {
        question: say(
          'Que devient ma prime si je ne réponds pas\u00a0?',
          'What happens to my bonus if I do not reply?',
        ),
        response: say(
          '<p>Elle est placée comme l’accord de votre entreprise le prévoit.</p>',
          '<p>It is invested as your company’s agreement says.</p>',
        ),
      },
    ],
  },
  {
    theme: say('Mon accès', 'My access'),
    items: [
      {
        question: say('J’ai changé de téléphone. Que faire\u00a0?', 'I have a new phone. What now?'),
        response: say(
          '<p>Connectez-vous avec votre mot de passe\u00a0: l’application vous propose à nouveau votre empreinte.</p>',
          '<p>Sign in with your password: the app offers your fingerprint again.</p>',
        ),
      },
    ],
  },
  { theme: say('Nouveautés', 'What is new'), items: [] },
];

/**
 * Gives one entry for each manager in the order received, and an empty list for none. The order
 * also affects the content, as the position picks the document.
 */
export const documentations = (
  say: Say,
  origin: string,
  managers: readonly DocumentationAccountManager[],
): Documentation[] =>
  managers.map((accountManagerCompany, index) => {
    // The origin goes in front of the document's path to make the link absolute.
    const link = (file: string, label: string) =>
      `<p><a href="${origin}${publicDocument('guides', file)}">${label}</a></p>`;
    // Index 0 is falsy, so the first manager gets the plan rules and any later one the booklet.
    // With KVO second in the list, its entry links to the booklet.
    const own = index
      ? link('Livret-epargne-salariale', say('Livret d’épargne salariale', 'Employee savings booklet'))
      : link('Reglement-du-plan', say('Règlement du plan d’épargne', 'Rules of the savings plan'));
    const insured = say(
      '<p>Votre assureur met à votre disposition les documents de votre contrat.</p>',
      '<p>Your insurer provides the documents of your contract.</p>',
    );
    // Only KVO gets a link; any other manager gets the insurer's sentence, whatever its position.
    return { accountManagerCompany, content: accountManagerCompany === 'KVO' ? own : insured };
  });

/**
 * Non-breaking spaces keep the phone number on one line. The two addresses differ only in the
 * country, which the English one adds.
 */
export const contacts = (say: Say): Contact[] => [
  {
    phoneNumber: '09\u00a069\u00a039\u00a012\u00a004',
    postalAddress: say(
      '<p>Velmora Quillane<br>Service des épargnants<br>8 quai des Tanneurs<br>69002 Lyon</p>',
      '<p>Velmora Quillane<br>Service des épargnants<br>8 quai des Tanneurs<br>69002 Lyon, France</p>',
    ),
  },
];

/**
 * The ids are numbers here but string keys in the texts of charity, so a new entry needs a text
 * under the same id there.
 */
export const CHARITIES = [
  [411, 'Les Mains du Quartier'],
  [412, 'Forêts Vives'],
] as const;

/**
 * Takes the id as a string and returns it as a number: "411" gives 411.
 */
export const charity = (id: string, say: Say): Charity | undefined => {
  const texts: Record<string, string> = {
    '411': say(
      '<p><strong>Les Mains du Quartier</strong> aide des familles à se loger près de leur travail.</p>',
      '<p><strong>Les Mains du Quartier</strong> helps families to live near their work.</p>',
    ),
    '412': say(
      '<p><strong>Forêts Vives</strong> replante des haies avec des agriculteurs.</p>',
      '<p><strong>Forêts Vives</strong> plants hedges with farmers.</p>',
    ),
  };
  // Typed as a string, yet undefined for an id without a text; the check below turns that into no
  // charity.
  const description = texts[id];
  return description ? { id: Number(id), description } : undefined;
};
