import { inject } from '@angular/core';
import { isNil } from 'es-toolkit';
import { Texts } from '@design-system/formatters/texts';

export const ASK_LABEL = 'component.redemption.common-place.i-ask';

/** Words a placement's button, with the amount where there is one. */
export function injectAskLabel(): (amount: number | null) => string {
  const texts = inject(Texts);
  return (amount) =>
    isNil(amount)
      ? texts.get(ASK_LABEL)
      : texts.get('component.redemption.common-place.i-ask-amount', { amount: texts.euros(amount) });
}
