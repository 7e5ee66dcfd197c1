/*
 * Turns an SSO answer into a `data:` URL that holds a whole HTML page, whose form posts itself as
 * soon as it loads. A service provider URL that may not receive the identity makes it throw before
 * anything is built.
 */
import { deployment } from '../config/deployment';
import type { IdpSsoAnswer } from './auth-service';

/** The URL of a self-submitting form that posts the SSO response. Values are escaped. */
export const buildSsoPage = (
  { serviceProviderUrl, encodedValue }: IdpSsoAnswer,
  relayState: string,
): string => {
  const { protocol } = new URL(serviceProviderUrl);
  // Plain `http:` passes only in a local deployment; other schemes such as `javascript:` throw.
  if (protocol !== 'https:' && !(protocol === 'http:' && deployment.local)) {
    throw new Error('The employee’s identity is only sent over a safe connection');
  }
  const page = document.implementation.createHTMLDocument();
  const form = page.createElement('form');
  form.id = 'form';
  form.method = 'post';
  form.action = serviceProviderUrl;
  for (const [name, value] of Object.entries({ SAMLResponse: encodedValue, relayState })) {
    const field = page.createElement('input');
    field.type = 'hidden';
    field.name = name;
    field.setAttribute('value', value);
    form.append(field);
  }
  page.body.append(form);
  page.body.setAttribute('onload', 'document.getElementById("form").submit()');
  return `data:text/html;base64,${encode(`<!doctype html>${page.documentElement.outerHTML}`)}`;
};

/**
 * `btoa` throws on characters above 0xFF, so the text first becomes UTF-8 bytes, one character
 * each: "é" goes in as two.
 */
const encode = (text: string): string =>
  btoa(Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte)).join(''));
