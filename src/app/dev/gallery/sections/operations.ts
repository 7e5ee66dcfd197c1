/*
 * Shows the cards of the operations dashboard, built by the application's own builders from small
 * hand-written inputs. Each field injects or calls a builder once, at creation, and the template
 * hands the resulting view models to the carousel, card and donut components. Deadlines are
 * computed relative to the current date, so the states do not go stale as time passes.
 */
import { Component, inject } from '@angular/core';
import { DateHelper } from '@core/helpers/date-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { CardCetViewModel } from '@features/operations/builders/card-cet-view-model';
import { CardOperationHistoryViewmodel } from '@features/operations/builders/card-operation-history-viewmodel';
import { CardPaymentFactory } from '@features/operations/builders/card-payment-factory';
import { OperationsCarousel } from '@features/operations/components/operations-carousel';
import { AdditionalProductViewModel } from '@features/operations/dashboard/builders/additional-product-view-model';
import { CardBrViewModel } from '@features/operations/dashboard/builders/card-br-view-model';
import { DashboardDonutViewModel } from '@features/operations/dashboard/builders/dashboard-donut-view-model';
import { ElectionsCardViewmodel } from '@features/operations/dashboard/builders/elections-card-viewmodel';
import { PaymentInstanceCardViewModel } from '@features/operations/dashboard/builders/payment-instance-card-view-model';
import { ProfileWarningViewModel } from '@features/operations/dashboard/builders/profile-warning-view-model';
import { TeasingViewModel } from '@features/operations/dashboard/builders/teasing-view-model';
import { AdditionalProductCardComponent } from '@features/operations/dashboard/components/additional-product-card-component';
import { ProfileCardComponent } from '@features/operations/dashboard/components/profile-card-component';
import type { ProductsVm } from '@features/savings/public';
import { Donut } from '@widgets/charts/donut';
import { GalleryState } from '../state';

/**
 * Returns the end of a day counted from today, and a negative number goes back in time. The square
 * brackets make 23:59 literal text, not format tokens. On 10 March, inDays(12) ends in '03-22
 * 23:59' and inDays(-2) in '03-08 23:59'.
 */
const inDays = (days: number): string =>
  DateHelper.createDate().add(days, 'day').format('YYYY-MM-DD [23:59]');

/**
 * The total is derived from the three parts, so it cannot disagree with the items: 12400, 6150 and
 * 900 give 19450. Gains stay at 0. The cast is needed because only some of the fields are filled
 * in, and it also means the compiler will not report a field the builder starts to need.
 */
const savingsOf = (pee: number, per: number, blocked: number): ProductsVm =>
  ({
    amounts: { total: { value: pee + per + blocked }, gainsOrLosses: { value: 0 } },
    items: [
      { displayableCode: 'PEE', amounts: { total: { value: pee } } },
      { displayableCode: 'PER', amounts: { total: { value: per } } },
      { onlyBCA: true, amounts: { total: { value: blocked } } },
    ],
  }) as ProductsVm;

@Component({
  imports: [
    AdditionalProductCardComponent,
    Donut,
    ExternalLinks,
    GalleryState,
    OperationsCarousel,
    ProfileCardComponent,
  ],
  template: `
    <app-gallery-state name="app-operations-carousel: payment, time savings and history">
      <app-operations-carousel [cards]="waiting" />
    </app-gallery-state>
    <app-gallery-state name="a single card: time savings with a reply">
      <app-operations-carousel [cards]="replied" />
    </app-gallery-state>
    <app-gallery-state name="an election and an availability interrogation">
      <app-operations-carousel [cards]="events" />
    </app-gallery-state>
    <app-gallery-state name="app-profile-card: a pending payout, an invalid address, a posted code">
      @for (card of profileCards; track card.title) {
        <app-profile-card class="mb-3" [card]="card" />
      }
    </app-gallery-state>
    <app-gallery-state name="app-additional-product-card">
      @for (card of offers; track card.title) {
        <app-additional-product-card [card]="card" />
      }
    </app-gallery-state>
    <app-gallery-state name="a teaser" surface="white">
      @for (teaser of teasers; track $index) {
        <div [appExternalLinks]="teaser.content"></div>
      }
    </app-gallery-state>
    <app-gallery-state name="the dashboard's donut, with savings and without" surface="white">
      @for (overview of overviews; track $index) {
        <app-donut class="my-3" [donut]="overview.donut" />
      }
    </app-gallery-state>
  `,
})
export default class OperationsSection {
  /**
   * Kept as a field because two lists below use it; it must stay above both.
   */
  private readonly timeSavings = inject(CardCetViewModel);
  /**
   * The common part of both time savings examples. Status is left out so that each use adds its
   * own through the spread.
   */
  private readonly days = {
    id: 1,
    type: 'RESTING_DAYS_WITH_DAYS_NO_AMOUNT',
    investableDays: 8,
    deadline: inDays(12),
  } as const;

