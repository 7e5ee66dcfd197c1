/**
 * Third-party sites on an origin of their own: the chatbot, the address search, the aggregation provider and others. No
 * credential of the keeper may reach them.
 */
import { readFileSync } from 'node:fs';
import { Hono, type Context } from 'hono';
import { cors } from 'hono/cors';
import { html, raw } from 'hono/html';
import { pdf } from '../documents/pdf';
import { elsewhere, registrar } from '../world/savings/outside';
import { findAddresses } from './addresses';
import { inEnglish } from './english';
import { type Grant, issueCode } from './provider-codes';

/**
 * Hono runs handlers in the order in which they are registered: the three `use` calls have to stay
 * above the routes, and the route that catches all names has to stay last.
 */
export const strangers = new Hono();

// Stands before the credential check, so that preflight requests are answered here and a page of
// another origin can also read the 400 below.
strangers.use(cors());
// Ends the request with a 400 before any route runs if either header is present. The log and the
// answer give the header's name, not its value.
strangers.use(async ({ req }, next) => {
  const secret = ['Authorization', 'X-Api-Key'].find((header) => req.header(header));
  if (!secret) return next();
  console.warn(`[strangers] 400 ${req.method} ${req.path}: "${secret}" was sent to a stranger`);
  return Response.json({ error: `"${secret}" is none of our business` }, { status: 400 });
});

// Works on the way back: `next` has to finish first, since the page is translated from the
// finished response. Scripts, styles, images and JSON pass unchanged.
strangers.use(async (context, next) => {
  await next();
  const isPage = context.res.headers.get('Content-Type')?.startsWith('text/html');
  // French is kept only when it is the first language asked for: "fr-FR,en;q=0.8" keeps it,
  // "en,fr;q=0.9" and a missing header get English. The old response serves as the options of the
  // new one, which keeps its status and headers.
  if (isPage && !context.req.header('Accept-Language')?.startsWith('fr'))
    context.res = new Response(inEnglish(await context.res.text()), context.res);
});

strangers.get('/addresses/search/', ({ req }) =>
  Response.json({ type: 'FeatureCollection', features: findAddresses(req.query()) }),
);

/**
 * One button of a page. The page's script tries the fields in a fixed order: `next` wins over
 * everything, then comes `callback`, then `message`, and `address` last. After a callback the
 * script goes on only if the keeper accepted it and there is an `address`; otherwise it stops with
 * `done` or an error on the page. A field left out becomes an empty attribute, which the script
 * treats as not given.
 */
interface Way {
  label: string;
  address?: string;
  /** Another page of the same site. */
  next?: string;
  /** Posted to the parent window instead of navigating. */
  message?: object;
  /** An address of the keeper that is told first. */
  callback?: string;
  /** Shown once the keeper has been told. */
  done?: string;
}

/** A plain third-party page with its return links. */
const page = (title: string, text: string, ...ways: Way[]) =>
  html`<!doctype html>
    <html lang="fr">
      <head>
        <meta charset="utf-8" />
        <title>${title}</title>
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <style>
          body {
            max-width: 34rem;
            margin: 0 auto;
            padding: 3rem 1.5rem;
            font: 1rem/1.5 system-ui;
            color: #22303a;
          }
          button {
            display: block;
            margin-top: 1rem;
            min-height: 3rem;
            padding: 0 1.5rem;
            border: 0;
            border-radius: 0.25rem;
            font: inherit;
            color: #fff;
            background: #22303a;
          }
        </style>
        ${raw(`<script>
          const report = (url) =>
            parent !== window && parent.postMessage({ type: 'in-app-browser', event: 'loadstart', url }, '*');
          report(location.href);
        </script>`)}
      </head>
      <body>
        <main>
          <h1>${title}</h1>
          <p>${text}</p>
          <p role="status"></p>
        </main>
        ${ways.map(
          ({ label, address, next, message, callback, done }) =>
            html`<button
              data-address="${address}"
              data-next="${next}"
              data-message="${JSON.stringify(message)}"
              data-callback="${callback}"
              data-done="${done}"
            >
              ${label}
            </button> `,
        )}
        ${raw(`<script>
          for (const button of document.querySelectorAll('button')) {
            button.onclick = async () => {
              const { address, next, message, callback, done } = button.dataset;
              if (next) return location.replace(next);
              if (callback) {
                const body = new URLSearchParams({ token: callback });
                const { ok } = await fetch('/callbacks', { method: 'POST', body });
                document.querySelector('[role=status]').textContent = ok ? done : 'Une erreur est survenue.';
                if (!ok || !address) return;
              }
              if (message) return parent.postMessage(JSON.parse(message), '*');
              report(address);
              if (parent === window) location.href = address;
            };
          }
        </script>`)}
      </body>
    </html>`;

