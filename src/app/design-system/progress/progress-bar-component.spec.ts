/*
 * Checks the width of the fill: 30 between 20 and 60 is 10 of 40, so 25%. Values beyond the ends
 * stop at 0% or 100%, and a range of zero is either empty or full.
 */
import { render } from '@core/testing/test-app';
import { ProgressBarComponent } from './progress-bar-component';

it.each([
  [{ value: 30, minValue: 20, maxValue: 60 }, '25%'],
  [{ value: 130 }, '100%'],
  [{ value: -5 }, '0%'],
  [{ value: 5, maxValue: 0 }, '100%'],
  [{ value: 0, maxValue: 0 }, '0%'],
])('%j fills %s', async (inputs, width) => {
  const { element } = await render(ProgressBarComponent, inputs);
  expect(element.querySelector<HTMLElement>('.fill')?.style.width).toBe(width);
});
