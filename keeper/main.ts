/**
 * Starts the local keeper: `tsx keeper/main.ts`.
 *
 * PORT              its address, 4300 when not given
 * STRANGERS_PORT    that of the partners' pages, the next one when not given
 * KEEPER_HOST       the interface to listen on, loopback when not given: the controls are open to whoever reaches them
 * DIST              the folder of the built app, "dist/browser" when not given
 * LATE              lets the API's answers come up to 2.5 s late, out of order
 * SITE_PORT         where the app is opened, when something else serves it
 */
import { existsSync } from 'node:fs';
import type { Server } from 'node:http';
import { join, relative } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { createControlledKeeper } from './control/control';
import { KEEPER_PAGES } from './pages';
import { strangers } from './strangers/strangers';
import { World } from './world/world';

const port = Number(process.env.PORT ?? 4300);
const hostname = process.env.KEEPER_HOST ?? '127.0.0.1';
const strangersPort = Number(process.env.STRANGERS_PORT ?? port + 1);
const root = relative(process.cwd(), process.env.DIST ?? 'dist/browser');
const isBuilt = existsSync(join(root, 'index.html'));

/** Serves the built app, with index.html as the fallback for its routes. */
const addApp = (site: Hono): void => {
  const firstPage = serveStatic({ root, path: 'index.html' });
  site.use(
    serveStatic({
      root,
      onFound: (path, context) => {
        // The builder writes a hash into the names of scripts, styles and what styles need.
        const lasting = /\/(main|styles|chunk|media\/.+)-[\w-]{8}\.\w+$/.test(path);
        context.header('Cache-Control', lasting ? 'public, max-age=31536000, immutable' : 'no-cache');
      },
    }),
  );
  site.get('*', (context, next) => {
    const { path } = context.req;
    const isPage = context.req.header('Accept')?.includes('text/html') && !KEEPER_PAGES.test(path);
    return isPage ? firstPage(context, next) : next();
  });
};

const site = new Hono();
if (isBuilt) addApp(site);
site.route('/', createControlledKeeper(strangersPort));

const listen = (app: Hono, at: number): Promise<Server> =>
  new Promise((resolve, reject) => {
    // With the adapter's own `Response` class, `Response.json(…) instanceof Response` is false.
    const options = { fetch: app.fetch, hostname, port: at, overrideGlobalObjects: false };
    const server = serve(options, () => resolve(server)) as Server;
    server.once('error', reject);
  });

try {
  await listen(site, port);
  await listen(strangers, strangersPort);
} catch (error) {
  const taken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  const { port: busy } = error as { port?: number };
  console.error(taken ? `Port ${busy} is taken. Choose another one with PORT.` : error);
  process.exit(1);
}

const { people, password } = new World();
const width = Math.max(...people.map(({ signInName }) => signInName.length));
const address = `http://localhost:${process.env.SITE_PORT ?? port}`;
console.log(
  process.env.SITE_PORT
    ? `\nThe local keeper is ready. Once the app is built, it is at ${address}\n`
    : `\nVelmora is ready: ${address}\n`,
);
if (!isBuilt && !process.env.SITE_PORT) console.log(`There is no built app in ${root}.\n`);
console.log(`Sign in as one of these, each with the password ${password}:`);
for (const { signInName, about } of people) console.log(`  ${signInName.padEnd(width)}  ${about.en}`);
console.log(`\nClose the day, make a route slow or failing, reset: ${address}/__keeper`);
