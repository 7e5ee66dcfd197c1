/*
 * Writes the retirement guide in the reader's language: two themes, with three products between
 * them, each made of topics and short HTML texts. `retirementGuide` puts the products together and
 * hands the origins to the one product that links to absolute addresses. The texts are fixed when
 * the guide is built, so another language needs another call. The picture is exported apart from
 * the guide, which refers to it by name.
 */
import type { RetirementGuide, RetirementGuideProduct } from '@core/models/cms';
import { publicDocument } from '../documents/public-document';
import type { Say } from './cms';

/**
 * The bases from which absolute addresses are made. Both are joined directly to paths that begin
 * with a slash, so neither should end with one.
 */
interface Origins {
  /**
   * Comes before this site's own pages, pictures and documents.
   */
  site: string;
  /**
   * Comes before the pages that stand for other people's sites, such as the public pension portal.
   */
  strangers: string;
}

/**
 * The order matters: the pair is spread into `say`, whose first argument is the French text and
 * whose second is the English one.
 */
type Words = readonly [fr: string, en: string];

/**
 * The guide gives the address of this picture as `/gl/pictures/` followed by its name, so
 * `content` has to be served at that path. Taking the name from here keeps both sides the same
 * when it changes.
 */
export const RETIREMENT_PICTURE = {
  name: 'retirement-savings.svg',
  content: `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="140" viewBox="0 0 300 140">
    <circle cx="44" cy="40" r="18" fill="#efc262"/>
    <path d="M150 128V92M220 128V70M84 128v-18" stroke="#241a21" stroke-width="4" stroke-linecap="round"/>
    <circle cx="84" cy="100" r="15" fill="#b7c485"/><circle cx="150" cy="76" r="27" fill="#b0cde7"/>
    <circle cx="220" cy="48" r="40" fill="#5b244d"/>
    <path d="M20 129h260" stroke="#5b244d" stroke-width="2.5" stroke-linecap="round"/>
  </svg>`,
};

/** One text of a topic, in one of the five layouts. */
const contentsIn = (say: Say) => (template: number, title: Words, text: Words) => ({
  template,
  title: say(...title),
  content: `<p>${say(...text)}</p>`,
});

/**
 * The fullest of the three products, and the only one with a picture, a note and useful links. Its
 * first topic goes through the five layouts, using the fifth twice in a row for the two ways of
 * taking the money out. The second topic has nothing but a title and one text, which shows that
 * the other fields of a topic may be left out.
 */
