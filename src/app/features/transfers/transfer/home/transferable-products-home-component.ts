/*
 * Offers a new transfer, the robo-advisor, the pending demands and help questions, and confirms a
 * deletion made on another page. Selections go through the facade first, and only then does an
 * output tell the parent page to navigate. A deletion arrives as a flag and a date in the shared
 * state; the constructor copies them into a local signal and lowers the flag, so the notice lives
 * as long as this component and not as long as the state.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, withLatestFrom } from 'rxjs';
import { TransferableProductsTraces } from '@core/analytics/catalogue/transferable-products-traces';
import type { Trace } from '@core/analytics/trace';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { TraceService } from '@core/analytics/trace-service';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { ParisTime } from '@core/helpers/paris-time';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { LocalDateTimeFormatPipe } from '@design-system/formatters/local-date-time-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import type { NavigationCardModel } from '@design-system/navigation-cards/navigation-card-model';
import { Heading } from '@design-system/text/heading';
import { ChatbotCard } from '@widgets/chatbot/chatbot-card';
import type { ChatbotQuestion } from '@widgets/chatbot/chatbot-question';
import type { InvestmentChangeDemandVM } from '../../models/transfer-demand';
import type { TransferableProductVM } from '../../models/transfer-options';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TransferableProductsDemandListComponent } from './transferable-products-demand-list-component';

const TEXTS = 'component.transferable-products.home';
/**
 * Compared with the whole code, case included; a code that merely contains one of these does not
 * match.
 */
const RETIREMENT_PLANS = ['PERCO', 'PERCOI'];

/**
 * True as soon as one receiving product of one option has a listed code: options leading to PERCOI
 * and to something else still give true. The defaults make a plan without options, an option
 * without receiving products or a product without a code count as no match instead of throwing.
 */
const feedsRetirementPlan = ({ options = [] }: TransferableProductVM): boolean =>
  options
    .flatMap(({ receivingProducts = [] }) => receivingProducts)
    .some(({ code = '' }) => RETIREMENT_PLANS.includes(code));

