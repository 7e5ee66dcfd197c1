/*
 * Pins down what counts as empty, and how the helpers for arrays and objects treat order,
 * duplicates and nesting.
 */
import { ObjectUtils } from './object-utils';

/**
 * An instance has no own keys, but its prototype is not Object.prototype, so isRecord refuses it.
 */
class Fieldless {}

describe('ObjectUtils', () => {
  it.each([undefined, null, 0, NaN, false, '', [], {}])('calls %j empty', (value) => {
    expect(ObjectUtils.isEmpty(value)).toBe(true);
  });

  it.each([1, ' ', [0], { a: undefined }, new Map(), new Date(), new Fieldless()])(
    'calls %j full',
    (value) => {
      expect(ObjectUtils.isEmpty(value)).toBe(false);
    },
  );

  it('groups, compares and flattens in the order of the items', () => {
    expect([...ObjectUtils.groupBy(['pei', 'bca', 'pee'], (code) => code[0])]).toEqual([
      ['p', ['pei', 'pee']],
      ['b', ['bca']],
    ]);
    // Only the items listed in the second array go: the repeated 1 stays twice.
    expect(ObjectUtils.difference([1, 2, 2, 3, 1], [2])).toEqual([1, 3, 1]);
    // A Set takes NaN as equal to itself.
    expect(ObjectUtils.uniq([3, 1, 3, NaN, NaN])).toEqual([3, 1, NaN]);
    expect(ObjectUtils.flatten([[1, [2]], 3])).toEqual([1, [2], 3]);
  });

  it('writes the path of every leaf', () => {
    expect(ObjectUtils.flattenKeys({ a: { b: 1, c: [5, { e: 'x' }] }, d: null })).toEqual({
      'a.b': 1,
      'a.c.0': 5,
      'a.c.1.e': 'x',
      d: null,
    });
  });
});