const retirementPlan = (say: Say, { site, strangers }: Origins): RetirementGuideProduct => {
  // Binds the language once for the seven texts below. Each text is put into a paragraph as it
  // stands, without escaping, which is why the link to the history works inside it. A literal `<`
  // or `&` in a text would have to be written as an entity.
  const content = contentsIn(say);
  return {
    type: 'PER',
    label: 'PER',
    description: say(
      'Le plan d’épargne retraite garde votre argent jusqu’à votre départ.',
      'The retirement savings plan keeps your money until you retire.',
    ),
    topics: [
      {
        title: say('Comment ça marche', 'How it works'),
        contents: [
          content(
            1,
            ['Un complément à votre pension', 'On top of your pension'],
            [
              'Vous épargnez pendant votre carrière, à votre rythme.',
              'You save while you work, at your own pace.',
            ],
          ),
          content(
            2,
            ['Vous versez', 'You pay in'],
            [
              'Vos primes, des versements, des jours de repos. Retrouvez-les dans <a href="/?dfMenuId=SC_EP_OP_HIS">votre historique</a>.',
              'Your bonuses, payments, leave days. Find them in <a href="/?dfMenuId=SC_EP_OP_HIS">your history</a>.',
            ],
          ),
          content(
            3,
            ['En cas de coup dur', 'If hard times come'],
            ['Certains événements permettent de retirer plus tôt.', 'Some events let you withdraw earlier.'],
          ),
          content(
            4,
            ['À retenir', 'Remember'],
            [
              'Plus vous commencez tôt, moins l’effort est grand.',
              'The earlier you start, the less it takes.',
            ],
          ),
          content(5, ['En capital', 'As a lump sum'], ['En une ou plusieurs fois.', 'At once or in parts.']),
          content(5, ['En rente', 'As an annuity'], ['Un revenu versé à vie.', 'An income paid for life.']),
        ],
        image: { name: `${site}/gl/pictures/${RETIREMENT_PICTURE.name}`, mobileDisplayable: true },
        links: [
          {
            label: say('Le portail public de la retraite', 'The public pension portal'),
            url: `${strangers}/pensions`,
          },
        ],
        note: say('<p>Les règles fiscales peuvent changer.</p>', '<p>Tax rules may change.</p>'),
      },
      {
        title: say('Et les impôts\u00a0?', 'What about tax?'),
        contents: [
          content(
            1,
            ['Au versement', 'When you pay in'],
            [
              'Vous pouvez déduire vos versements de votre revenu imposable. Ils seront alors imposés à la sortie.',
              'You may deduct your payments from your taxable income. They are then taxed when you take them out.',
            ],
          ),
        ],
      },
    ],
    usefulLinkCategories: {
      usefulLink: [
        {
          type: 'SIMULATOR',
          title: say('Pour calculer', 'To work it out'),
          documents: [
            {
              title: say('Ma future pension', 'My future pension'),
              label: say('Estimer ma pension', 'Estimate my pension'),
              url: `${site}/?dfMenuId=SC_EP_RT_EPARGNER`,
              description: say('<p>Cinq minutes suffisent.</p>', '<p>It takes five minutes.</p>'),
            },
            {
              title: say('Mon économie d’impôt', 'My tax saving'),
              label: say('Ouvrir le simulateur', 'Open the calculator'),
              url: `${strangers}/tilvaro`,
              description: say('<p>Sur le site de Tilvaro.</p>', '<p>On Tilvaro’s site.</p>'),
            },
          ],
        },
        {
          type: 'DOCUMENT',
          title: say('À lire', 'To read'),
          documents: [
            {
              label: say('Guide de la retraite', 'Retirement guide'),
              url: site + publicDocument('guides', 'Guide-de-la-retraite'),
              description: 'PDF',
            },
          ],
        },
        {
          type: 'VIDEO',
          title: say('À regarder', 'To watch'),
          documents: [
            {
              label: say('Le PER en deux minutes', 'The PER in two minutes'),
              url: 'https://www.youtube.com/watch?v=retirement-plan',
            },
          ],
        },
      ],
    },
  };
};

/**
 * Binds the language on the spot, since it has a single text. The link to the history starts at
 * the root and has no origin in front, so it opens on whichever host shows the guide; that is why
 * this product needs no `Origins`.
 */
const olderPlan = (say: Say): RetirementGuideProduct => ({
  type: 'PERCO',
  label: 'PERCO',
  description: say(
    'Le plan retraite collectif qui a précédé le PER.',
    'The group retirement plan that came before the PER.',
  ),
  topics: [
    {
      title: say('Ce qui change avec le PER', 'How it differs from the PER'),
      contents: [
        contentsIn(say)(
          3,
          ['Vos versements', 'Your payments'],
          [
            'Ils ne se déduisent pas de votre revenu. Leur suivi est dans <a href="/?dfMenuId=SC_EP_OP_HIS">votre historique</a>.',
            'They cannot be deducted from your income. Follow them in <a href="/?dfMenuId=SC_EP_OP_HIS">your history</a>.',
          ],
        ),
      ],
    },
  ],
});

/**
 * Has the same type and label as the retirement savings plan, though it stands in the other theme.
 * Code that looks for a product by its type alone finds two of them, so the theme has to be taken
 * into account as well.
 */
const statePension = (say: Say): RetirementGuideProduct => ({
  type: 'PER',
  label: 'PER',
  description: say('Ce que vous verseront vos caisses de retraite.', 'What your pension funds will pay you.'),
  topics: [
    {
      title: say('Les trimestres', 'Quarters'),
      contents: [
        contentsIn(say)(
          1,
          ['Quatre par an au plus', 'Four a year at most'],
          [
            'Leur nombre décide de l’âge auquel votre pension est complète.',
            'Their number decides at what age you get a full pension.',
          ],
        ),
      ],
    },
  ],
});

/**
 * Saving comes first with its two plans, the current one before the older one, and the state
 * pension follows in a theme of its own. Every call builds new objects, so changing one guide does
 * not touch another.
 */
export const retirementGuide = (say: Say, origins: Origins): RetirementGuide => ({
  themes: [
    { title: say('Épargner', 'Saving'), products: [retirementPlan(say, origins), olderPlan(say)] },
    { title: say('Comprendre ma pension', 'Understanding my pension'), products: [statePension(say)] },
  ],
});
