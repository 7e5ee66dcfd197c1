import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, map, switchMap, take } from 'rxjs';
import type { ContributionAlerts } from '@design-system/alerts/contribution-alerts';
import { ContributionStore } from '@features/content/public';
import { boMessageCode } from '../../builders/bo-message-codes';
import { BoFacade } from '../../data/bo-facade';

/** The CMS messages of the split and the placement. A blocking one also takes the page's gauge and button away. */
export function injectReplyMessages(): Signal<ContributionAlerts | null | undefined> {
  const store = inject(ContributionStore);
  return toSignal(
    inject(BoFacade).getBo$.pipe(
      filter(Boolean),
      take(1),
      switchMap(({ mandatory, profitSharingOrganizationNumber }) => {
        const code = boMessageCode('REPONSE', mandatory);
        store.getMessagesAlerts(profitSharingOrganizationNumber, code);
        return store.state$.pipe(map(({ messages }) => messages.get(code)));
      }),
    ),
  );
}
