/*
 * Renders whole timelines and compares the texts they show, in document order, with the expected
 * ones. One table of cases covers which parts of a step appear, and a last test follows a press on
 * the link up to the timeline's own output.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { Timeline } from './timeline';
import type { TimelineRafter } from './timeline-rafter';

const EXPLAIN = 'component.timeline.no-response-mobile-wording';

function open(...timeline: (TimelineRafter | undefined)[]) {
  TestBed.configureTestingModule({
    providers: [provideTestApp()],
  });
  const fixture = TestBed.createComponent(Timeline);
  fixture.componentRef.setInput('timeline', timeline);
  fixture.detectChanges();
  const element = fixture.nativeElement as HTMLElement;
  // Icons go before the texts are read, or text inside them would mix with the wording around it.
  element.querySelectorAll('mat-icon').forEach((icon) => icon.remove());
  const texts = Array.from(element.querySelectorAll('p, summary span, li'), (part) =>
    part.textContent.trim(),
  );
  return { timeline: fixture.componentInstance, element, texts };
}

describe('a step of the timeline', () => {
  const step: TimelineRafter = {
    rafterDate: '27/03',
    label: 'Reply',
    hasActionButton: true,
    actionButtonLabel: 'Change',
  };
  const noResponseData = {
    noResponseHeaderLabel: 'It is invested',
    noResponseDetails: [],
    isMonoDetail: true,
  };
  // Meets all three conditions for the explanation; the cases below take one away at a time.
  const today: TimelineRafter = { ...step, isTodayRafter: true, hasToolTip: true, noResponseData };
  // The markup shows that fees are rendered as HTML: the expected text is "No fees", without the
  // tags.
  const itemList = { header: 'Funds', itemList: ['Equity'], feesLabel: '<b>No</b> fees' };

  it.each<[what: string, step: TimelineRafter, texts: string[]]>([
    ['with an action', step, ['27/03', 'Reply', 'Change']],
    [
      'with a second line',
      { ...step, subLabel: 'Soon', hasSubLabel: true },
      ['27/03', 'Reply', 'Soon', 'Change'],
    ],
    ['on the day of the one before', { ...step, isSameDateAsPrevious: true }, ['Reply', 'Change']],
    ['that stands for today', today, ['27/03', 'Reply', EXPLAIN, 'Change']],
    [
      'of today, with nothing to explain',
      { ...today, noResponseData: undefined },
      ['27/03', 'Reply', 'Change'],
    ],
    ['of today, after another one', { ...today, isSameDateAsPrevious: true }, ['Reply', EXPLAIN, 'Change']],
    [
      'of today, with funds',
      { ...today, hasToolTip: false, hasActionButton: false, itemList },
      ['27/03', 'Reply', 'No fees', 'Funds', 'Equity'],
    ],
    ['without funds', { label: 'Paid', itemList: { ...itemList, itemList: [] } }, ['', 'Paid', 'No fees']],
  ])('%s', (_, rafter, texts) => {
    // The case "without funds" begins with an empty text because its step has no date, yet the
    // date paragraph is still drawn: only `isSameDateAsPrevious` removes it.
    expect(open(rafter).texts).toEqual(texts);
  });

  it('reports the press on its link, past steps that are missing', () => {
    // The undefined entry draws no card, so the only link on the page belongs to the second step.
    const { element, timeline } = open(undefined, { ...step, actionButtonType: 'MODIFY' });
    const heard: unknown[] = [];
    timeline.buttonClick.subscribe((type) => heard.push(type));
    // Without a link nothing is clicked, `heard` stays empty and the expectation below fails.
    element.querySelector('a')?.click();
    expect(heard).toEqual(['MODIFY']);
  });
});
