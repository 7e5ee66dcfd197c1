/*
 * Holds the texts that the keeper serves in French and English: legal pages, news, and messages
 * tied to features of the app. Each exported function takes a `Say` that picks the language, and
 * builds a new value at each call, so no state is shared. Nothing here decides when a message
 * applies; a function only words it, gives it a severity and lists its feature ids. News dates
 * count back 4, 26 and 61 days from the given day, so the order by hand stays newest first
 * whatever that day is.
 */
import type { CmsMessage, CmsText, NewsRecord } from '@core/models/cms';
import { addDays, type Day } from './day';

/** Picks the text of the reader's language. */
export type Say = (french: string, english: string) => string;

/**
 * Gives one block per argument, in the order of the arguments.
 */
const blocks = (...contents: readonly string[]): CmsText[] => contents.map((content) => ({ content }));

/**
 * The link has the same id in both languages, and its `#` leads to no page by itself. Code that
 * looks for the link by id depends on both versions keeping it.
 */
export const legalNotices = (say: Say): CmsText[] =>
  blocks(
    say(
      '<h2>Éditeur</h2><p>Velmora Quillane, teneur de comptes d’épargne salariale, 8 quai des Tanneurs, 69002 Lyon.</p>',
      '<h2>Publisher</h2><p>Velmora Quillane, keeper of employee savings accounts, 8 quai des Tanneurs, 69002 Lyon, France.</p>',
    ),
    say(
      '<h2>Vos données</h2><p>Nous gardons ce que la loi nous demande pour tenir votre compte, et rien d’autre. <a href="#" id="lien-parametre">Choisir ce que l’application mesure</a></p>',
      '<h2>Your data</h2><p>We keep what the law asks for to hold your account, and nothing else. <a href="#" id="lien-parametre">Choose what the app measures</a></p>',
    ),
  );

/**
 * The numbers are part of the headings, so adding or moving a block means renumbering by hand in
 * both languages.
 */
export const terms = (say: Say): CmsText[] =>
  blocks(
    say(
      '<h2>1. L’objet</h2><p>L’application vous montre votre épargne salariale et vous permet d’agir dessus.</p>',
      '<h2>1. Purpose</h2><p>The app shows your employee savings and lets you act on them.</p>',
    ),
    say(
      '<h2>2. Vos opérations</h2><p>Une opération est prise en compte dès que l’écran de fin le dit. Vous la retrouvez dans votre historique.</p>',
      '<h2>2. Your transactions</h2><p>A transaction counts as soon as the last screen says so. You find it again in your history.</p>',
    ),
    say(
      '<h2>3. Votre accès</h2><p>Gardez votre mot de passe pour vous. Prévenez-nous si quelqu’un l’a vu.</p>',
      '<h2>3. Your access</h2><p>Keep your password to yourself. Tell us if anybody has seen it.</p>',
    ),
  );

/**
 * Returns a single text, where the legal notices, the terms and the data protection page return a
 * list.
 */
export const securityRules = (say: Say): CmsText => ({
  content: say(
    '<p>Nous ne demandons jamais votre mot de passe, ni au téléphone, ni par e-mail.</p>',
    '<p>We never ask for your password, neither on the phone nor by email.</p>',
  ),
});

/**
 * Goes through `blocks` even for one paragraph, so the result is a list of one and can grow
 * without a change of type.
 */
export const dataProtection = (say: Say): CmsText[] =>
  blocks(
    say(
      '<p>Vous pouvez lire, corriger et emporter vos données. Écrivez à donnees@velmora.example.</p>',
      '<p>You may read, correct and take away your data. Write to donnees@velmora.example.</p>',
    ),
  );

/** What the keeper has to tell everybody, newest first. */
export const news = (say: Say, today: Day): NewsRecord[] => [
  {
    id: '318',
    type: 'WARNING',
    title: say('Attention aux faux conseillers', 'Beware of false advisors'),
    content: say(
      '<p>Des personnes se font passer pour nos conseillers au téléphone. Nous ne vous demandons <strong>jamais</strong> votre mot de passe ni un code reçu par SMS.</p>',
      '<p>Some people pretend on the phone to be our advisors. We <strong>never</strong> ask for your password or for a code sent by text message.</p>',
    ),
    editionDate: addDays(today, -4),
  },
  {
    id: '311',
    type: 'INFORMATIVE',
    title: say('Vos relevés annuels sont en ligne', 'Your yearly statements are here'),
    content: say(
      '<p>Retrouvez dans <a href="/?dfMenuId=SC_EP_SV_REL">vos documents</a> la valeur de votre épargne au 31 décembre et les versements de l’année.</p>',
      '<p>Find among <a href="/?dfMenuId=SC_EP_SV_REL">your documents</a> what your savings were worth on 31 December, and the payments of the year.</p>',
    ),
    editionDate: addDays(today, -26),
  },
  {
    id: '297',
    type: 'INFORMATIVE',
    title: say('Un fonds de plus dans vos plans', 'One more fund in your plans'),
    content: say(
      '<p>Quillane Actions Monde investit dans plus de mille entreprises.</p><ul><li>Durée conseillée\u00a0: 5 ans et plus</li><li>Risque\u00a0: 5 sur 7</li></ul>',
      '<p>Quillane Actions Monde invests in more than a thousand companies.</p><ul><li>Suggested term: 5 years or more</li><li>Risk: 5 out of 7</li></ul>',
    ),
    editionDate: addDays(today, -61),
  },
];

