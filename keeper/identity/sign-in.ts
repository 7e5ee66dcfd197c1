import type { Context } from 'hono';
import { deleteCookie, getCookie, setCookie } from 'hono/cookie';
import { html, raw } from 'hono/html';
import type { World } from '../world/world';
import type { Employee } from '../world/employee';
import type { Session } from './identity';
import { field, icon, page } from './page';
import { texts, type Language } from './texts';

const SESSION_COOKIE = 'keeper-session';

export const sessionOf = (context: Context, world: World): Session | undefined =>
  world.identity.sessionOf(getCookie(context, SESSION_COOKIE));

export const openSession = (context: Context, world: World, account: Employee): Session => {
  const session = { person: account.person, account };
  setCookie(context, SESSION_COOKIE, world.identity.openSession(session), {
    path: '/',
    httpOnly: true,
    sameSite: 'Lax',
  });
  return session;
};

export const closeSession = (context: Context, world: World): void => {
  world.identity.closeSession(getCookie(context, SESSION_COOKIE));
  deleteCookie(context, SESSION_COOKIE, { path: '/' });
};

const initials = ({ firstName, lastName }: { firstName: string; lastName: string }): string =>
  `${firstName.charAt(0)}${lastName.charAt(0)}`;

const FILL_IN = raw(`<script>
  // Read by the bench: once the browser has drawn the form.
  requestAnimationFrame(() => setTimeout(() => performance.mark('form')));
  const form = document.getElementById('sign-in');
  const eye = document.getElementById('show');
  eye.addEventListener('click', () => {
    const shown = form.password.type === 'text';
    form.password.type = shown ? 'password' : 'text';
    eye.setAttribute('aria-pressed', String(!shown));
  });
  for (const person of document.querySelectorAll('[data-name]')) {
    person.addEventListener('click', () => {
      form.username.value = person.dataset.name;
      form.password.value = person.dataset.password;
      form.submit.focus();
      form.scrollIntoView({ block: 'center' });
    });
  }
</script>`);

/** The sign-in page. Its form posts to its own URL. */
export const signInPage = (world: World, language: Language, failedName?: string) => {
  const words = texts[language].signIn;
  const failed = failedName !== undefined;
  return page(language, {
    title: words.title,
    wide: true,
    content: html`<section>
        <h1 class="tq5-component-heading">${words.title}</h1>
        ${
          failed
            ? html`<div class="alert error" role="alert">
                ${icon('error')}
                <p class="body">${words.wrong}</p>
              </div>`
            : ''
        }
        <form id="sign-in" method="post">
          ${field({ name: 'username', label: words.name, value: failedName ?? '', autocomplete: 'username', autofocus: !failedName })}
          ${field({
            name: 'password',
            type: 'password',
            label: words.password,
            autocomplete: 'current-password',
            autofocus: !!failedName,
            after: html`<button type="button" id="show" aria-label="${words.show}" aria-pressed="false">
              ${icon('visibility')}
            </button>`,
          })}
          <button class="button solid wide" name="submit">${words.submit}</button>
        </form>
      </section>
      <section aria-labelledby="people">
        <h2 class="tq5-component-heading" id="people">${words.employees}</h2>
        <p class="soft tq5-theme-p2">${words.employeesHint(world.password)}</p>
        <ul class="people">
          ${world.people.map(
            (person) =>
              html`<li>
                <button type="button" data-name="${person.signInName}" data-password="${person.password}">
                  <span class="ring-icon" aria-hidden="true">${initials(person)}</span>
                  <span class="grow">
                    <b>${person.firstName} ${person.lastName}</b>
                    <small>${person.about[language]}</small>
                  </span>
                </button>
              </li>`,
          )}
        </ul>
      </section>
      ${FILL_IN}`,
  });
};

/** Signs in with the form's name and password; the page again, with its reason, when they are wrong. */
export const signIn = async (
  context: Context,
  world: World,
  language: Language,
): Promise<Session | Response> => {
  const { username, password } = await context.req.parseBody<{ username?: string; password?: string }>();
  const name = username?.trim().toLowerCase() ?? '';
  const person = world.people.find((one) => one.signInName === name && one.password === password);
  if (person) return openSession(context, world, person.accounts[0]);
  return context.html(signInPage(world, language, name), 422);
};

/** The accounts of one person at several companies. */
export const accountsPage = ({ person, account }: Session, language: Language) => {
  const words = texts[language].accounts;
  return page(language, {
    title: words.title,
    content: html`<h1 class="tq5-component-heading">${words.title}</h1>
      <form method="post">
        <div class="people">
          ${person.accounts.map(
            (one) =>
              html`<button name="account" value="${one.id}">
                <span class="grow">
                  <b>${one.company.label}</b>
                  <small>${one === account ? words.current : one.id}</small>
                </span>
                ${icon('chevron_right')}
              </button>`,
          )}
        </div>
        <button class="button ghost wide" name="account" value="">${words.other}</button>
      </form>`,
  });
};
