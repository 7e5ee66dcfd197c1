/*
 * Checks the tour with two steps: how it moves and ends, what it does to the header, and that a
 * route starts it only once.
 */
import { TestBed } from '@angular/core/testing';
import { UiTour } from './ui-tour';

let tour: UiTour;
const state = () => [tour.active(), tour.current()];
beforeEach(() => {
  tour = TestBed.inject(UiTour);
  tour.configure(['first', 'second']);
});
// Visited routes are kept in local storage, which outlives the injected service and would leak
// into the next test.
afterEach(() => localStorage.clear());

it('walks its steps with the header pushed back, and ends past either end', () => {
  const header = document.body.appendChild(document.createElement('div'));
  header.className = 'header-kvo-top';
  tour.start();
  expect([...state(), header.style.zIndex]).toEqual([true, 0, '0']);
  tour.next();
  expect(state()).toEqual([true, 1]);
  tour.next();
  expect([...state(), header.hasAttribute('style')]).toEqual([false, 0, false]);
  tour.start();
  tour.prev();
  expect(state()).toEqual([false, 0]);
  header.remove();
});

it('starts once for each route', () => {
  // Ends the tour first, so that `active` tells whether this very call started it.
  const starts = (route: string) => {
    tour.end();
    tour.startOnFirstVisit(route);
    return tour.active();
  };
  expect(['help', 'funds', 'help'].map(starts)).toEqual([true, true, false]);
});
