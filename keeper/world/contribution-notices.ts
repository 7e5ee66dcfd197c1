/*
 * Explains employer contributions that work by brackets, and draws the bars that illustrate them
 * as SVG text. The two functions meet only through picture names: `contributionNotices` passes
 * names such as `each-bracket-example` to `pictureAddress`, and `noticePicture` looks the same
 * names up in `PICTURES`.
 */
import type { ContributionNotice } from '@core/models/employer-contribution';
import type { Say } from './cms';

/**
 * Each id needs two entries in `PICTURES`, ending in `-explanation` and `-example`; the loose
 * string keys there let a missing one compile.
 */
export type NoticeId = 'reached-bracket' | 'each-bracket';

type Bar = readonly [label: string, paid: number, added: number];

/** Bars of payments in euros, each with what the employer adds to it. */
const PICTURES: Readonly<Partial<Record<string, readonly Bar[]>>> = {
  'reached-bracket-explanation': [
    ['100 %', 300, 300],
    ['60 %', 700, 420],
  ],
  'reached-bracket-example': [['500 € + 300 €', 500, 300]],
  'each-bracket-explanation': [
    ['75 %', 400, 300],
    ['25 %', 400, 100],
  ],
  'each-bracket-example': [['600 € + 350 €', 600, 350]],
};

/**
 * A name without bars gives undefined, which leaves the reply to the caller.
 */
export function noticePicture(name: string): string | undefined {
  const bars = PICTURES[name];
  if (!bars) return undefined;
  // The longest bar fills the 300 units of width, less a gap of 4. With 700 + 420 = 1120 the scale
  // is about 0.264, giving 185 + 4 + 111 = 300.
  const scale = 296 / Math.max(...bars.map(([, paid, added]) => paid + added));
  const rows = bars.map(
    ([label, paid, added], row) => `<g transform="translate(0 ${row * 56})">
      <text y="16" font-family="sans-serif" font-size="14" font-weight="600" fill="#241a21">${label}</text>
      <rect y="24" width="${paid * scale}" height="20" rx="6" fill="#5b244c"/>
      <rect x="${paid * scale + 4}" y="24" width="${added * scale}" height="20" rx="6" fill="#efc15c"/>
    </g>`,
  );
  // Rows start 56 apart and a bar ends 44 below its row's start, so trimming 8 leaves a margin of
  // 4: two rows make 104.
  const height = bars.length * 56 - 8;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="${height}" viewBox="0 0 300 ${height}">${rows.join('')}</svg>`;
}

export function contributionNotices(
  say: Say,
  pictureAddress: (name: string) => string,
): ContributionNotice[] {
  const notice = (id: NoticeId, title: string, explanation: string, example: string): ContributionNotice => ({
    id,
    title,
    introduction: say(
      '<p>Certaines règles découpent vos placements en tranches, chacune avec son taux.</p>',
      '<p>Some rules cut your investments into brackets, each with a rate of its own.</p>',
    ),
    explanation: { text: `<p>${explanation}</p>`, image: pictureAddress(`${id}-explanation`) },
    example: { text: `<p>${example}</p>`, image: pictureAddress(`${id}-example`) },
  });
  // The amounts must agree with the pictures: 500 at 60% adds 300, and 400 at 75% plus 200 at 25%
  // adds 300 + 50 = 350.
  return [
    notice(
      'reached-bracket',
      say('Comprendre la tranche atteinte', 'Understanding the bracket reached'),
      say(
        'Le montant placé désigne une seule tranche. Son taux vaut pour le tout.',
        'The amount invested falls into one bracket. Its rate applies to all of it.',
      ),
      say(
        'Vous placez 500\u00a0€, dans la tranche à 60\u00a0%. Votre entreprise ajoute <strong>300\u00a0€</strong>.',
        'You invest 500 EUR, in the 60% bracket. Your company adds <strong>300 EUR</strong>.',
      ),
    ),
    notice(
      'each-bracket',
      say('Comprendre les tranches successives', 'Understanding successive brackets'),
      say(
        'Vos placements remplissent les tranches l’une après l’autre.',
        'Your investments fill the brackets one after the other.',
      ),
      say(
        'Sur 600\u00a0€, 400\u00a0€ sont abondés à 75\u00a0% et 200\u00a0€ à 25\u00a0%, soit <strong>350\u00a0€</strong>.',
        'Of 600 EUR, 400 EUR earn 75% and 200 EUR earn 25%, which makes <strong>350 EUR</strong>.',
      ),
    ),
  ];
}
