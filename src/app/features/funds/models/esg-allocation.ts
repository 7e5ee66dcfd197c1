import { ValueOf, valueSet } from '@core/models/value-set';

/** The article of the EU sustainable-finance regulation (SFDR) under which a fund is classified. */
export const EsgAllocation = valueSet('ARTICLE_6', 'ARTICLE_8', 'ARTICLE_9');
export type EsgAllocation = ValueOf<typeof EsgAllocation>;

/** The API sends the article's number, on some routes as text. */
export type EsgAllocationCode = number | string;

const BY_CODE = new Map<string, EsgAllocation>([
  ['6', 'ARTICLE_6'],
  ['8', 'ARTICLE_8'],
  ['9', 'ARTICLE_9'],
]);

export class EsgAllocationFactory {
  static isKnown(code: EsgAllocationCode | null | undefined): code is EsgAllocationCode {
    return BY_CODE.has(String(code));
  }

  static build(code: EsgAllocationCode): EsgAllocation {
    const allocation = BY_CODE.get(String(code));
    if (!allocation) throw new Error('Unknown ESG allocation type');
    return allocation;
  }
}
