/*
 * Boots the application with its real configuration, then restarts it in the same document.
 */
import { restartApp, startApp } from './boot';

describe('starting the app', () => {
  beforeEach(() => {
    document.body.innerHTML = '<ion-app></ion-app>';
  });

  it('starts again in the same page, at its beginning, with one fresh root', async () => {
    await startApp();
    const first = document.querySelector('app-root');
    // Moves the address away from '/', so that the last expectation depends on the restart
    // resetting it.
    history.replaceState(null, '', '/somewhere/private');

    await restartApp();

    expect(document.querySelectorAll('app-root')).toHaveLength(1);
    expect(document.querySelector('app-root')).not.toBe(first);
    expect(location.pathname).toBe('/');
  });
});
