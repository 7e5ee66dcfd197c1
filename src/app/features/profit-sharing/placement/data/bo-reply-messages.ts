import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, map, switchMap, take } from 'rxjs';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore } from '@features/content/public';
import { boMessageCode, type BoMessageStep } from '../../builders/bo-message-codes';
import { BoFacade } from '../../data/bo-facade';

/** The CMS messages of a step, by default those of the split and the placement. A blocking one stops the reply there. */
export function injectReplyMessages(
  step: BoMessageStep = 'REPONSE',
): Signal<ContributionAlerts | null | undefined> {
  const store = inject(ContributionStore);
  return toSignal(
    inject(BoFacade).getBo$.pipe(
      filter(Boolean),
      take(1),
      switchMap(({ mandatory, profitSharingOrganizationNumber }) => {
        const code = boMessageCode(step, mandatory);
        store.getMessagesAlerts(profitSharingOrganizationNumber, code);
        return store.state$.pipe(map(({ messages }) => messages.get(code)));
      }),
    ),
  );
}
