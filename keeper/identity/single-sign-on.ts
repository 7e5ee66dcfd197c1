import { randomBytes } from 'node:crypto';
import type { Hono } from 'hono';
import { CLOSE_URI } from '@core/config/mobile-block';
import type { Api } from '../http/api';
import type { Employee } from '../world/employee';
import type { World } from '../world/world';
import { leaveFor, originOf, refusePage } from './page';
import { openSession } from './sign-in';

const SERVICE_PROVIDER = '/auth/saml2/service-provider';

/**
 * A biometric sign-in gives tokens but no browser session. The app opens one by posting this SSO response to the
 * service provider from a hidden page.
 */
export const addSingleSignOn = (app: Hono, api: Api, world: World): void => {
  const answers = new Map<string, Employee>();

  api.post(
    'auth.idpSso',
    ({ context, employee }) => {
      const id = randomBytes(12).toString('hex');
      const response = `<samlp:Response xmlns:samlp="urn:oasis:names:tc:SAML:2.0:protocol" ID="_${id}" Version="2.0"/>`;
      const encodedValue = Buffer.from(response).toString('base64');
      answers.set(encodedValue, employee);
      // The form comes from a page without cookies, so the address has to name the world.
      const serviceProviderUrl = `${originOf(context)}${SERVICE_PROVIDER}?world=${encodeURIComponent(world.name)}`;
      return { serviceProviderUrl, encodedValue };
    },
    { body: undefined },
  );

  app.post(SERVICE_PROVIDER, async (context) => {
    const form = await context.req.parseBody<{ SAMLResponse?: string; relayState?: string }>();
    const employee = answers.get(form.SAMLResponse ?? '');
    if (!employee || form.relayState !== CLOSE_URI) {
      world.say('400 single sign-on: unknown SAMLResponse or relayState');
      return refusePage(context);
    }
    answers.delete(form.SAMLResponse ?? '');
    openSession(context, world, employee);
    return leaveFor(context, CLOSE_URI);
  });
};
