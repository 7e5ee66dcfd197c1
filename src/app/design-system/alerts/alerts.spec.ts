/*
 * Tests the alert components together with the view model that builds their data. The view model
 * is checked on plain objects, the components through rendered fixtures. The test module is
 * configured anew before each test, so an overridden provider or a translation set in one test
 * does not reach the next.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { TranslateService } from '@ngx-translate/core';
import type { CmsMessage } from '@core/models/cms';
import type { CmsContentType } from '@core/models/cms-values';
import { EventBus } from '@core/events/event-bus';
import { of } from 'rxjs';
import { AlertComponent } from './alert-component';
import { AlertFactory, Alert } from './alert';
import { AlertType } from './alert-type';
import { Alerts } from './alerts';
import { CmsMessages } from './cms-messages';
import { CMS_MESSAGES } from './cms-messages-token';
import { ContributionAlerts, ContributionAlertsViewModel } from './contribution-alerts';

/**
 * The title defaults to the type and the content wraps the title in a paragraph, so one argument
 * is enough unless a test has to tell two messages of the same type apart.
 */
const message = (type: CmsContentType, title = type as string): CmsMessage => ({
  type,
  title,
  content: `<p>${title}</p>`,
  features: [],
});

/**
 * Line breaks and indentation of the templates would otherwise end up in the compared text, so
 * each run of whitespace becomes one space.
 */
const shown = (element: unknown): string => (element as HTMLElement).textContent.replace(/\s+/g, ' ').trim();

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideTestApp()] });
});

describe('the keeper’s messages about a feature', () => {
  const build = (...messages: CmsMessage[]): ContributionAlerts | null =>
    TestBed.inject(ContributionAlertsViewModel).buildContributionAlerts(messages);

  it('are the first blocking one alone', () => {
    const alerts = build(
      message('INFORMATIVE'),
      message('BLOCKING', 'first'),
      message('WARNING'),
      message('BLOCKING', 'second'),
    );
    // The message called first wins although an informative one stands before it. An informative
    // or warning group in the result would fail the comparison, so this also proves that the other
    // messages are dropped.
    expect(alerts).toEqual({
      isBlocking: true,
      blockingMessage: {
        title: 'first',
        icon: 'email',
        alertMessages: [{ text: '<p>first</p>' }],
      },
    });
  });

  it('come in two counted groups when nothing blocks', () => {
    // Has to come before `build`, which translates the group titles at once with `instant`.
    TestBed.inject(TranslateService).setTranslation('en', {
      component: { common: { informations: 'More' } },
    });
    // The TEXT message joins no group, which leaves two informative messages and one warning,
    // hence the length of 2 and the suffix (1).
    const alerts = build(message('INFORMATIVE'), message('TEXT'), message('WARNING'), message('INFORMATIVE'));
    expect(alerts?.informativeMessages?.alertMessages).toHaveLength(2);
    expect(alerts?.warningMessages?.title).toBe('More (1)');
    // A list with nothing to show still gives an object. Its groups are undefined, which `toEqual`
    // ignores; null is for an empty or absent list.
    expect(build(message('TEXT'))).toEqual({ isBlocking: false });
    expect(build()).toBeNull();
  });

  it('stand at the sign-in with the most urgent first', () => {
    const notices = TestBed.inject(ContributionAlertsViewModel).buildAuthenticationAlerts([
      message('INFORMATIVE', 'a'),
      message('BLOCKING', 'b'),
      message('WARNING', 'c'),
      message('INFORMATIVE', 'd'),
    ]);
    // The notices a and d have the same urgency and keep the order of the input, which relies on a
    // stable sort.
    expect(notices.map(({ title, alertType }) => [title, alertType])).toEqual([
      ['b', 'ERROR'],
      ['c', 'WARNING'],
      ['a', 'INFO'],
      ['d', 'INFO'],
    ]);
  });
});

