/*
 * Maps product records to the view model, with an empty text or 0 for a missing family or amount.
 * An alert is active while it has no deactivation date; one with a refused threshold makes the
 * whole call throw.
 */
import type { AdvisableProductRecord } from '@core/models/advice';
import type { AdvisableProduct } from '../models/advice';
import { AdvisableProductAlert } from '../models/advisable-product-alert';

export class AdvisableProductFactory {
  static buildAdvisableProducts(items?: readonly AdvisableProductRecord[] | null): AdvisableProduct[] {
    return (items ?? []).map(({ id, family, code, displayableCode, displayableLabel, amount, alert }) => ({
      id,
      family: family?.code ?? '',
      code,
      displayableCode,
      label: displayableLabel,
      amount: amount?.value ?? 0,
      alert: alert ? new AdvisableProductAlert(alert.id, id, alert.threshold, !alert.deactivationDate) : null,
    }));
  }
}
