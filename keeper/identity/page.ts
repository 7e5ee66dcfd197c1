/*
 * Builds the common HTML of the identity pages and serves their style sheets, images and fonts. A
 * handler finds the language, composes fields and icons into content, wraps that in the page
 * shell, and finishes by leaving for an address or showing a note. Unless told to be silent, a
 * page shown in a frame posts its address to the parent window, which lets the app follow the
 * flow. The language comes from a cookie or, failing that, from the browser's header.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { Hono, type Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { html, raw } from 'hono/html';
import { texts, type Language } from './texts';

/**
 * ES modules have no require of their own; this one finds files inside installed packages.
 */
const require = createRequire(import.meta.url);
/**
 * Climbs from this module's folder to the one that contains keeper, so the result does not depend
 * on the working directory.
 */
const ofProject = (path: string): string => fileURLToPath(new URL(`../../${path}`, import.meta.url));
const font = (name: string, set: string): string =>
  require.resolve(`@fontsource-variable/${name}/files/${name}-${set}-wght-normal.woff2`);

/** Reuses the app's own style sheets. */
const ASSETS: Readonly<Record<string, readonly [file: string, type: string]>> = {
  'theme.css': [ofProject('src/styles/theme.css'), 'text/css'],
  'components.css': [ofProject('src/styles/components.css'), 'text/css'],
  'pages.css': [fileURLToPath(new URL('pages.css', import.meta.url)), 'text/css'],
  'logo.svg': [ofProject('src/assets/images/logo-stacked-on-brand.svg'), 'image/svg+xml'],
  'rings.svg': [ofProject('src/assets/images/rings-centred.svg'), 'image/svg+xml'],
  'headings.woff2': [font('ysabeau-office', 'latin'), 'font/woff2'],
  'texts.woff2': [font('source-sans-3', 'latin'), 'font/woff2'],
};

/**
 * The name selects an entry of the table and is not used as a path. The file is read at each
 * request, so an edited style sheet appears once the browser's hour of caching is over.
 */
export const assets = new Hono().get('/:name', (context) => {
  const [file, type] = ASSETS[context.req.param('name')] ?? [];
  if (!file || !type) return context.notFound();
  return context.body(readFileSync(file), 200, { 'Content-Type': type, 'Cache-Control': 'max-age=3600' });
});

type IconName = 'visibility' | 'check' | 'error' | 'info' | 'check_circle' | 'chevron_right';
const drawings = new Map<IconName, string>();
/**
 * Reads each drawing from disk once and keeps it unchanged; the class is added on the way out.
 * aria-hidden keeps screen readers from announcing it, so the text beside it has to carry the
 * meaning.
 */
export const icon = (name: IconName) => {
  const known = drawings.get(name);
  const drawing =
    known ?? readFileSync(require.resolve(`@material-symbols/svg-400/rounded/${name}.svg`), 'utf8');
  drawings.set(name, drawing);
  return raw(drawing.replace('<svg', '<svg class="tq5-icon" aria-hidden="true"'));
};

/** A phone's in-app browser reports each URL it loads; in a frame the page has to post it. */
const report = (address = 'location.href') =>
  raw(`<script>
    if (parent !== window)
      parent.postMessage({ type: 'in-app-browser', event: 'loadstart', url: ${address} }, location.origin);
  </script>`);

/**
 * Taken from html itself, because its result may be a string or a promise of one.
 */
export type Markup = ReturnType<typeof html>;

/**
 * Has no trailing slash, so callers add one before a path.
 */
export const originOf = ({ req }: Context): string => new URL(req.url).origin;

const LANGUAGE_COOKIE = 'keeper-language';
/**
 * Looks only at the beginning: "fr-FR,fr;q=0.9" gives French, while "en-GB,fr;q=0.8" and a missing
 * value give English.
 */
const understood = (wanted: string | undefined): Language => (/^fr\b/i.test(wanted ?? '') ? 'fr' : 'en');

export const languageOf = (context: Context): Language =>
  understood(getCookie(context, LANGUAGE_COOKIE) ?? context.req.header('Accept-Language'));

/** The app tells its language once; the pages opened later keep it. */
export const keepLanguage = (context: Context, wanted: string): Language => {
  // The cookie reaches the server only with the next request, so the language is also returned for
  // use in the current one.
  setCookie(context, LANGUAGE_COOKIE, wanted, { path: '/', sameSite: 'Lax' });
  return understood(wanted);
};

