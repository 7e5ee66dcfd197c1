import { Hono } from 'hono';

/** The partners' sites, at an address of their own: nothing of the keeper's may reach them. */
export const strangers = new Hono();

strangers.use(async ({ req }, next) => {
  const secret = ['Authorization', 'X-Api-Key'].find((header) => req.header(header));
  if (!secret) return next();
  console.warn(`[strangers] 400 ${req.method} ${req.path}: "${secret}" was sent to a stranger`);
  return Response.json({ error: `"${secret}" is none of our business` }, { status: 400 });
});