/** The way to a new transfer, and to those that are not carried out yet. */
@Component({
  selector: 'app-transferable-products-home-component',
  imports: [
    AlertComponent,
    ChatbotCard,
    EscapeHtmlPipe,
    FocusContent,
    Heading,
    LocalDateTimeFormatPipe,
    NavigationCard,
    TransferableProductsDemandListComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (deletion(); as deletion) {
      <app-alert
        class="mb-4"
        type="success"
        [text]="
          'component.transferable-products.issuing.delete-alert' + (deletion.email ? '' : '-without-email')
            | translate
              : ({ dateTime: deletion.date | localDateTimeFormat, email: deletion.email } | escapeHtml)
        "
      />
    }
    <p class="mt-1">{{ '${TEXTS}.intro' | translate }}</p>
    <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
      '${TEXTS}.modify.title' | translate
    }}</app-heading>
    <div class="grid grid-cols-1 gap-3">
      @if (hasNoRemainingTransfer()) {
        <p class="soft">{{ '${TEXTS}.modify.no-remaining' | translate }}</p>
      }
      <app-navigation-card [card]="newDemandCard()" (navClick)="onNewDemandClick()" />
      @if (hasRoboadvisor()) {
        <app-navigation-card [card]="roboadvisorCard()" (navClick)="navigateToRoboadvisor()" />
      }
      @if (hasPERTransferableReceivingProduct()) {
        <app-focus-content class="mt-3" title="component.common.good-to-know">
          <p>{{ '${TEXTS}.notice-per' | translate }}</p>
        </app-focus-content>
      }
    </div>
    <app-transferable-products-demand-list-component
      (demandClick)="onDemandClick($event)"
      (operationHistoryClick)="navigateToOperationHistory.emit()"
    />
    <app-chatbot-card
      class="mt-7"
      [questions]="chatbotQuestions"
      [questionClickTraceProvider]="chatbotQuestionTraceProvider"
    />
  `,
})
export class TransferableProductsHomeComponent {
  /**
   * The outputs carry no data: what was chosen is already in the shared state when they fire.
   */
  readonly navigate = output();
  readonly navigateToDemandDetail = output();
  readonly navigateToOperationHistory = output();
  /** The last one since this page was opened. */
  readonly deletion = signal<{ date: string; email: string } | null>(null);

  private readonly bus = inject(EventBus);
  private readonly facade = inject(TransferableProductsFacade);
  private readonly traces = inject(TraceService);
  private readonly texts = inject(Texts);
  private readonly user = inject(UserProvider);
  /**
   * Must stay below user, which it reads, and above chatbotQuestions, which reads it: class fields
   * are initialised from top to bottom.
   */
  private readonly hasRightsDirectedScheme = this.user.isAuthorized('EP_OP_GDS');

  /**
   * Undefined until the facade first emits, which the template treats as false: the "no remaining"
   * text stays hidden.
   */
  protected readonly hasNoRemainingTransfer = toSignal(this.facade.hasNoRemainingTransfer$);
  protected readonly hasRoboadvisor = toSignal(this.facade.hasRoboadvisor$);
  /**
   * Undefined at first, so the notice appears only once the products have come and one of them
   * feeds a retirement plan.
   */
  protected readonly hasPERTransferableReceivingProduct = toSignal(
    onEachVisit(() => this.facade.transferableProducts$).pipe(
      map((products) => products.some(feedsRetirementPlan)),
    ),
  );
  /**
   * Calling tile here is possible because it only builds a computed; the signals inside are read
   * later, when the card is drawn.
   */
  protected readonly newDemandCard = this.tile('place', 'swap_horiz');
  protected readonly roboadvisorCard = this.tile('roboadvisor', 'lightbulb');

  /**
   * The default isDisplay comes before the spread, so a question's own value wins: the directed
   * scheme one follows the employee's right, the others are shown. Short labels are turned into
   * full keys, 'which-investment' becoming
   * 'component.transferable-products.home.help.which-investment'.
   */
  protected readonly chatbotQuestions: ChatbotQuestion[] = [
    { label: 'what-is-investment', chatbotKey: 'def-arb-trb' },
    { label: 'how-modify-investment', chatbotKey: 'modif-placements' },
    { label: 'when-modify-investment', chatbotKey: 'quand-faire-modif' },
    { label: 'which-investment', chatbotKey: 'choix-fonds' },
    {
      label: 'what-is-directed-scheme',
      chatbotKey: 'gestion-pilotee',
      isDisplay: this.hasRightsDirectedScheme,
    },
  ].map((question) => ({ isDisplay: true, ...question, label: `${TEXTS}.help.${question.label}` }));

  /**
   * An arrow function held in a field, because it is handed to the chatbot card as a value and
   * still needs this component as its this. The label it receives is already the full key, which
   * is looked up so that the trace does not carry the bare key.
   */
  protected readonly chatbotQuestionTraceProvider = ({ label }: ChatbotQuestion): Trace =>
    TraceBuilder.createTrace(
      { analyticsData: TransferableProductsTraces.TRANSFERABLE_PRODUCTS_ZOLWEN_QUESTION_CLICK_ACTION },
      undefined,
      { question: this.texts.get(label) },
    );

  constructor() {
    // Only a raised flag passes, taking the latest deletion date with it. The reducer writes both
    // in one step, so a raised flag has a date in the same state. takeUntilDestroyed has no
    // argument and therefore needs the injection context of the constructor.
    const deleted$ = this.facade.showDeletionAlert$.pipe(
      filter(Boolean),
      withLatestFrom(this.facade.deletionDate$),
      takeUntilDestroyed(),
    );
    // A new object is set for every deletion, which the home page relies on to notice a new one by
    // identity. Without an email address the field is '', and the template then picks the
    // '-without-email' text.
    deleted$.subscribe(([, date]) => {
      this.deletion.set({
        // As the API writes a time: in Paris, without an offset.
        date: ParisTime.format(date, 'YYYY-MM-DDTHH:mm:ss'),
        email: this.user.getUserData()?.emails?.[0]?.value ?? '',
      });
      // Lowered once the notice has been copied, so that the next deletion is again a change from
      // false to true. The false sent back here is stopped by the filter above and does not start
      // another round.
      this.facade.setShowDeletionAlert(false);
    });
  }

  /**
   * Passes no demand, unlike onDemandClick, because a new transfer does not start from an earlier
   * one.
   */
  protected onNewDemandClick(): void {
    this.facade.setSelectedTransfer();
    this.navigate.emit();
  }

  /**
   * The demand is selected before the output fires, since the parent opens the next page without
   * being told which demand it is for.
   */
  protected onDemandClick(demand: InvestmentChangeDemandVM): void {
    this.facade.setSelectedTransfer(demand);
    this.navigateToDemandDetail.emit();
  }

  /**
   * The click is traced before the address is published. The two configured parts are joined as
   * they stand, so any slash between them must be in the configuration.
   */
  protected navigateToRoboadvisor(): void {
    const { website, roboadvisor } = AppEnvironment.config.links;
    const analyticsData = TransferableProductsTraces.TRANSFERABLE_PRODUCTS_ROBO_ADVISOR_CLICK_ACTION;
    this.traces.trace({ type: 'ACTION', analyticsData });
    this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', website + roboadvisor);
  }

  /**
   * Builds a card whose disabled state follows hasNoRemainingTransfer, so both cards lock and
   * unlock together when that signal changes. The action only completes the label key: 'place'
   * gives the key ending in '.modify.place'.
   */
  private tile(action: string, icon: string) {
    return computed((): NavigationCardModel => ({
      isDisplayed: true,
      useTile: true,
      icon,
      actionLabel: `${TEXTS}.modify.${action}`,
      disabled: this.hasNoRemainingTransfer(),
    }));
  }
}
