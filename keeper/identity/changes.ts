/*
 * Serves the forms on which a signed-in employee changes a password, a secret question, a personal
 * e-mail address or a mobile number. A table supplies the wording, fields, validation and saving
 * of each form, and one shared handler runs them. A request first has to name the right end
 * address, then needs a session, and after that the form is shown, checked and saved. A form with
 * faults comes back with status 422, while a saved or cancelled one leaves for the end address.
 * Saving writes straight into the employee object that the session refers to.
 */
import type { Context, Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { EmployeeDataKind, ProfileWarningReason } from '@core/models/profile-values';
import type { ContactEntry } from '@core/models/employee';
import type { Employee } from '../world/employee';
import type { World } from '../world/world';
import { field, languageOf, leaveFor, originOf, page, refusePage, type Markup } from './page';
import { sessionOf, signIn, signInPage } from './sign-in';
import { texts, type Language } from './texts';

/**
 * Holds either typed values or error texts, in both cases keyed by field name. Partial makes
 * readers allow for a field that was not sent.
 */
type Form = Readonly<Partial<Record<string, string>>>;
/**
 * Derived from the texts themselves, so renaming an entry there fails to compile wherever a form
 * still uses the old name.
 */
type Words = (typeof texts)[Language]['change'];

interface Change {
  path: string;
  /** Where the app expects the page to end: its own host, then this path. */
  end: string;
  title: (words: Words) => string;
  submit: (words: Words) => string;
  /** The fields, with their values and errors. */
  fields: (words: Words, typed: Form, faults: Form) => Markup;
  /** The error of each field; none when the form is valid. */
  check: (words: Words, typed: Form, employee: Employee) => Form;
  /**
   * Runs only once check has returned no faults, so it does not validate again. A default such as
   * next = '' is there for the type, which allows a missing field.
   */
  save: (typed: Form, employee: Employee) => void;
}

/**
 * The g flag strips each separator, not just the first. Both check and save use it, so the number
 * stored is the one that was checked.
 */
const NOT_DIGITS = /\D/g;

/**
 * Returns a new list in which the value replaces any earlier entries of its type and goes last.
 * Other types keep their order, and a missing list counts as empty.
 */
export const withContact = (
  entries: readonly ContactEntry[] | undefined,
  type: EmployeeDataKind,
  value: string,
): ContactEntry[] => [...(entries ?? []).filter((one) => one.type !== type), { type, value }];

const CHANGES: readonly Change[] = [
  {
    path: '/auth/password/change',
    end: 'password-change-close',
    title: ({ password }) => password.title,
    submit: ({ password }) => password.submit,
    // The typed values are ignored, so a refused form comes back with both password boxes empty.
    fields: ({ password: words }, _, faults) =>
      html`${field({
        name: 'current',
        type: 'password',
        label: words.current,
        autocomplete: 'current-password',
        error: faults.current,
      })}
      ${field({
        name: 'next',
        type: 'password',
        label: words.label,
        hint: words.hint,
        autocomplete: 'new-password',
        error: faults.next,
      })}`,
    // Spreading false adds no key, so a valid form gives an empty object, and both faults can show
    // at once. The new password needs eight characters with at least one letter, of any script,
    // and one digit: "epargne1" just passes, "epargne" does not.
    check: ({ password: words }, { current, next = '' }, { person }) => ({
      ...(current !== person.password && { current: words.wrongCurrent }),
      ...(!/^(?=.*\p{L})(?=.*\d).{8,}$/u.test(next) && { next: words.wrong }),
    }),
    save: ({ next = '' }, employee) => {
      employee.person.password = next;
      // clearWarnings is a constant declared below this table. That works because save runs on a
      // request, after the whole module has been evaluated.
      clearWarnings(employee, 'OUTDATED_PASSWORD');
    },
  },
  {
    path: '/auth/secret-question/change',
    end: 'secret-question-change-close',
    title: ({ question }) => question.title,
    submit: ({ question }) => question.submit,
    // After a refused answer the question chosen before is selected again. On the first view
    // nothing is marked, and the browser shows the first option.
    fields: ({ question: words }, typed, faults) =>
      html`<div class="field">
          <label class="label" for="question">${words.label}</label>
          <div class="box">
            <select id="question" name="question">
              ${words.options.map(
                (option) =>
                  html`<option ${raw(option === typed.question ? 'selected' : '')}>${option}</option>`,
              )}
            </select>
          </div>
        </div>
        ${field({ name: 'answer', label: words.answer, value: typed.answer, error: faults.answer })}`,
    // Options are compared in the language of the page. Both faults appear at the answer field,
    // and surrounding spaces do not count: " ab " has two characters and is refused, "abc" passes.
    check: ({ question: words }, { question = '', answer = '' }) =>
      words.options.includes(question) && answer.trim().length >= 3 ? {} : { answer: words.wrong },
    save: ({ question }, { record }) => (record.secretQuestion = question),
  },
  {
    path: '/auth/personal-email/change',
    end: 'personal-email-change-close',
    title: ({ email }) => email.title,
    submit: ({ email }) => email.submit,
    fields: ({ email: words }, typed, faults) =>
      field({
        name: 'email',
        type: 'email',
        label: words.label,
        hint: words.hint,
        value: typed.email,
        autocomplete: 'email',
        inputmode: 'email',
        error: faults.email,
      }),
    check: ({ email: words }, { email = '' }) =>
      /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(email) ? {} : { email: words.wrong },
    save: ({ email = '' }, employee) => {
      employee.record.emails = withContact(employee.record.emails, 'PERSONAL', email);
      clearWarnings(employee, 'UNCONFIRMED_EMAIL', 'INVALID_EMAIL');
    },
  },
  {
    path: '/auth/personal-mobile-phone/change',
    end: 'personal-mobile-phone-change-close',
    title: ({ phone }) => phone.title,
    submit: ({ phone }) => phone.submit,
    fields: ({ phone: words }, typed, faults) =>
      field({
        name: 'phone',
        type: 'tel',
        label: words.label,
        hint: words.hint,
        value: typed.phone,
        autocomplete: 'tel-national',
        inputmode: 'tel',
        error: faults.phone,
      }),
    // Counts digits after stripping the rest: "06 12 34 56 78" becomes ten digits and passes,
    // while "+33 6 12 34 56 78" becomes 33612345678 and fails.
    check: ({ phone: words }, { phone = '' }) =>
      /^0[67]\d{8}$/.test(phone.replace(NOT_DIGITS, '')) ? {} : { phone: words.wrong },
    // Stores digits alone, whatever separators were typed; the masking on the code page relies on
    // that form.
    save: ({ phone = '' }, employee) => {
      employee.record.phones = withContact(employee.record.phones, 'PERSONAL', phone.replace(NOT_DIGITS, ''));
      clearWarnings(employee, 'NO_MOBILE_NUMBER', 'OTP_MOBILE_POSTED');
    },
  },
];

/**
 * Assigns a filtered copy instead of editing the list, so an array taken earlier keeps the old
 * warnings. Reasons that are not present have no effect.
 */
export const clearWarnings = (employee: Employee, ...reasons: ProfileWarningReason[]): void => {
  employee.warnings = employee.warnings.filter(({ reason }) => !reasons.includes(reason));
};

/**
 * The form has no action, so it posts to the current URL and keeps redirect_uri in the query.
 * formnovalidate lets the cancel button submit although required fields are empty.
 */
const changePage = (context: Context, change: Change, typed: Form = {}, faults: Form = {}) => {
  const language = languageOf(context);
  const words = texts[language].change;
  return context.html(
    page(language, {
      title: change.title(words),
      content: html`<h1 class="tq5-component-heading">${change.title(words)}</h1>
        <form method="post">
          ${change.fields(words, typed, faults)}
          <button class="button solid wide">${change.submit(words)}</button>
          <button class="button ghost wide" name="cancel" value="yes" formnovalidate>${words.cancel}</button>
        </form>`,
    }),
    Object.keys(faults).length ? 422 : 200,
  );
};

/** The pages on which an employee changes what only the identity service may know or confirm. */
export const addChangePages = (app: Hono, world: World): void => {
  for (const change of CHANGES) {
    app.on(['GET', 'POST'], change.path, async (context) => {
      const end = context.req.query('redirect_uri') ?? '';
      // Compares the whole address, with https fixed even if this page was loaded over http. It
      // comes first because both cancelling and saving later send the browser to this address.
      if (end !== `https://${new URL(originOf(context)).host}/${change.end}`) {
        world.say(`400 ${change.path}: "${end}" is not where this page ends`);
        return refusePage(context);
      }
      const language = languageOf(context);
      const session = sessionOf(context, world);
      const posts = context.req.method === 'POST';
      // Without a session the same URL serves as the sign-in page, and a post to it is read as a
      // sign-in. After success, 303 makes the browser load the URL again with GET, which now shows
      // the form.
      if (!session) {
        if (!posts) return context.html(signInPage(world, language));
        const answer = await signIn(context, world, language);
        return answer instanceof Response ? answer : context.redirect(context.req.url, 303);
      }
      if (!posts) return changePage(context, change);
      const typed = await context.req.parseBody<Record<string, string>>();
      // Comes before the check, so cancelling works with empty or wrong fields and saves nothing.
      if (typed.cancel) return leaveFor(context, end);
      const faults = change.check(texts[language].change, typed, session.account);
      if (Object.keys(faults).length) return changePage(context, change, typed, faults);
      change.save(typed, session.account);
      return leaveFor(context, end);
    });
  }
};
