import { formatGivenName } from './given-name';

it.each([
  ['Lebœuf', 'Leboeuf'],
  ['Œuvrard', 'Oeuvrard'],
  ['Šimek-Erdős', 'Simek-Erdos'],
  ['Wałęsa', 'Walesa'],
  ['N’Guyễn', "N'Guyen"],
  ['Müller Noe\u0308l', 'Müller Noël'],
  [' Martin_2 × ', 'Martin'],
])('writes "%s" as "%s"', (name, expected) => {
  expect(formatGivenName(name)).toBe(expected);
});
