/*
 * Merges the layers twice from one page address, once ending in the production layer and once in
 * the local one, and checks which layer's value survives. The fixed counts of icons, links, scopes
 * and routes fail as soon as an entry is added or lost, so they must change together with those
 * lists.
 */
import { buildEnvironment } from './app-environment';
import { deployment } from './deployment';

const PAGE = new URL('http://localhost:4300/funds?page=1') as unknown as Location;

describe('the configuration', () => {
  const production = buildEnvironment(PAGE, { ...deployment, local: false });
  const local = buildEnvironment(PAGE, { ...deployment, local: true });

  it('keeps what a later layer does not name', () => {
    const { auth, errorsLogging, featureFlipping, icons, links } = production.config;
    expect(production.production).toBe(true);
    expect(errorsLogging).toBe('false');
    // Production names only the second flag; the first comes through from the base block, which
    // shows that nested objects are merged and not replaced.
    expect(featureFlipping).toEqual({
      dashboardWithGainOrLoss: 'true',
      investmentPaymentInitiation: 'false',
    });
    expect(icons).toMatchObject({ baseUrl: '/', url: 'assets/icons/', namespace: 'tq5' });
    expect(icons.svgs).toHaveLength(131);
    expect(Object.keys(links)).toHaveLength(39);
    expect(auth.scopes).toHaveLength(13);
    expect(auth.passwordChangeRedirectUri).toBe('password-change-close');
  });

  // The base and mobile blocks hold localhost links and the page itself is on localhost, so a
  // value that production does not replace shows up here.
  it('has no development URL in a production configuration', () => {
    expect(JSON.stringify(production)).not.toContain('localhost');
  });

  it.each(['https://bot.example', 'https://bot.example/'])(
    'opens its own page at the chatbot %s',
    (chatbot) => {
      const { links } = buildEnvironment(PAGE, { ...deployment, local: false, chatbot }).config;
      expect(links.chatbot).toBe('https://bot.example/Zolwen_APP');
    },
  );

  it('finds everything of the keeper at the address of the page when it runs on this machine', () => {
    const { apis, auth, links } = local.config;
    const addresses = [
      apis.rootUrl,
      apis.auth.routes.token.rootUrl,
      auth.logoutUri,
      links.sorry,
      links.profile,
    ];
    expect(addresses.every((address) => address.startsWith('http://localhost:4300'))).toBe(true);
    // The page is on port 4300, so third parties are expected on 4301.
    expect(links.chatbot).toBe('http://localhost:4301/chatbot');
    expect(local.production).toBe(true);
  });

  it('names the 184 routes of the web API', () => {
    // Next to its groups, `apis` holds the plain string `rootUrl`, which has no routes to count.
    const groups = Object.values(production.config.apis).filter((group) => typeof group !== 'string');
    expect(groups).toHaveLength(23);
    expect(groups.flatMap(({ routes }) => Object.keys(routes))).toHaveLength(184);
  });
});
