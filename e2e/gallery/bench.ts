import { benchTime } from '../support/measures';
import { openFamily } from '../support/gallery';

/** With their captions, up to the moment at which all of them have their places. */
['draw a donut of 50 slices', 'redraw it'].forEach((what, turn) =>
  benchTime(what, {}, async (app) => {
    await openFamily(app.page, 'charts');
    await app.press('Draw');
    const times = await app.page.getByTestId('drawing-times').innerText();
    return Number(times.match(/[\d.]+/g)?.[turn]);
  }),
);
