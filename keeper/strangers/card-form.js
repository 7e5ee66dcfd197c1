/* global document, window, URLSearchParams */
/*
 * The card vendor's form. It draws its fields into the page's placeholders, so that the page never sees a card.
 * Cards that end in 0002 are refused, those that end in 0003 stay unanswered; any other number of 16 digits pays.
 */
(() => {
  const root = new URL('.', document.currentScript.src).href;
  const PLACES = [
    ['.paynexa-card-number', 'cc-number', '1234 5678 9012 3456'],
    ['.paynexa-expiry', 'cc-exp', 'MM/AA'],
    ['.paynexa-security-code', 'cc-csc', '123'],
  ];
  const listeners = { ready: () => {}, submit: () => true, error: () => {} };
  let settings = {};
  let form = null;

  /** What is wrong with the fields, by the vendor's own codes. */
  const complaintsOf = (number, [month, year], code) => [
    ...(/^\d{16}$/.test(number) ? [] : ['CLIENT_301']),
    ...(month >= 1 && month <= 12 && year >= 0 ? [] : ['CLIENT_302']),
    ...(/^\d{3}$/.test(code) ? [] : ['CLIENT_303']),
  ];

  const pay = async () => {
    const [number, expiry, code] = PLACES.map(([place]) => form.querySelector(`${place} input`).value);
    const digits = number.replaceAll(' ', '');
    const [expiryMonth, year] = expiry.split('/').map(Number);
    const complaints = complaintsOf(digits, [expiryMonth, year], code);
    if (complaints.length) {
      listeners.error({
        errorCode: 'CLIENT_300',
        detailedErrorCode: null,
        detailedErrorMessage: 'Invalid form data',
        children: complaints.map((errorCode) => ({ errorCode })),
      });
      return;
    }
    const orderStatus = digits.endsWith('0002') ? 'UNPAID' : digits.endsWith('0003') ? 'RUNNING' : 'PAID';
    const cardDetails = { expiryMonth, expiryYear: 2000 + year };
    const transaction = {
      detailedStatus: orderStatus === 'UNPAID' ? 'REFUSED' : 'AUTHORISED',
      transactionDetails: { cardDetails },
    };
    const accepted = listeners.submit({ clientAnswer: { orderStatus, transactions: [transaction] } });
    if (accepted === false || orderStatus !== 'PAID') return;
    await fetch(`${root}payments`, {
      method: 'POST',
      body: new URLSearchParams({ token: settings.formToken }),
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
