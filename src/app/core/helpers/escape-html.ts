import { escape, mapValues } from 'es-toolkit';

export type TextParams = Readonly<Record<string, string | number | null | undefined>>;

/** Makes a value, or all parameters of a text, show as it is within HTML: a fund may be named "R&D <5 ans". */
export function escapeHtml(value: string | null | undefined): string;
export function escapeHtml(params: TextParams): Record<string, string>;
export function escapeHtml(input: TextParams | string | null | undefined): Record<string, string> | string {
  const escapeValue = (value: TextParams[string]): string => escape(String(value ?? ''));
  return input && typeof input === 'object' ? mapValues(input, escapeValue) : escapeValue(input);
}
