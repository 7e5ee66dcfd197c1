/**
 * The families of parts, each named after its folder. A family shows as soon as `sections/<name>.ts` exists, with
 * a component as default export.
 */
export const FAMILIES = [
  'text',
  'buttons',
  'cards',
  'navigation-cards',
  'small',
  'feedback',
  'links',
  'alerts',
  'dialogs',
  'waiting',
  'pickers',
  'inputs',
  'formatters',
  'directives',
  'page',
  'tabs',
  'carousel',
  'pagination',
  'video',
  'dates',
  'savings',
  'charts',
  'upload',
  'timeline',
  'placement',
  'ending',
  'tables',
  'confirmation-overlay',
] as const;