interface Page {
  title: string;
  content: Markup | string;
  /** Leaves out the script that tells the app about this page. */
  silent?: boolean;
  wide?: boolean;
}

/**
 * html escapes plain strings, so a title or text content cannot add tags; content made with html
 * goes in as markup.
 */
export const page = (language: Language, { title, content, silent, wide }: Page) =>
  html`<!doctype html>
    <html lang="${language}" class="tq5-kvo-ep-front-mobile-velmora">
      <head>
        <meta charset="utf-8" />
        <title>${title} – Velmora</title>
        <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
        <meta name="theme-color" content="#5b244d" />
        ${silent ? '' : report()}
        <link rel="icon" href="data:," />
        <link rel="stylesheet" href="/auth/assets/theme.css" />
        <link rel="stylesheet" href="/auth/assets/components.css" />
        <link rel="stylesheet" href="/auth/assets/pages.css" />
      </head>
      <body>
        <header class="on-brand"><img src="/auth/assets/logo.svg" alt="Velmora" width="150" /></header>
        <main class="${wide ? 'wide' : ''}">${content}</main>
      </body>
    </html>`;

/**
 * A JSON string is also a JavaScript literal. Escaping "<" matters because "</script>" inside an
 * address would otherwise end the script element early.
 */
const quoted = (address: string): string => JSON.stringify(address).replaceAll('<', '\\u003c');

/**
 * Redirects to a URL of the app. Some cannot be loaded, such as "scheme://close": a phone reports them before it fails,
 * so here a page posts them to the app.
 */
export const leaveFor = (context: Context, address: string): Response | Promise<Response> => {
  if (address.startsWith(`${originOf(context)}/`)) return context.redirect(address, 303);
  const language = languageOf(context);
  // Silent, because the page has to report the address being left for and not its own. In a frame
  // it only posts that address; in a window of its own it goes there.
  return context.html(
    page(language, {
      title: texts[language].done.back,
      silent: true,
      content: html`<h1 class="tq5-component-heading">${texts[language].done.back}</h1>
        ${report(quoted(address))}
        ${raw(`<script>if (parent === window) location.replace(${quoted(address)});</script>`)}`,
    }),
  );
};

/** A page with one sentence, at the end of something. */
export const note = (context: Context, title: string, text = ''): Response | Promise<Response> =>
  context.html(
    page(languageOf(context), {
      title,
      content: html`<h1 class="tq5-component-heading">${title}</h1>
        <p class="soft">${text}</p>`,
    }),
  );

/** The error page for an invalid request, which must not be redirected. */
export const refusePage = (context: Context): Response | Promise<Response> => {
  const { title, text } = texts[languageOf(context)].refused;
  // Set beforehand, as note passes no status and the response then takes the one from the context.
  context.status(400);
  return note(context, title, text);
};

interface Field {
  name: string;
  label: string;
  type?: string;
  value?: string;
  hint?: string;
  error?: string;
  autocomplete?: string;
  inputmode?: string;
  autofocus?: boolean;
  after?: Markup;
}

/**
 * An error takes the place of the hint, and aria-describedby follows the same choice, so it points
 * to a paragraph that exists. The name doubles as the id and enters raw attributes unescaped, so
 * it has to be a plain word, unique on the page. Each input is required, which is why cancel
 * buttons carry formnovalidate.
 */
export const field = ({ name, label, hint, error, after, ...input }: Field) =>
  html`<div class="field ${error ? 'has-error' : ''}">
    <label class="label" for="${name}">${label}</label>
    <div class="box">
      <input
        id="${name}"
        name="${name}"
        type="${input.type ?? 'text'}"
        value="${input.value ?? ''}"
        autocomplete="${input.autocomplete ?? 'off'}"
        inputmode="${input.inputmode ?? 'text'}"
        autocapitalize="none"
        spellcheck="false"
        required
        ${input.autofocus ? 'autofocus' : ''}
        ${error ? raw(`aria-invalid="true" aria-describedby="${name}-error"`) : ''}
        ${hint && !error ? raw(`aria-describedby="${name}-hint"`) : ''}
      />
      ${after ?? ''}
    </div>
    ${error ? html`<p class="error" id="${name}-error" role="alert">${icon('error')} ${error}</p>` : ''}
    ${hint && !error ? html`<p class="hint" id="${name}-hint">${hint}</p>` : ''}
  </div>`;
