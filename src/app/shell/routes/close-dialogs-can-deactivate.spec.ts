/*
 * Checks the leave guard together with PageStack and the router: an open dialog uses up the first
 * forward move, while a dialog already closing, or a move to a new root, lets the navigation
 * through. Each test starts on /first with one dialog open, set up in beforeEach.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MatDialog } from '@angular/material/dialog';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { PageStack } from '@core/navigation/page-stack';
import { CloseDialogsCanDeactivate } from './close-dialogs-can-deactivate';
import { GlobalRouteGuardService } from './global-route-guard-service';

@Component({ template: '' })
class Page {}

describe('leaving a page with a dialog open', () => {
  const url = (): string => TestBed.inject(Router).url;
  const countDialogs = (): number => TestBed.inject(MatDialog).openDialogs.length;

  beforeEach(async () => {
    const routes = ['first', 'second'].map((path) => ({ path, component: Page }));
    TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
    // This must come before the first navigation: the service adds guards to a route when the
    // router recognizes it, so /first, recognized earlier, would carry no guard when it is left.
    TestBed.inject(GlobalRouteGuardService).enableCanDeactivateGlobalGuards([CloseDialogsCanDeactivate]);
    await RouterTestingHarness.create('/first');
    TestBed.inject(MatDialog).open(Page);
  });

  it('closes the dialog first and leaves at the second attempt', async () => {
    const pages = TestBed.inject(PageStack);
    await pages.forward('/second');
    // The refused move still closes the dialog, but a closing dialog stays in openDialogs until
    // its exit has finished, so the count is polled.
    await vi.waitFor(() => expect(countDialogs()).toBe(0));
    expect(url()).toBe('/first');
    await pages.forward('/second');
    expect(url()).toBe('/second');
  });

  it('goes on when the dialog is closing by itself', async () => {
    // close() moves the dialog from OPEN to CLOSING at once. The guard looks for OPEN dialogs,
    // finds none and returns true, though the dialog may still be listed.
    TestBed.inject(MatDialog).openDialogs[0]?.close();
    await TestBed.inject(PageStack).forward('/second');
    expect(url()).toBe('/second');
  });

  it('does not block a navigation to a new root, such as a logout', async () => {
    await TestBed.inject(PageStack).root('/second');
    await vi.waitFor(() => expect(countDialogs()).toBe(0));
    expect(url()).toBe('/second');
  });
});
