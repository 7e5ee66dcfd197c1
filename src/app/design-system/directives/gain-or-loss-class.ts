import { computed, Directive, input } from '@angular/core';
import type { Amount } from '@core/models/common';

/** Colours a gain. A loss is grey, as zero is: red would alarm about markets. */
@Directive({
  selector: '[appGainOrLossClass]',
  host: { '[class.text-success-700]': 'isGain()', '[class.text-grey-400]': '!isGain()' },
})
export class GainOrLossClass {
  readonly appGainOrLossClass = input.required<number | Amount | null | undefined>();
  protected readonly isGain = computed(() => {
    const amount = this.appGainOrLossClass();
    return ((typeof amount === 'object' ? amount?.value : amount) ?? 0) > 0;
  });
}
