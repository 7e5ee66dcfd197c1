/** How cards and their parts may look. */
export const CardStyleMaps = {
  backgroundColor: {
    blue: 'bg-blue-A200 border-blue-50',
    info: 'bg-info-200 border-info-700',
    warning: 'bg-warning-200 border-warning-700',
    grey: 'bg-grey-A200 border-grey-50',
    lightpurple: 'bg-purple-A100 border-purple-50',
    purple: 'on-brand bg-primary-600 text-white',
    white: 'bg-white border-grey-50',
  },
  leftBorder: {
    blue: 'border-l-8 border-l-secondary-600',
    purple: 'border-l-8 border-l-primary-600',
    green: 'border-l-8 border-l-success-700',
  },
  shadow: {
    none: 'border-0',
    line: 'border',
    xs: 'border-0 tq5-theme-layer-xs',
    sm: 'border-0 tq5-theme-layer-sm',
    md: 'border-0 tq5-theme-layer-md',
  },
} as const;

/**
 * Derived from the keys of the map, so a colour added there is accepted by the inputs of cards,
 * headers, footers and panels at once, and a removed one fails to compile where it is still named.
 */
export type CardBackground = keyof typeof CardStyleMaps.backgroundColor;
/**
 * There is no key for "no border": `Card` leaves its input undefined for that.
 */
export type CardLeftBorder = keyof typeof CardStyleMaps.leftBorder;
export type CardShadow = keyof typeof CardStyleMaps.shadow;