/**
 * Carries the same feature id as `closedSpace`; only the type tells a reader's information from a
 * closure.
 */
export const yearlyStatements = (say: Say): CmsMessage => ({
  type: 'INFORMATIVE',
  title: say('Relevés annuels', 'Yearly statements'),
  content: say(
    'Vos relevés annuels sont arrivés dans vos documents.',
    'Your yearly statements have arrived among your documents.',
  ),
  features: ['EP'],
});

/**
 * French writes the telephone number in its national form, with non-breaking spaces that keep it
 * on one line. English drops the leading 0 and puts +33 in front, so a new number has to be
 * changed in both forms.
 */
export const closedSpace = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Espace fermé', 'Space closed'),
  content: say(
    'Votre espace est fermé à la demande de votre entreprise. Appelez-nous au 09\u00a069\u00a039\u00a012\u00a004.',
    'Your space is closed at your company’s request. Call us at +33 9 69 39 12 04.',
  ),
  features: ['EP'],
});

/**
 * The return in a few days is only wording. The message has no end date, so it lasts for as long
 * as the caller hands it out.
 */
export const closedContribution = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Votre abondement est en cours de calcul', 'Your employer contribution is being worked out'),
  content: say(
    'Votre entreprise a signé un nouvel accord. Vos montants seront de retour dans quelques jours.',
    'Your company has signed a new agreement. Your amounts will be back in a few days.',
  ),
  features: ['EP_OP_AV_ABD_SUIVI'],
});

/**
 * Names one feature id, so the message is tied to the simulator and not to the wider `EP` used by
 * `closedSpace`.
 */
export const closedRetirementPlan = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Le simulateur de retraite fait une pause', 'The retirement simulator is taking a break'),
  content: say(
    'Nous y intégrons les nouvelles règles de calcul des pensions. Il sera de retour dans quelques jours.',
    'We are bringing in the new rules for pensions. It will be back in a few days.',
  ),
  features: ['EP_RT_EPARGNER'],
});

/**
 * "Tomorrow" is fixed text: unlike `news`, this function receives no day, so the promise reads the
 * same whenever it is shown.
 */
export const closedDaysOff = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Placement des jours suspendu', 'Investing days is on hold'),
  content: say(
    'Votre entreprise met à jour ses compteurs de jours. Vous pourrez répondre dès demain.',
    'Your company is updating its day counters. You can reply from tomorrow.',
  ),
  features: ['EC_EP_OP_DMDTRFJTF_02'],
});

/**
 * This id begins with `EP_OP_VLIB`, which is itself an entry of `PAYMENT_PAGES`. The two are
 * separate ids, and shortening this one would tie the message to payments.
 */
export const closedReblocking = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Réinvestissement suspendu', 'Reinvesting is on hold'),
  content: say(
    'Votre entreprise modifie le règlement de son plan. Votre épargne disponible reste à votre disposition.',
    'Your company is changing the rules of its plan. Your available savings remain at your disposal.',
  ),
  features: ['EP_OP_VLIB_TRB'],
});

/**
 * The fund list has three messages under one id: this one, `fundReports` and `lateUnitValues`. The
 * last sentence matters to the reader, since a list that disappears could look like savings that
 * were sold.
 */
export const closedFunds = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Vos fonds sont en cours de changement', 'Your funds are being changed'),
  content: say(
    'Votre entreprise renouvelle les fonds de ses plans. Leur liste sera de retour dans quelques jours. Votre épargne reste investie.',
    'Your company is renewing the funds of its plans. Their list will be back in a few days. Your savings stay invested.',
  ),
  features: ['LISTEFONDSPROPOSES'],
});

/**
 * The wording is about confirming a reply, so it fits a step where the choice is already made.
 * "Mandatory profit-sharing" stands for the French "participation", a scheme distinct from
 * "intéressement", and the two should not be merged in translation.
 */
export const closedReplies = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say(
    'Votre participation est en cours de vérification',
    'Your mandatory profit-sharing is being checked',
  ),
  content: say(
    'Votre entreprise vérifie son calcul. Vous pourrez valider votre réponse dans quelques jours.',
    'Your company is checking its figures. You will be able to confirm your reply in a few days.',
  ),
  features: ['EC_EP_OP_BO_BORSP_RECAP'],
});

