/* global document, DOMParser, FormData */
const outcome = document.getElementById('outcome');

/** The server draws the controls: after each command they show what it holds. */
async function redraw() {
  const page = new DOMParser().parseFromString(await (await fetch('/__keeper')).text(), 'text/html');
  // Read after the page has arrived, just before the swap, which would lose the focus. The element
  // is found again by its id, and may be gone, like the button of a mended fault.
  const focused = document.activeElement.id;
  document.getElementById('controls').replaceWith(page.getElementById('controls'));
  document.getElementById(focused)?.focus({ preventScroll: true });
}

async function send({ method, path, body, done }) {
  const tell = (kind, text) => Object.assign(outcome, { className: `alert ${kind}`, textContent: text });
  try {
    const headers = { 'Content-Type': 'application/json' };
    const answer = await fetch(`/__keeper/${path}`, { method, headers, body: JSON.stringify(body) });
    if (!answer.ok) return tell('error', `Refused: ${await answer.text()}.`);
    // Comes before the success message, so a failed redraw is reported by the `catch` too.
    await redraw();
    tell('success', done);
  } catch {
    tell('error', 'The local keeper does not answer. Is it still running?');
  }
}

// Listens on the document, because the buttons are replaced at each redraw.
document.addEventListener('click', ({ target }) => {
  if (target.dataset.command) void send(JSON.parse(target.dataset.command));
});

document.addEventListener('submit', (event) => {
  event.preventDefault();
  const { route, how } = Object.fromEntries(new FormData(event.target));
  // `how` holds JSON: with "{"status":500}" the body becomes the route and status 500.
  const body = { route, ...JSON.parse(how) };
  void send({ method: 'POST', path: 'faults', body, done: `${route} misbehaves until it is mended.` });
});
