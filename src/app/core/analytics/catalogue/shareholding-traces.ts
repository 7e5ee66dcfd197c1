import type { ProviderToken } from '@angular/core';
import { mapValues } from 'es-toolkit/object';
import { ValueOf, valueSet } from '../../models/value-set';
import type { AnalyticsDataProvider } from '../trace';
import { at, click, inApplication, page, traceTable, view } from '../trace-table';

export const ShareholdingTraceCode = valueSet(
  'SHAREHOLDING_OPERATION_DASHBOARD_CARD_CLICK',
  'SHAREHOLDING_OPERATION_PAGE_LOAD',
  'SHAREHOLDING_OPERATION_CLICK_PARTICIPATE',
  'SHAREHOLDING_OPERATION_CLICK_MODIFY',
  'SHAREHOLDING_OPERATION_CLICK_PAYMENT',
  'SHAREHOLDING_OPERATION_CLICK_DOWNLOAD_DOCUMENT',
  'SHAREHOLDING_OPERATION_CLICK_VIDEO',
  'SHAREHOLDING_OPERATION_CLICK_LINK',
  'SHAREHOLDING_OPERATION_BO_ENDING_SUBSCRIPTION_CLICK',
);
export type ShareholdingTraceCode = ValueOf<typeof ShareholdingTraceCode>;

/** The entry of the reply's ending depends on a store: see `createBoEndingSubscriptionData`. */
export const ShareholdingAnalyticsTable = traceTable(
  mapValues(
    {
      ...page({ ...at('accueil'), event_categorie: 'tableau de bord' }, 'accueil', {
        SHAREHOLDING_OPERATION_DASHBOARD_CARD_CLICK: click('navigation', 'je participe a l ORS'),
      }),
      ...page(at('vos operations', 'j epargne', 'actionnariat salarie'), '00_actionnariat salarie', {
        SHAREHOLDING_OPERATION_PAGE_LOAD: view('operation'),
        SHAREHOLDING_OPERATION_CLICK_PARTICIPATE: click('navigation', 'je participe'),
        SHAREHOLDING_OPERATION_CLICK_MODIFY: click('navigation', 'je modifie'),
        SHAREHOLDING_OPERATION_CLICK_PAYMENT: click('navigation', 'je verse'),
        SHAREHOLDING_OPERATION_CLICK_DOWNLOAD_DOCUMENT: click('download', '${documentLabel}'),
        SHAREHOLDING_OPERATION_CLICK_VIDEO: click('navigation', '${videoLabel}'),
        SHAREHOLDING_OPERATION_CLICK_LINK: click('navigation', '${linkLabel}'),
      }),
    },
    inApplication,
  ),
);

interface ReplyState {
  replyType?: string | null;
  bo?: { mandatory: boolean } | null;
}

/** No screen sends it yet. */
export const createBoEndingSubscriptionData = (
  storeType: ProviderToken<{ readonly state: ReplyState }>,
): AnalyticsDataProvider<ReplyState> => ({
  storeType,
  key: ShareholdingTraceCode.SHAREHOLDING_OPERATION_BO_ENDING_SUBSCRIPTION_CLICK,
  provide: ({ replyType, bo }) =>
    inApplication({
      qrz: {
        ...at('vos operations', 'j epargne', 'participation interessement'),
        event_sous_categorie: `reponse a votre ${bo?.mandatory ? 'participation' : 'interessement'}`,
      },
      page: { pageName: `05_ felicitations ${replyType ?? ''}` },
      ...click('navigation', "je complete ma souscription a l'operation"),
    }),
});