  /**
   * The order here is the order handed to the carousel. The payment and time savings builders
   * return lists and are spread, whereas buildCard returns a single card. The three empty objects
   * give the history card nothing but a number of operations.
   */
  protected readonly waiting = [
    ...inject(CardPaymentFactory).buildCardPayment([
      { origin: 'VOLUNTARY_INVESTMENT', remaining: { amount: { value: 300 } } },
      { origin: 'GLOBAL', withdrawalPaymentDeadline: inDays(10), creditCardPaymentDeadline: inDays(20) },
    ]),
    ...this.timeSavings.buildCardCet({ ...this.days, status: 'ABSENT' }, false),
    inject(CardOperationHistoryViewmodel).buildCard([{}, {}, {}]),
  ];
  /**
   * The same 8 days and deadline as above, now with a reply: 5 days invested for 912.5.
   */
  protected readonly replied = this.timeSavings.buildCardCet(
    { ...this.days, status: 'CREATED', daysToInvest: 5, amountToInvest: 912.5 },
    false,
  );
  /**
   * One election that ends tomorrow and one partly answered interrogation with 30 days left,
   * joined into a single list.
   */
  protected readonly events = [
    ...inject(ElectionsCardViewmodel).buildSupervisoryBoardElectionsCard([
      { endDate: inDays(1), supervisoryBoardElectionsURL: 'https://velmora.example' },
    ]),
    ...inject(CardBrViewModel).buildCardBr([
      { id: 1, replyDeadlineTime: inDays(30), lastReplyChoice: 'PARTIALLY_RESPONDED' },
    ]),
  ];
  /**
   * The first builder may return nothing, in which case an empty list takes its place. flat() then
   * removes one level, so [[a], [b, c]] becomes [a, b, c] and an empty list leaves no gap. The
   * template tracks these cards by title, so titles should differ.
   */
  protected readonly profileCards = [
    inject(PaymentInstanceCardViewModel).buildPaymentInstanceCard([
      { netAmount: { value: 412.6 }, solvingChannel: 'SELF_SERVICE', statusReason: 'INVALID_BANK_DETAIL' },
    ]) ?? [],
    inject(ProfileWarningViewModel).buildProfileWarnings([
      { reason: 'INVALID_ADDRESS' },
      { reason: 'OTP_MOBILE_POSTED', data: { date: inDays(-2) } },
    ]),
  ].flat();
  /**
   * Called on the class itself, like buildTeasing below, so no injection is involved.
   */
  protected readonly offers = AdditionalProductViewModel.buildAdditionalProductCards([
    { id: 'brenvick', status: 'notStarted' },
  ]);
  /**
   * Dated yesterday, so the teaser's edition date is already past.
   */
  protected readonly teasers = TeasingViewModel.buildTeasing([
    {
      editionDate: inDays(-1),
      content: '<p><strong>Your bonus comes in May.</strong> Think now about where it should go.</p>',
    },
  ]);
  /**
   * The second entry sums to 0 and gives the donut without savings. Calling inject inside map is
   * allowed because map runs its callback at once, still within the field initialiser.
   */
  protected readonly overviews = [savingsOf(12400, 6150, 900), savingsOf(0, 0, 0)].map((savings) =>
    inject(DashboardDonutViewModel).buildDashboardDonutFromProducts(savings),
  );
}
