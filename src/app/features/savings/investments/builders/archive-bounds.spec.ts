import dayjs from 'dayjs';
import { archiveBounds } from './archive-bounds';

it.each([
  ['2026-03-10', '2021-03-10'],
  ['2022-06-01', '2018-11-01'],
])('on %s, offers archives from %s', (today, first) => {
  const { minDate, maxDate } = archiveBounds(dayjs(today));
  expect([minDate, maxDate].map((day) => day.format('YYYY-MM-DD'))).toEqual([first, today]);
});
