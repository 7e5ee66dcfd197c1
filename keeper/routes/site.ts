import type { Context, Hono } from 'hono';
import { pdf } from '../documents/pdf';
import { FINISH_PAGE } from '../identity/confirmation';
import { languageOf, note } from '../identity/page';
import { texts } from '../identity/texts';
import { malformed } from '../http/failure';
import type { World } from '../world/world';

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
  // The card vendor's payment callback.
  app.post('/card-payments/:payment', ({ req, body }) => {
    const accounts = world.people.flatMap((person) => person.accounts);
    const isKnown = accounts.some(({ payments }) => payments.confirmCard(req.param('payment')));
    return body(null, isKnown ? 204 : 404);
  });
  app.get(FINISH_PAGE, (context) => note(context, texts[languageOf(context)].done.back));
  app.get('/gl/files/*', openDocument);
  app.get('/def_int_ep/*', (context) => {
    const { title, text } = texts[languageOf(context)].webSite;
    return note(context, title, text(context.req.query('dfMenuId') ?? ''));
  });
};
