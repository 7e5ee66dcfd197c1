/**
 * Builds a modal dialog from a title, an optional text and a list of answers, and turns the button
 * that was pressed back into that answer's value. Each call creates its own dialog and removes it
 * on closing, so nothing is shared between questions.
 */
export interface Question<A> {
  title: string;
  text?: string;
  /** The first is the preferred answer. */
  answers: readonly { label: string; value: A }[];
}

const STYLE = `
  .phone-question {
    width: min(22rem, calc(100vw - 2.5rem)); margin: auto; padding: 1.75rem 1.25rem 1.25rem; border: 0;
    border-radius: var(--radius-xl); box-shadow: var(--shadow-md); background: var(--color-white);
    color: var(--color-grey-900); font-family: var(--app-font-secondary); text-align: center; text-wrap: balance;
  }
  .phone-question::backdrop { background: rgb(37 13 31 / 0.5); }
  .phone-question h2 { margin: 0; }
  .phone-question p { margin: 0.5rem 0 0; }
  .phone-question form { display: grid; gap: 0.625rem; margin-top: 1.5rem; }
`;

/** A system-style prompt above the whole app. Resolves with nothing when dismissed. */
export const ask = <A>({ title, text, answers }: Question<A>): Promise<A | undefined> => {
  const style = document.createElement('style');
  style.textContent = STYLE;
  const heading = document.createElement('h2');
  heading.className = 'tq5-component-heading';
  heading.textContent = title;
  const explanation = document.createElement('p');
  explanation.textContent = text ?? '';
  const form = document.createElement('form');
  // Submitting such a form sends nothing: it closes the dialog and sets `returnValue` to the value
  // of the pressed button.
  form.method = 'dialog';
  form.append(
    ...answers.map(({ label }, index) => {
      const button = document.createElement('button');
      button.className = `button wide ${index === 0 ? 'solid' : 'outline'}`;
      // Button values are strings, so the index stands in for an answer of any type.
      button.value = String(index);
      button.textContent = label;
      return button;
    }),
  );

  const dialog = document.createElement('dialog');
  dialog.className = 'phone-question';
  dialog.ariaLabel = title;
  dialog.append(style, heading, ...(text ? [explanation] : []), form);
  document.body.append(dialog);
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      // Escape leaves `returnValue` empty, whereas the first button gives "0". The second gives
      // "1" and so `answers[1].value`.
      resolve(dialog.returnValue === '' ? undefined : answers[Number(dialog.returnValue)]?.value);
    });
  });
};