/** The aggregation provider: its pages end at the address that the app has given, with a code or without. */
const providerPage =
  (build: (end: string, context: Context) => ReturnType<typeof page>) => (context: Context) => {
    const end = context.req.query('redirect_uri') ?? '';
    if (!/^https?:\/\/localhost(:\d+)?\/|^capacitor:/.test(end)) return context.text('redirect_uri?', 400);
    return context.html(build(end, context));
  };
/**
 * The code is issued while the page is built, not when the button is pressed, so each view stores
 * a new grant even if the visitor gives up. Encoding turns the code's final "%pw" into "%25pw";
 * unencoded, it could not be decoded as a query value. `end` must have no query of its own, as
 * "?code=" is appended to it.
 */
const waysBack = (end: string, label: string, grant: Grant): Way[] => [
  { label, address: `${end}?code=${encodeURIComponent(issueCode(grant))}` },
  { label: 'Abandonner', address: end },
];

/**
 * Serves both routes below. The relative "login" resolves to /aggregation/login from either, and
 * that page reads the chosen manager's id back from `code` to put it into the grant.
 */
const chooseManager = providerPage((end) =>
  page(
    'Relier mes comptes',
    'Choisissez l’établissement qui tient votre épargne.',
    // The next step names the return address unencoded, and has a "code" of its own: neither is a return.
    ...[elsewhere, registrar].map(({ id, label }) => ({
      label,
      next: `login?code=${id}&redirect_uri=${end}`,
    })),
    { label: 'Abandonner', address: end },
  ),
);
strangers.get('/aggregation/enrol', chooseManager);
strangers.get('/aggregation/accounts', chooseManager);
strangers.get(
  '/aggregation/login',
  providerPage((end, { req }) =>
    page(
      'Mes identifiants',
      'Vos comptes sont prêts à être ajoutés.',
      ...waysBack(end, 'Ajouter mes comptes', { manager: req.query('code') ?? '' }),
    ),
  ),
);
// Same return as after a login, but the grant names an account instead of a manager, so that
// whoever redeems the code can tell a renewal from a new link.
strangers.get(
  '/aggregation/renew',
  providerPage((end, { req }) =>
    page(
      'Mes identifiants',
      'Votre établissement demande de nouveaux identifiants.',
      ...waysBack(end, 'Enregistrer mes identifiants', { account: req.query('account') ?? '' }),
    ),
  ),
);
strangers.get('/aggregation/manager', (context) =>
  context.html(page('Mon espace épargnant', 'Nos conditions générales ont changé.')),
);

/**
 * Compares host names only, so the keeper may listen on another port of the same host. `URL.parse`
 * gives null for text that is no address, which makes the answer false instead of throwing.
 */
const isOurs = (context: Context, address: string): boolean =>
  URL.parse(address)?.hostname === new URL(context.req.url).hostname;

/** A third party's server tells the keeper what happened on its page. */
const callKeeper = async (context: Context) => {
  // The token is itself the address to call. A body that cannot be parsed, a missing token and an
  // uploaded file all end in the same 400.
  const { token } = await context.req.parseBody().catch(() => ({ token: undefined }));
  if (typeof token !== 'string' || !isOurs(context, token)) return context.text('token?', 400);
  const { status } = await fetch(token, { method: 'POST' });
  // Hands on the keeper's status without its body, since the callers look only at `ok`: a refusal
  // by the keeper shows up as a failure on the third party's page. The cast only satisfies the
  // type; other statuses pass too.
  return context.body(null, status as 204);
};
strangers.post('/callbacks', callKeeper);

