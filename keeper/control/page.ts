/*
 * Draws the keeper's control page from the state of one world. Buttons and checkboxes carry their
 * whole request as JSON in an attribute, which the page's script parses and sends; the form for
 * faults is put together by the script itself. After a command the script fetches the page again
 * and swaps the part with the id "controls". What depends on the world must therefore be drawn
 * inside that part, and the ids in it must stay the same from one drawing to the next, or the
 * focus is lost.
 */
import { readFileSync } from 'node:fs';
import { html, raw } from 'hono/html';
import { pathOf, ROUTE_NAMES } from '../http/route-table';
import { icon, page, type Markup } from '../identity/page';
import type { Fault, Settings } from '../world/settings';
import { SWITCHES } from '../world/switches';
import type { World } from '../world/world';
import { ACTIONS } from './actions';

/**
 * Both files are read once, when the module loads, and put into the page as they are. A change to
 * them shows after a restart.
 */
const STYLES = readFileSync(new URL('page.css', import.meta.url), 'utf8');
const SCRIPT = readFileSync(new URL('page-script.js', import.meta.url), 'utf8');

/** What a control sends below /__keeper, and what the page says afterwards. */
interface Command {
  method: string;
  path: string;
  /**
   * Left out when the path says it all, as for a switch.
   */
  body?: unknown;
  done: string;
}

/**
 * The choices of the form, each sent with the chosen route as one fault. An entry has to pass the
 * `fault` shape: it needs a delay, a status or rubbish, and not the last two together. Delays are
 * in milliseconds.
 */
const MISBEHAVIOURS: readonly Omit<Fault, 'route'>[] = [
  { delay: 3000 },
  { delay: 30_000 },
  { status: 500 },
  { status: 503 },
  { status: 404 },
  { status: 401 },
  { rubbish: true },
];

const LINKS = [
  ['/?phone=android&sensor=finger&refused=', 'Android phone', 'With a fingerprint sensor'],
  ['/?phone=ios&sensor=face&refused=', 'iPhone', 'With face recognition'],
  ['/?phone=android&sensor=none&refused=camera,storage', 'Wary phone', 'No sensor; refuses camera and files'],
  ['/?phone=none&sensor=none&refused=', 'Plain browser', 'Outside the phone shell'],
  ['/dev/gallery', 'Gallery', 'Every component in every state'],
  ['/__keeper/journal', 'Journal', 'The requests that the web API has accepted'],
] as const;

/**
 * Absent parts are falsy and drop out before the rest is joined. A GET with a delay of 3000 and 2
 * `times` reads "GET, waits 3 s, 2 more"; a status of 500 alone reads "answers 500".
 */
const describe = ({ method, delay, status, rubbish, times }: Omit<Fault, 'route'>): string =>
  [
    method,
    delay && `waits ${delay / 1000} s`,
    status && `answers ${status}`,
    rubbish && 'answers no JSON',
    times && `${times} more`,
  ]
    .filter(Boolean)
    .join(', ');

const section = (title: string, content: Markup) =>
  html`<section>
    <h2 class="tq5-component-heading">${title}</h2>
    ${content}
  </section>`;

const row = (title: string, text: string, control: Markup) =>
  html`<span class="grow"><b>${title}</b><small>${text}</small></span
    >${control}`;

/**
 * The `html` tag escapes the quotes of the JSON, so it fits in the attribute, and the browser
 * gives it back unescaped to the script.
 */
const button = (id: string, label: string, command: Command, look = 'outline') =>
  html`<button id="${id}" class="button ${look}" data-command="${JSON.stringify(command)}">${label}</button>`;

/**
 * `isOn` is the present state, while `request` is what a click shall do, so the caller passes the
 * request for the opposite state. The message follows the same rule: a box that is on announces
 * "off".
 */
const checkbox = (id: string, label: string, isOn: boolean, request: Omit<Command, 'done'>) => {
  const command: Command = { ...request, done: `${label}: ${isOn ? 'off' : 'on'}.` };
  return html`<label class="choice framed">
    <input id="${id}" type="checkbox" data-command="${JSON.stringify(command)}" ${isOn ? 'checked' : ''} />
    <span class="mark">${icon('check')}</span>${label}
  </label>`;
};

/**
 * The first action, at index 0, is the one drawn as a solid button. Moving an entry to the top of
 * `ACTIONS` changes which one stands out.
 */
const actions = () =>
  html`<ul class="actions">
    ${Object.entries(ACTIONS).map(
      ([name, { label, effect, done }], index) =>
        html`<li>
          ${button(name, label, { method: 'POST', path: name, done }, index ? 'outline wide' : 'solid wide')}
          <p class="soft tq5-theme-p2">${effect}</p>
        </li>`,
    )}
  </ul>`;

