/*
 * Renders the ending page on a desktop, as the phone app and as the web, and compares its title,
 * images and button count. The media stub must be provided before rendering, because the page
 * reads it while it is constructed.
 */
import { TestBed } from '@angular/core/testing';
import { MediaProvider } from '@core/context/media-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { PageEnding } from './page-ending';

// The app row has no plan.jpg, since the illustration needs a desktop outside the app. Its one
// button is the cross: no exitLabel is passed.
it.each([
  { isApp: true, title: 'page.ending.success', images: ['App_Succes_Check.svg'], buttons: 1 },
  { isApp: false, title: 'page.ending.greetings', images: ['Web_Succes_Check.svg', 'plan.jpg'], buttons: 0 },
])('the ending page on a desktop, in the app: $isApp', async ({ isApp, ...expected }) => {
  const media = { isAppMobile: () => isApp, isDesktop: () => true };
  TestBed.configureTestingModule({
    providers: [provideTestApp(), { provide: MediaProvider, useValue: media }],
  });
  const { element } = await render(PageEnding, { imgName: 'plan.jpg' });
  expect({
    title: element.querySelector('h1')?.textContent,
    images: [...element.querySelectorAll('img')].map(({ src }) => src.split('/').at(-1)),
    buttons: element.querySelectorAll('button').length,
  }).toEqual(expected);
});
