/* global document, navigator, window, URLSearchParams */
/*
 * The card vendor's form. It draws its fields into the page's placeholders, so that the page never sees a card.
 * By their last digits, cards are refused (0002), stay unanswered (0003), leave the order unpaid for good (0004) or
 * fail with a code that the app does not know (0005); any other number of 16 digits pays.
 */
(() => {
  const root = new URL('.', document.currentScript.src).href;
  const PLACES = [
    ['.paynexa-card-number', 'cc-number', '1234 5678 9012 3456'],
    ['.paynexa-expiry', 'cc-exp', navigator.language.startsWith('fr') ? 'MM/AA' : 'MM/YY'],
    ['.paynexa-security-code', 'cc-csc', '123'],
  ];
  const listeners = { ready: () => {}, submit: () => true, error: () => {} };
  const OUTCOMES = {
    '0002': ['UNPAID', 'REFUSED'],
    '0003': ['RUNNING', 'WAITING_AUTHORISATION'],
    '0004': ['UNPAID', 'ABANDONED'],
  };
  let settings = {};
  let form = null;

  /** What is wrong with the fields, by the vendor's own codes. */
  const complaintsOf = (number, [month, year], code) => [
    ...(/^\d{16}$/.test(number) ? [] : ['CLIENT_301']),
    ...(month >= 1 && month <= 12 && year >= 0 ? [] : ['CLIENT_302']),
    ...(/^\d{3}$/.test(code) ? [] : ['CLIENT_303']),
  ];

  const fail = (errorCode, detailedErrorMessage, children = []) =>
    listeners.error({ errorCode, detailedErrorCode: null, detailedErrorMessage, children });

  /** False when the keeper does not know the token, it has paid already, or the answer got lost. */
  const tellKeeper = () =>
    fetch(`${root}payments`, {
      method: 'POST',
      body: new URLSearchParams({ token: settings.formToken }),
    }).then(
      ({ ok }) => ok,
      () => false,
    );

  const pay = async () => {
    const [number, expiry, code] = PLACES.map(([place]) => form.querySelector(`${place} input`).value);
    const digits = number.replaceAll(' ', '');
    const [expiryMonth, year] = expiry.split('/').map(Number);
    const complaints = complaintsOf(digits, [expiryMonth, year], code);
    if (complaints.length) {
      const children = complaints.map((errorCode) => ({ errorCode }));
      return fail('CLIENT_300', 'Invalid form data', children);
    }
    const [orderStatus, detailedStatus] = OUTCOMES[digits.slice(-4)] ?? ['PAID', 'AUTHORISED'];
    if (digits.endsWith('0005') || (orderStatus === 'PAID' && !(await tellKeeper())))
      return fail('PSP_999', 'Technical error');
    const cardDetails = { expiryMonth, expiryYear: 2000 + year };
    listeners.submit({
      clientAnswer: { orderStatus, transactions: [{ detailedStatus, transactionDetails: { cardDetails } }] },
    });
  };

  const library = {
    setFormConfig: async (changes) => {
      settings = { ...settings, ...changes };
      return { library };
    },
    attachForm: async (container) => {
      form = document.querySelector(container);
      if (!form) throw new Error(`There is no ${container}`);
      return { library, result: { formId: container } };
    },
    showForm: async () => {
      for (const [place, autocomplete, placeholder] of PLACES) {
        const input = Object.assign(document.createElement('input'), { autocomplete, placeholder });
        input.inputMode = 'numeric';
        input.setAttribute('aria-label', form.querySelector(place).getAttribute('aria-label') ?? placeholder);
        form.querySelector(place).replaceChildren(input);
      }
      form.querySelector('.paynexa-pay').onclick = pay;
      setTimeout(() => listeners.ready());
      return { library };
    },
    onFormReady: (listener) => void (listeners.ready = listener),
    onSubmit: (listener) => void (listeners.submit = listener),
    onError: (listener) => void (listeners.error = listener),
    removeForms: async () => {
      for (const [place] of PLACES) form?.querySelector(place)?.replaceChildren();
      form = null;
    },
  };
  window.Paynexa = library;
})();