describe('app-cms-messages', () => {
  const blocking: ContributionAlerts = {
    isBlocking: true,
    blockingMessage: { title: 'Closed', alertMessages: [{ text: '<b>Until Monday</b>' }] },
  };
  const warning: ContributionAlerts = {
    isBlocking: false,
    warningMessages: { title: 'Warnings (1)', alertMessages: [{ text: 'Soon closed' }] },
  };

  @Component({
    imports: [CmsMessages],
    template: `<app-cms-messages
      [featureCode]="code() ? 'EP_OP_BO' : undefined"
      [contributionAlerts]="alerts()"
      [showBlocking]="showBlocking()"
      >Page</app-cms-messages
    >`,
  })
  class Page {
    readonly code = signal(false);
    readonly alerts = signal<ContributionAlerts | null>(null);
    readonly showBlocking = signal(true);
  }

  it('shows what blocks in place of the page, all else above it', () => {
    // TestBed takes overrides only until its injector is first used, so this precedes
    // `createComponent`.
    TestBed.overrideProvider(CMS_MESSAGES, { useValue: () => of(warning) });
    const fixture = TestBed.createComponent(Page);
    const page = fixture.componentInstance;
    const text = (): string => {
      fixture.detectChanges();
      return shown(fixture.nativeElement);
    };
    expect(text()).toBe('Page');
    page.alerts.set(blocking);
    // The end anchor proves that the wrapped word Page is gone, not merely pushed below the
    // message.
    expect(text()).toMatch(/Closed.*Until Monday$/);
    // The blocking message is now ignored, and as this value holds no other groups, the page
    // stands alone.
    page.showBlocking.set(false);
    expect(text()).toBe('Page');
    // A feature code switches the source from the input to the overridden token, so the blocking
    // value still held in `alerts` no longer counts.
    page.code.set(true);
    expect(text()).toMatch(/^Warnings \(1\).*Page$/);
  });
});

describe('app-alerts behind a row', () => {
  // An empty trace object is truthy and therefore published. The second case has a title and a
  // trace but no messages, so neither a sheet nor a report may follow.
  it.each<[Alert, sheets: number]>([
    [{ ...AlertFactory.warning(['a']), title: 'One', bottomSheetTrace: {} }, 1],
    [{ ...AlertFactory.warning([]), title: 'None', bottomSheetTrace: {} }, 0],
  ])('%j opens and reports %i sheets, and always says that it was pressed', (alerts, sheets) => {
    const traces: unknown[] = [];
    TestBed.inject(EventBus)
      .of('ACTION')
      .subscribe((trace) => traces.push(trace));
    const fixture = TestBed.createComponent(Alerts);
    fixture.componentRef.setInput('alerts', alerts);
    fixture.componentRef.setInput('isAccordion', true);
    const pressed = vi.fn();
    fixture.componentInstance.bottomSheetClick.subscribe(pressed);
    fixture.detectChanges();

    (fixture.nativeElement as HTMLElement).querySelector('button')?.click();

    expect(pressed).toHaveBeenCalledOnce();
    expect(traces).toHaveLength(sheets);
    expect(document.querySelectorAll('app-alerts-bottom-sheet')).toHaveLength(sheets);
  });
});

describe('app-alert', () => {
  it('changes its colours and icon with its kind', () => {
    const fixture = TestBed.createComponent(AlertComponent);
    // Both calls share one fixture, so the second also proves that the earlier look gives way. The
    // pattern stops at the second hyphen, which turns bg-success-200 into bg-success.
    const look = (alertType: AlertType): string => {
      fixture.componentRef.setInput('alertType', alertType);
      fixture.detectChanges();
      const box = (fixture.nativeElement as HTMLElement).querySelector('[role=alert]');
      return `${shown(box)} ${/bg-\w+/.exec(box?.className ?? '')?.[0] ?? ''}`;
    };
    expect(look('VALID')).toBe('check_circle bg-success');
    expect(look('ERROR')).toBe('report_problem bg-error');
  });
});