/** The electronic signature: the page of the keeper on which it ends is told how it went. */
strangers.get('/signature', (context) => {
  const { end = '', callback = '' } = context.req.query();
  if (!isOurs(context, end) || !isOurs(context, callback)) return context.text('end? callback?', 400);
  const text = 'Lettre d’entrée en relation et lettre de mission d’Oskivor.';
  // Signing tells the keeper first and moves on to `end` only if that succeeded. Declining calls
  // nobody: the outcome in the address is all that reports it.
  return context.html(
    page(
      'Signer mes documents',
      text,
      { label: 'Signer', address: `${end}?outcome=success`, callback },
      { label: 'Refuser', address: `${end}?outcome=refused` },
    ),
  );
});

/** The card vendor: its embedded form and its payment callback to the keeper. */
strangers.get('/paynexa/form.js', (context) =>
  context.body(readFileSync(new URL('card-form.js', import.meta.url)), 200, {
    'Content-Type': 'text/javascript',
  }),
);
// Without this route the request would reach the last one, whose `PAGES` has no "paynexa", and end
// in a 404.
strangers.get('/paynexa/form.css', (context) => context.body('', 200, { 'Content-Type': 'text/css' }));
// The card form sends its `formToken` as the token, so that has to be an address of the keeper.
// The form reports a payment as paid only if this answer is a success.
strangers.post('/paynexa/payments', callKeeper);

/** A sandboxed frame has an origin of its own, which the app must not listen to. */
const INTRUDER = `<button onclick="top.postMessage({ type: 'event', value: 'contact' }, '*')">Message d’un tiers</button>`;

/** The chatbot runs in a frame and asks the app to navigate. */
strangers.get('/chatbot', (context) => {
  // Menu entries are asked for by a link with the entry's id in its query, whereas contact and
  // complaint are sent as named events.
  const toMenu = (id: string) => ({ type: 'url', value: `https://www.velmora.example/?dfMenuId=${id}` });
  const dialogue = page(
    'Assistant',
    `Bonjour\u00a0! Que puis-je faire pour vous\u00a0? (Scénario\u00a0: ${context.req.query('event') ?? 'aucun'})`,
    { label: 'Écrire à un conseiller', message: { type: 'event', value: 'contact' } },
    { label: 'Faire une réclamation', message: { type: 'event', value: 'reclamation' } },
    { label: 'Voir mon historique', message: toMenu('SC_EP_OP_HIS') },
    { label: 'Déclarer ma retraite', message: toMenu('SC_EP_RT_DECLA') },
    {
      label: 'Lire le guide de l’épargne',
      message: { type: 'url', value: `${new URL(context.req.url).origin}/quenlow` },
    },
  );
  // The frame follows the closing html tag, and the browser's parser still puts it into the body.
  // With "allow-scripts" alone its origin is opaque, and its message equals that of "Écrire à un
  // conseiller", so the app can tell the two apart only by where they come from.
  return context.html(
    html`${dialogue}<iframe
        title="Publicité"
        sandbox="allow-scripts"
        height="48"
        style="margin-top: 2rem; border: 0"
        srcdoc="${INTRUDER}"
      ></iframe>`,
  );
});

/**
 * The number stays 0 for a step outside the numbered sequence, such as the payment's confirmation.
 */
const step = (label: string, type: string, name: string, number = 0): Way => ({
  label,
  message: { event: 'STEP_INFO', step_type: type, step_name: name, step_number: number },
});

const editingSteps = [
  step('Modifier mon rendez-vous', 'WIZARDEDIT', 'OPTION', 1),
  step('Changer de créneau', 'WIZARDEDIT', 'DTH_2', 2),
  step('Vérifier la modification', 'WIZARDEDIT', 'RECAP', 3),
];

/**
 * The script comes after the page, so that the buttons are already laid out when the height is
 * measured. It reports once, while loading; later changes of height are not sent.
 */
const bookingForm = (text: string, ...ways: Way[]) => {
  const resize = `<script>
    parent.postMessage({ event: 'IFRAME_HEIGHT', height: document.documentElement.offsetHeight }, '*');
  </script>`;
  return html`${page('Bilan retraite', text, ...ways)}${raw(resize)}`;
};