/**
 * A fault whose `times` has come down to 0 is spent and not listed; one without `times` has no
 * count and stays. "Mend" names the route alone, so if a route has two faults, either of the two
 * buttons removes both.
 */
const faults = ({ settings }: World) =>
  html`<form id="fault">
      <label class="field">
        <span class="label">Route</span>
        <span class="box"
          ><input
            id="route"
            name="route"
            list="routes"
            autocomplete="off"
            required
            placeholder="employee.getUserData"
        /></span>
      </label>
      <datalist id="routes">
        ${ROUTE_NAMES.map((name) => html`<option value="${name}">${pathOf(name)}</option>`)}
      </datalist>
      <label class="field">
        <span class="label">Misbehaviour</span>
        <span class="box">
          <select name="how">
            ${MISBEHAVIOURS.map((how) => html`<option value="${JSON.stringify(how)}">${describe(how)}</option>`)}
          </select>
        </span>
      </label>
      <button id="disturb" class="button outline">Disturb this route</button>
    </form>
    <ul class="entries">
      ${settings.faults
        .filter(({ times }) => times !== 0)
        .map(({ route, ...how }, index) => {
          const mend = { method: 'DELETE', path: `faults/${route}`, done: `${route} answers as usual.` };
          return html`<li class="entry">
            ${row(route, describe(how), button(`mend-${index}`, 'Mend', mend, 'ghost'))}
          </li>`;
        })}
    </ul>`;

/**
 * Draws two kinds of checkbox: those that replace a setting, and the named switches, which are on
 * when the world's set has their name. A switch is sent as DELETE when on and PUT when off, and
 * the list is sorted by label, not by name.
 */
const switches = (world: World) => {
  const setting = (id: string, label: string, isOn: boolean, body: Partial<Settings>) =>
    checkbox(id, label, isOn, { method: 'PATCH', path: 'settings', body });
  const update = (updateStatus: 'OPTIONAL' | 'MANDATORY', label: string) => {
    const isOn = world.settings.update.updateStatus === updateStatus;
    const messages = {
      messageFrench: 'Une nouvelle version de l’application est disponible.',
      messageEnglish: 'A new version of the app is available.',
    };
    // Both boxes read the one `updateStatus`, so at most one is ticked, and ticking the other
    // replaces it. The controls replace `update` as a whole, which is why an empty object is
    // enough to clear the status and its messages.
    return setting(updateStatus, label, isOn, { update: isOn ? {} : { updateStatus, ...messages } });
  };
  // `enabled` is optional in the settings; a missing one counts as open.
  const { enabled = false } = world.settings.maintenance;
  return html`<div class="switches">
    ${setting('maintenance', 'Closed for maintenance', enabled, { maintenance: enabled ? { enabled: false } : { enabled: true, label: 'Votre espace est en maintenance jusqu’à 9 h.' } })}
    ${update('OPTIONAL', 'A newer version is offered')} ${update('MANDATORY', 'A newer version is required')}
    ${[...SWITCHES]
      .sort(([, a], [, b]) => a.localeCompare(b))
      .map(([name, label]) => {
        const isOn = world.switches.has(name);
        return checkbox(name, label, isOn, { method: isOn ? 'DELETE' : 'PUT', path: `switches/${name}` });
      })}
  </div>`;
};

const links = () =>
  html`<ul class="entries">
    ${LINKS.map(
      ([address, title, text]) =>
        html`<li>
          <a class="entry" href="${address}" target="_blank">
            ${row(title, text, html`${icon('chevron_right')}`)}
          </a>
        </li>`,
    )}
  </ul>`;

/**
 * `raw` keeps styles and script from being escaped, so neither may contain its own closing tag.
 * The line for the outcome stands outside "controls": a redraw would otherwise replace the element
 * that the script has kept hold of, and later messages would not be seen.
 */
export const controlPage = (world: World) =>
  page('en', {
    title: 'Local keeper',
    silent: true,
    wide: true,
    content: html`${raw(`<style>${STYLES}</style>`)}
      <div class="intro">
        <h1 class="tq5-component-heading">Local keeper</h1>
        <p class="soft">
          Stands in for the keeper’s services on this machine, and forgets everything when it stops.
        </p>
      </div>
      <div id="controls">
        ${section('Actions', actions())} ${section('Phones and pages', links())}
        ${section('Slow or failing routes', faults(world))} ${section('Switches', switches(world))}
      </div>
      <p id="outcome" role="status"></p>
      ${raw(`<script type="module">${SCRIPT}</script>`)}`,
  });
