/**
 * Finds addresses or towns in a fixed list of streets, by the words typed so far. The query loses
 * its accents and capitals and is split into a house number and words; the streets that match
 * become map features. With the type `municipality`, city and postcode are searched instead of the
 * street, and the results are towns.
 */
interface Street {
  name: string;
  postcode: string;
  city: string;
}

/** A few streets of the national register, enough to type an address. */
const STREETS: readonly Street[] = [
  ['Rue des Tilleuls', '69003', 'Lyon'],
  ['Quai des Tanneurs', '69002', 'Lyon'],
  ['Rue de la République', '69001', 'Lyon'],
  ['Rue Neuve', '35000', 'Rennes'],
  ['Impasse du Puits', '44000', 'Nantes'],
  ['Rue de la Paix', '44000', 'Nantes'],
  ['Cours Voltaire', '33000', 'Bordeaux'],
  ['Avenue des Lilas', '59000', 'Lille'],
  ['Rue de la Gare', '67000', 'Strasbourg'],
  ['Boulevard Voltaire', '75011', 'Paris'],
  ['Rue Oberkampf', '75011', 'Paris'],
  ['Avenue du Maréchal de Lattre de Tassigny', '44000', 'Nantes'],
  ['Rue du Port', '13002', 'Marseille'],
].map(([name = '', postcode = '', city = '']) => ({ name, postcode, city }));

/**
 * NFD splits "é" into "e" and a combining accent, which the replacement drops: "République"
 * becomes "republique".
 */
const plain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** The public search: every word has to begin a word of the address. */
export const findAddresses = ({ q = '', postcode, type }: Record<string, string>) => {
  // "12 rue neuve" gives `number` "12" and `typed` "rue neuve". For a street, the number is not
  // searched, only repeated in the result.
  const [, number = '', typed = ''] = /^(\d*)\s*(.*)$/.exec(plain(q)) ?? [];
  const isTown = type === 'municipality';
  const words = (isTown ? `${number}${typed}` : typed).split(/\s+/).filter(Boolean);
  const found = STREETS.filter((street) => {
    const known = plain(isTown ? `${street.city} ${street.postcode}` : `${street.name} ${street.city}`).split(
      /\W+/,
    );
    // `every` is true for no words, so an empty query finds all streets that the postcode allows.
    return (
      (!postcode || street.postcode === postcode) &&
      words.every((word) => known.some((one) => one.startsWith(word)))
    );
  });
  const seen = new Set<string>();
  // `add` returns the set, which is truthy, so the first street of a postcode passes and later
  // ones drop: 44000 is listed three times but gives Nantes once.
  return found
    .filter((street) => !isTown || (!seen.has(street.postcode) && seen.add(street.postcode)))
    .map((street) => {
      const name = isTown ? street.city : `${number} ${street.name}`.trim();
      return {
        type: 'Feature',
        properties: {
          label: `${name} ${street.postcode}${isTown ? '' : ` ${street.city}`}`,
          name,
          postcode: street.postcode,
          city: street.city,
          context: street.postcode.slice(0, 2),
          ...(!isTown && { street: street.name, ...(number && { housenumber: number }) }),
        },
      };
    });
};
