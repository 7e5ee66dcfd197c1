/*
 * Feeds the same calendar view from two different sources, one page for each place the employee
 * comes from. Both pages only turn facade streams into signals and pass them on; what is shown is
 * decided in the calendar component.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageLayout } from '@design-system/page/page-layout';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import { ForcastCalendar } from './forcast-calendar';

/**
 * Shared by both pages, so each class has to offer members named calendar and featureCode.
 */
const TEMPLATE = `
  <app-page-layout><app-forcast-calendar [forcastCalendar]="calendar()" [featureCode]="featureCode()" /></app-page-layout>
`;

/** Before a way of paying is chosen: the days of each. */
@Component({
  selector: 'app-voluntary-payment-forcast-calendar-page',
  imports: [ForcastCalendar, PageLayout],
  template: TEMPLATE,
})
export class ForcastCalendarPage {
  /**
   * Undefined until the stream first emits, which the calendar's optional input accepts.
   */
  protected readonly calendar = toSignal(inject(InvestmentFacade).forcastCalendar$);
  protected readonly featureCode = toSignal(inject(InvestmentMessageFacade).paymentFeatureCode$);
}

/** From the recap: the days of the chosen way of paying. */
@Component({
  selector: 'app-voluntary-payment-forcast-calendar-recap-page',
  imports: [ForcastCalendar, PageLayout],
  template: TEMPLATE,
})
export class ForcastCalendarRecapPage {
  /**
   * Differs from the other page in its streams alone: the recap has its own calendar and its own
   * feature code for the messages.
   */
  protected readonly calendar = toSignal(inject(InvestmentFacade).forcastCalendarRecap$);
  protected readonly featureCode = toSignal(inject(InvestmentMessageFacade).recapFeatureCode$);
}
