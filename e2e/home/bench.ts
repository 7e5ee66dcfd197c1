/*
 * Times how long home takes to show its total, counted from the message whose address carries the
 * sign-in code.
 */
import { CAMILLE } from '../support';
import { benchTime, timeFrom } from '../support/measures';

benchTime('from the identity answer to the total on home', { goal: 300, slowGoal: 900 }, async (app) => {
  // An init script runs before the page's own scripts, so the listener is already there when the
  // answer comes.
  await app.page.addInitScript(() => {
    window.addEventListener('message', ({ data }: MessageEvent<{ url?: string }>) => {
      if (data.url?.includes('code=')) performance.mark('answer');
    });
  });
  await app.isKnownTo(CAMILLE.id);
  await app.open('sensor=none');
  await app.identity.getByLabel('Identifiant').waitFor();
  // The time that typing a password takes, in which the app prefetches.
  await app.page.waitForTimeout(3000);
  // Both start together, because awaiting the sign-in first would begin the timing only after it
  // had ended.
  const [time] = await Promise.all([
    timeFrom(app.page, 'answer', 'app-saving-dashboard-page .total'),
    app.signIn(CAMILLE.name),
  ]);
  return time;
});
