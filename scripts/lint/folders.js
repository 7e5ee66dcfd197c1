/** The layers below src/app. Each imports from itself and from those before it. */
export const LAYERS = ['core', 'design-system', 'widgets', 'features', 'shell', 'dev'];

/** The folders of widgets/. Each may import those before it. */
export const WIDGETS = [
  'savings',
  'charts',
  'dates',
  'tables',
  'timeline',
  'upload',
  'confirmation-overlay',
  'ending',
  'placement',
  'dashboard-card',
  'floor-value',
  'document-contact',
  'chatbot',
];

const BASE = ['reference', 'content', 'employee'];

/** The folders of features/, each with the features that it may import. Only earlier ones: no cycle can form. */
export const FEATURES = {
  reference: [],
  content: [],
  employee: ['reference', 'content'],
  documents: BASE,
  'additional-products': BASE,
  advice: BASE,
  controls: BASE,
  profile: [...BASE, 'controls'],
  payouts: BASE,
  help: BASE,
  retirement: BASE,
  funds: BASE,
  savings: [...BASE, 'funds'],
  aggregation: [...BASE, 'additional-products', 'funds', 'savings'],
  'time-savings': [...BASE, 'funds', 'savings'],
  payments: [...BASE, 'advice', 'controls', 'funds', 'savings'],
  'employer-contribution': [...BASE, 'payments'],
  transfers: [...BASE, 'additional-products', 'controls', 'funds', 'savings', 'payments'],
  history: [...BASE, 'profile', 'payouts', 'time-savings', 'payments', 'transfers'],
  'profit-sharing': [
    ...BASE,
    'additional-products',
    'advice',
    'profile',
    'payouts',
    'retirement',
    'funds',
    'savings',
    'history',
  ],
  redemption: [...BASE, 'profile', 'payouts', 'help', 'savings', 'history'],
  operations: [
    ...BASE,
    'additional-products',
    'savings',
    'time-savings',
    'employer-contribution',
    'transfers',
    'history',
    'profit-sharing',
  ],
};

// The home page shows something of everything.
FEATURES.home = Object.keys(FEATURES);