/**
 * The content holds a link, so it has to be rendered as markup. The same address appears in the
 * news about yearly statements: with two languages each, a change of address touches four strings.
 */
export const fundReports = (say: Say): CmsMessage => ({
  type: 'INFORMATIVE',
  title: say('Le détail de vos fonds', 'Your funds in detail'),
  content: say(
    'Votre relevé annuel indique ce que vaut chacun de vos fonds. <a href="/?dfMenuId=SC_EP_SV_REL">Voir mes documents</a>',
    'Your yearly statement says what each of your funds is worth. <a href="/?dfMenuId=SC_EP_SV_REL">See my documents</a>',
  ),
  features: ['LISTEFONDSPROPOSES'],
});

/**
 * A warning and not a closure: the text announces values one day late, and the list itself is not
 * said to be unavailable.
 */
export const lateUnitValues = (say: Say): CmsMessage => ({
  type: 'WARNING',
  title: say('Valeurs publiées en retard', 'Values published late'),
  content: say(
    'Les jours fériés, la valeur de certains fonds est publiée avec un jour de retard.',
    'On public holidays, the value of some funds is published one day late.',
  ),
  features: ['LISTEFONDSPROPOSES'],
});

/**
 * The five years exist only as words in the title. No code here cuts the history at that age, so
 * the text has to follow the data by hand.
 */
export const olderOperations = (say: Say): CmsMessage => ({
  type: 'INFORMATIVE',
  title: say('Cinq ans d’historique', 'Five years of history'),
  content: say(
    'Pour une opération plus ancienne, demandez-nous une copie de son avis.',
    'For an older transaction, ask us for a copy of its notice.',
  ),
  features: ['EP_OP_HIS'],
});

/**
 * Shares its feature id with `olderOperations` and `closedHistory`. The two-day delay is a
 * statement to the reader; nothing here shifts a date.
 */
export const lateOperations = (say: Say): CmsMessage => ({
  type: 'WARNING',
  title: say('Affichage retardé', 'Shown with a delay'),
  content: say(
    'Les opérations traitées par un assureur partenaire apparaissent avec deux jours de retard.',
    'Operations handled by a partner insurer appear two days late.',
  ),
  features: ['EP_OP_HIS'],
});

/**
 * Worded for a newly opened account, so it would mislead an employee whose history was already on
 * show.
 */
export const closedHistory = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Votre historique se prépare', 'Your history is being prepared'),
  content: say(
    'Votre compte vient d’être ouvert. Son historique sera consultable dans quelques jours.',
    'Your account has just been opened. Its history will be available in a few days.',
  ),
  features: ['EP_OP_HIS'],
});

/**
 * Shared by the messages that concern payments in general, so that they cover the same pages. `as
 * const` makes the list read-only, which is why each message spreads it into an array of its own.
 */
const PAYMENT_PAGES = ['EP_OP_VLIB', 'VLIB_PON_RECAP', 'EC_EP_OP_VLIB_REGVVP_RECAP'] as const;

/**
 * Purely informative, and the claim about fees is the same for each page in the list.
 */
export const freePayments = (say: Say): CmsMessage => ({
  type: 'INFORMATIVE',
  title: say('Des versements sans frais', 'Payments are free'),
  content: say(
    'Votre entreprise prend en charge les frais de vos versements.',
    'Your company pays the fees on your payments.',
  ),
  features: [...PAYMENT_PAGES],
});

/**
 * The cut-off is text and is compared with no date here. "After" leaves the 21st itself in the
 * current year: a debit requested on 22 December is the first to count for the next one.
 */
export const yearEndPayments = (say: Say): CmsMessage => ({
  type: 'WARNING',
  title: say('Versements de fin d’année', 'Payments at the end of the year'),
  content: say(
    'Un prélèvement demandé après le 21\u00a0décembre compte pour l’année suivante.',
    'A direct debit requested after 21 December counts towards the following year.',
  ),
  features: [...PAYMENT_PAGES],
});

/**
 * Uses an id outside `PAYMENT_PAGES`, because the text sends the reader to a one-time payment,
 * which must remain open while this message blocks.
 */
export const closedRecurringPayments = (say: Say): CmsMessage => ({
  type: 'BLOCKING',
  title: say('Versements programmés indisponibles', 'Recurring payments are unavailable'),
  content: say(
    'Votre entreprise met à jour ses plans. En attendant, vous pouvez faire un versement ponctuel.',
    'Your company is updating its plans. Meanwhile, you can make a one-time payment.',
  ),
  features: ['EC_EP_OP_VLIB_REGVVP_CHOIX'],
});
