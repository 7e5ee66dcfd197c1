/*
 * Sums up a list of savings products as text: names joined by bars and a total, separately for
 * products whose source is KVO and for the rest. Each call of the setter replaces the whole
 * record, so nothing adds up between loads. Until the first call the getter returns an empty
 * object.
 */
import { Injectable } from '@angular/core';
import { deburr } from 'es-toolkit/string';
import type { AggregatedProduct } from '../models/saving';

export interface AggregatedSavingAnalyticsData {
  produitKVO?: string;
  produitAgrege?: string;
  encoursProduitKVO?: string;
  encoursProduitAgrege?: string;
  gestionnaire?: string;
}

type AggregatedSaving = Pick<AggregatedProduct, 'source' | 'displayableLabel' | 'amounts'> & {
  accountManagerCompany?: { label: string };
};

/** The totals that aggregation traces carry, from the savings as last loaded. */
@Injectable({ providedIn: 'root' })
export class AggregatedSavingAnalyticsService {
  private data: AggregatedSavingAnalyticsData = {};

  getAggregationData(): AggregatedSavingAnalyticsData {
    return this.data;
  }

  setAggregationData({ items }: { items: readonly AggregatedSaving[] }): void {
    const own = items.filter(({ source }) => source === 'KVO');
    const outside = items.filter(({ source }) => source !== 'KVO');
    // Managers are taken from outside products only, and lose their accents first, so "Émeraude"
    // and "Emeraude" count as one.
    this.data = {
      produitKVO: namesOf(own),
      produitAgrege: namesOf(outside),
      encoursProduitKVO: totalOf(own),
      encoursProduitAgrege: totalOf(outside),
      gestionnaire: distinct(outside.map((item) => deburr(item.accountManagerCompany?.label ?? ''))),
    };
  }
}

/**
 * Lower-casing comes before the set, so "PEE" and "pee" give a single "pee". Empty texts are
 * dropped; no texts at all give an empty string.
 */
const distinct = (texts: readonly string[]): string =>
  [...new Set(texts.filter(Boolean).map((text) => text.toLowerCase()))].join('|');

const namesOf = (items: readonly AggregatedSaving[]): string =>
  distinct(items.map(({ displayableLabel }) => displayableLabel));

/** Added up in whole cents. */
const totalOf = (items: readonly AggregatedSaving[]): string =>
  String(
    items.reduce((cents, { amounts }) => cents + Math.round((amounts?.total?.value ?? 0) * 100), 0) / 100,
  );
