/*
 * Registers plain web addresses straight on the Hono app: PDF files, pictures, the maintenance
 * answer, simple text pages, and callbacks that report a payment or a signature. The handlers read
 * path, query or headers and answer from the shared world or build the content on the spot. A
 * callback names no employee, so the accounts of the world are offered its key one after another
 * until one takes it.
 */
import type { Context, Hono } from 'hono';
import { pdf } from '../documents/pdf';
import { FINISH_PAGE } from '../identity/confirmation';
import { languageOf, note } from '../identity/page';
import { texts } from '../identity/texts';
import { malformed } from '../http/failure';
import { noticePicture } from '../world/contribution-notices';
import type { Employee } from '../world/employee';
import { RETIREMENT_PICTURE } from '../world/retirement-guide';
import { cents } from '../world/savings/amounts';
import type { World } from '../world/world';

/**
 * The last path segment is the only input, and no list of known documents is consulted:
 * "key_facts-2025.pdf" gives a PDF titled "key facts 2025".
 */
const openDocument = (context: Context): Response => {
  const name = decodeURIComponent(context.req.path.split('/').at(-1) ?? '');
  const title = name.replace('.pdf', '').replaceAll(/[-_]/g, ' ');
  const { content, type } = pdf(name, title, ['Document d’information du teneur de comptes.']);
  return context.body(content, 200, { 'Content-Type': type });
};

/** The savers' web site: public documents, the maintenance file, and pages that the app leads to. */
export const addSite = (app: Hono, world: World): void => {
  app.get('/issorry.json', (context) => {
    if (context.req.header('X-REQUEST-TYPE') !== 'SORRY') throw malformed('"X-REQUEST-TYPE" must be "SORRY"');
    return context.json(world.settings.maintenance);
  });
  // The callbacks of the card vendor, the signature service and the shareholding service.
  const addCallback = (path: string, take: (account: Employee, key: string, context: Context) => unknown) =>
    app.post(`${path}/:key`, (context) => {
      // `some` stops at the first truthy result of `take`, so accounts after that one do not see
      // the key. If none takes it, the answer is 404.
      const isKnown = world.accounts.some((account) => take(account, context.req.param('key'), context));
      return context.body(null, isKnown ? 204 : 404);
    });
  addCallback('/card-payments', ({ payments }, payment) => payments.confirmCard(payment));
  addCallback('/signatures', ({ adviser }, document) => adviser.sign(document));
  addCallback('/share-payments', ({ shareOffer }, token, { req }) => {
    const amount = Number(req.query('amount'));
    // The comparison is negated so that NaN, which a missing or non-numeric amount becomes, is
    // refused along with 0 and negative values.
    if (!(amount > 0)) throw malformed('"amount" must be above 0');
    // An account without a share offer yields undefined, which counts as not taken, and the search
    // goes on.
    return shareOffer?.pay(token, cents(amount));
  });
  app.get(FINISH_PAGE, (context) => note(context, texts[languageOf(context)].done.back));
  app.get('/gl/pictures/:name', (context) => {
    const name = context.req.param('name');
    const picture = name === RETIREMENT_PICTURE.name ? RETIREMENT_PICTURE.content : noticePicture(name);
    return picture ? context.body(picture, 200, { 'Content-Type': 'image/svg+xml' }) : context.notFound();
  });
  app.get('/gl/files/*', openDocument);
  app.get('/gl/deblocage-exceptionnel', (context) => {
    const { title, text } = texts[languageOf(context)].exceptionalRelease;
    return note(context, title, text);
  });
  app.get('/def_int_ep/*', (context) => {
    const { title, text } = texts[languageOf(context)].webSite;
    return note(context, title, text(context.req.query('dfMenuId') ?? ''));
  });
};
