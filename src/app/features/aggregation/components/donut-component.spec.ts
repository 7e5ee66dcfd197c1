/*
 * Checks how the donut's captions and slices correspond, using the colours and classes of the
 * rendered elements. A helper renders given entries and returns caption rows, caption colours and
 * slice paths in document order, which the tests compare by position.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import type { DonutEntry } from '../models/donut-entry';
import { DonutComponent } from './donut-component';

/**
 * The const assertion keeps the type as the literal 'simple', which the entry union needs to tell
 * its variants apart.
 */
const part = (label: string, value: number) => ({ type: 'simple', label, value }) as const;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
});

async function draw(data: readonly DonutEntry[]) {
  const { element, fixture } = await render(DonutComponent, { data });
  // Nested rows match too, so a parent is directly followed by its parts in this list.
  const rows = [...element.querySelectorAll('li > div')];
  return {
    fixture,
    rows,
    /** Of the captions; one without a slice has none. */
    colors: rows.map((row) => row.querySelector<HTMLElement>('span[style]')?.style.getPropertyValue('--c')),
    slices: [...element.querySelectorAll('path[data-index]')],
  };
}

it('has a slice for each part and each member of a group, but none for details', async () => {
  const { colors, slices } = await draw([
    part('a', 1),
    { type: 'detailed', label: 'b', value: 5, details: [part('c', 2), part('d', 3)] },
    { type: 'grouped', label: 'e', value: 5, children: [part('f', 4), part('g', 1)] },
  ]);
  const [a, b, f, g] = slices.map((slice) => slice.getAttribute('fill'));
  // Rows run a, b, c, d, e, f, g. Details c and d and the group heading e have no colour, leaving
  // four slices for seven rows.
  expect(colors).toEqual([a, b, undefined, undefined, undefined, f, g]);
});

it('shares a slice between equal entries, which pointing at either caption explains', async () => {
  const { colors, fixture, rows, slices } = await draw([part('a', 1), part('b', 2), part('a', 1)]);
  expect(colors[2]).toBe(colors[0]);
  // The third caption points at the first slice, so that one stays prominent while the other two
  // recede, including the third entry's own slice.
  rows[2]?.dispatchEvent(new Event('pointerenter'));
  await fixture.whenStable();
  expect(slices.map(({ classList }) => classList.contains('receding'))).toEqual([false, true, true]);
});

it('starts its colours again after the twelfth slice', async () => {
  // Labels and values all differ, so no caption borrows another's slice. Index 12 modulo 12 is 0,
  // which gives the thirteenth the first colour.
  const { colors } = await draw(Array.from({ length: 13 }, (_, index) => part(`${index}`, index + 1)));
  expect(new Set(colors).size).toBe(12);
  expect(colors[12]).toBe(colors[0]);
});
