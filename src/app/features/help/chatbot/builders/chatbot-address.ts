/*
 * Builds the chatbot's address from the configuration, an event name and a company number, adding
 * visitor parameters when the page offers the service for them.
 */
import { AppEnvironment } from '@core/config/app-environment';
import { deployment } from '@core/config/deployment';

/** The analytics vendor's visitor-identity service, on the page once the tag manager has loaded it. */
interface VisitorService {
  getInstance(organization: string, options: object): { appendVisitorIDsTo(address: string): string };
}

const visitorParameters = (): string => {
  // Looked up on each call, because the service may appear after this module has loaded. Without
  // it, no parameters are added.
  const { Visitor } = globalThis as { Visitor?: VisitorService };
  const visitor = Visitor?.getInstance(AppEnvironment.config.tealium.visitorId, {
    trackingServer: deployment.analyticsTrackingHost,
    trackingServerSecure: deployment.analyticsTrackingHost,
    overwriteCrossDomainMCIDAndAID: true,
  });
  // The result is appended to an existing query, so "?mc=A%7C1" becomes "&mc=A%7C1".
  return visitor?.appendVisitorIDsTo('').replace(/^\?/, '&') ?? '';
};

/** The chatbot expects its values unencoded, and "null" without a company. */
export function chatbotAddress(event: string, companyNumber: number | null): string {
  const { links, tealium } = AppEnvironment.config;
  // Values are joined as they stand, so one that needs escaping must already be escaped here, like
  // the page category.
  const query = [
    `event=${event}`,
    'buttonOnce=true',
    `nent=${String(companyNumber)}${visitorParameters()}`,
    'analytics=true',
    `tiq_account=${tealium.account}`,
    'tiq_profil=qrz-dsi-i-chatbot',
    `tiq_env=${tealium.environment}`,
    'tiq_client.statut=prospect',
    'tiq_qrz.page_site_section=KVO',
    'tiq_qrz.page_categorie=espace%20epargnant',
    'tiq_client.idGrpe=QRZ',
  ];
  return `${links.chatbot}?${query.join('&')}`;
}
