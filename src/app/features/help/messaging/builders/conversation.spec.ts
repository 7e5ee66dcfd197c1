/*
 * Checks the helpers behind a conversation: the sender and date marks of its lines, the label of a
 * request's theme, and the fault found in a picked file.
 */
import { buildContextLabel, buildLines, findFileFault, textMessage } from './conversation';

// Three KVO messages and then two from the employee: the name shows at index 0 only, and the dates
// at 2 and 4, where each run ends.
it('names the keeper above its run of messages, and dates the last of each run', () => {
  const senders = ['KVO', 'KVO', 'KVO', 'EMPLOYEE', 'EMPLOYEE'] as const;
  const lines = buildLines(senders.map((sender) => ({ ...textMessage('Hello'), sender })));
  expect(lines.map(({ showSender }) => showSender)).toEqual([true, false, false, false, false]);
  expect(lines.map(({ showDate }) => showDate)).toEqual([false, false, true, false, true]);
});

// Equal labels are merged into one, and an empty sub-theme label gives no context at all. Both
// themes are inactive, so the label does not depend on that flag.
it.each([
  ['Payment', false, 'Savings > Payment'],
  ['Payment', true, '<br />Savings<br />Payment'],
  ['Savings', false, 'Savings'],
  ['<img>', false, 'Savings > &lt;img&gt;'],
  ['', false, undefined],
])('names the inactive sub-theme "%s" (phone: %s) as %j', (label, isMobile, expected) => {
  const themes = [
    { id: '1', label: 'Savings', active: false, subThemes: [{ id: '11', label, active: false }] },
  ];
  expect(buildContextLabel({ subThemeId: '11' }, themes, isMobile)).toBe(expected);
});

// 5,000,000 bytes is still accepted and one more is not. An empty scan.exe breaks both rules and
// is reported for its extension.
it.each([
  ['scan.PDF', 5_000_000, undefined],
  ['scan.pdf', 5_000_001, 'size'],
  ['scan.pdf', 0, 'size'],
  ['scan', 1, 'extension'],
  ['scan.exe', 0, 'extension'],
])('judges %s of %i bytes: %s', (name, size, fault) => {
  expect(findFileFault({ name, size } as File, ['.pdf'])).toBe(fault);
});
