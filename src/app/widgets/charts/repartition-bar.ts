/** The colours of what bars are made of; asset classes find theirs under their code. */
export const RepartitionBarColor = {
  ACTION: '#24916C',
  OBLIGATIONS: '#00A793',
  MONETAIRE: '#8BECBE',
  SAVINGS_CURRENT: '#67AD2F',
  SAVINGS_FUTURE: '#1D88A6',
  DEFAULT: '#CAC8CC',
} as const;

export interface RepartitionBarItem {
  /** In percent of the bar. */
  ratio: number;
  bgColor: string;
}