/** The expert whom one can meet about one's retirement, at the root of the site: the app follows the booking. */
strangers.get('/', (context) => {
  // Shows what the app passed along: "?id=7" gives "id : 7", and several values are joined by
  // dots. Without a query the default sentence appears.
  const given = Object.entries(context.req.query()).map(([name, value]) => `${name}\u00a0: ${value}`);
  return context.html(
    bookingForm(
      given.join(' · ') || 'Un expert lit votre carrière avec vous.',
      step('Mes informations', 'WIZARDCREATE', 'INFO', 1),
      step('Jour et heure', 'WIZARDCREATE', 'DTH', 2),
      step('Relevé de carrière', 'WIZARDCREATE', 'RIS', 3),
      step('Récapitulatif', 'WIZARDCREATE', 'RECAP', 4),
      step('Paiement', 'WIZARDCREATE', 'PAIEMENT', 5),
      {
        label: 'Conditions de vente',
        message: { event: 'URL', value: `${new URL(context.req.url).origin}/quenlow` },
      },
      step('Payer', 'CONFIRMATION', 'PAIEMENT_OK'),
      ...editingSteps,
    ),
  );
});
strangers.get('/edition/:id/:token', (context) =>
  context.html(bookingForm(`Rendez-vous ${context.req.param('id')}`, ...editingSteps)),
);

/** The shareholding service: it takes a payment, and hands a file to the app. */
strangers.get('/ostrina/operations/:operation', (context) => {
  const { name, type, content } = pdf('bulletin.pdf', 'Bulletin de souscription', [
    context.req.param('operation'),
  ]);
  // The file travels inside a button's message, which is stored as JSON in an attribute, so its
  // bytes have to become text: a base64 data URL.
  const file = `data:${type};base64,${Buffer.from(content).toString('base64')}`;
  const form = page(
    'Actionnariat salarié',
    'Souscrivez par un versement, puis gardez votre bulletin.',
    { label: 'Verser 102\u00a0€', done: 'Votre versement est enregistré.' },
    { label: 'Télécharger mon bulletin', message: { value: { file, filename: name, type } } },
  );
  // A browser does not send the fragment to the server, so the callback can only be attached here,
  // in the page. `querySelector` takes the first button, hence the payment has to stay first in
  // the list. The amount is added with "&", so the callback must already have a query. The click
  // handler reads the attributes when pressed and thus sees the address set here; without a
  // callback the button goes away.
  const readFragment = `<script>
    const granted = new URLSearchParams(location.hash.slice(1)).get('callback');
    const pay = document.querySelector('button');
    if (granted) pay.dataset.callback = granted + '&amount=102';
    else pay.remove();
  </script>`;
  return context.html(html`${form}${raw(readFragment)}`);
});

/** The logo of the company whose shares are on offer. */
strangers.get('/ostrina/operations/:operation/public/images/:name', (context) =>
  context.body(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><path fill="#1f5f6b" d="M24 4 44 40H4Z"/></svg>',
    200,
    { 'Content-Type': 'image/svg+xml' },
  ),
);

const PAGES: Readonly<Record<string, readonly [title: string, text: string]>> = {
  appointments: ['Prendre rendez-vous', 'Un conseiller vous rappelle à l’heure que vous choisissez.'],
  oskivor: ['Conseil', 'Votre épargne suivie toute l’année.'],
  ostrina: ['Actionnariat salarié', 'Souscrire des actions de votre entreprise.'],
  pensions: ['Portail de la retraite', 'Votre relevé de carrière et votre âge de départ.'],
  quenlow: ['Faire un don', 'Merci de soutenir une association.'],
  videos: ['Vidéo', 'Ici se joue la vidéo.'],
  tilvaro: ['Simulateur d’impôt', 'Ce que votre versement vous fait économiser.'],
};
// The pattern also matches slashes, and only the first segment picks the page: "videos/intro/3"
// shows `videos`. An unknown segment leaves both texts undefined and gives a 404.
strangers.get('/:name{.+}', (context) => {
  const [title, text] = PAGES[context.req.param('name').split('/')[0] ?? ''] ?? [];
  return title && text ? context.html(page(title, text)) : context.notFound();
});
