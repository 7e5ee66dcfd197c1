/*
 * Prepares what the chatbot card displays: questions with a display flag each, and a section that
 * leads to the tax saving simulator. Three facts about the employee's plans are gathered from the
 * facade into one snapshot, and both computed values derive from it. Until that snapshot exists
 * there are no questions and the section is not displayed. In the mobile app a click on the
 * simulator is emitted to the parent, elsewhere the item is a link.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { combineLatest, map, take } from 'rxjs';
import { InvestmentWebTraces } from '@core/analytics/catalogue/investment-traces';
import type { Trace } from '@core/analytics/trace';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import { Texts } from '@design-system/formatters/texts';
import { ChatbotCard } from '@widgets/chatbot/chatbot-card';
import type { ChatbotAdditionalSection, ChatbotQuestion } from '@widgets/chatbot/chatbot-question';
import { InvestmentFacade } from '../../data/investment-facade';

/**
 * Common start of the translation keys: with ".links.other" appended it gives
 * "component.investment.investment-method.choice.help.links.other".
 */
const HELP = 'component.investment.investment-method.choice.help';

interface HelpTopics {
  hasRecurringMethod: boolean;
  hasDeductiblePlan: boolean;
  /**
   * Stated in the negative, so buildQuestions inverts it to decide on the employer contribution
   * question.
   */
  noContribution: boolean;
}

/** The chatbot questions and the tax simulator that fit the employee's plans. */
@Component({
  selector: 'app-investment-help',
  imports: [ChatbotCard],
  host: { class: 'contents' },
  template: `
    <app-chatbot-card
      [questions]="chatbotQuestions()"
      [additionalSection]="chatbotCardAdditionalSection()"
      [questionClickTraceProvider]="chatbotQuestionTraceProvider"
    />
  `,
})
export class InvestmentHelp {
  readonly goToTaxSavingSimulator = output();

  private readonly facade = inject(InvestmentFacade);
  private readonly texts = inject(Texts);
  /**
   * Evaluated once, when the component is created: the questions do not follow a later change of
   * this right.
   */
  private readonly canReblock = inject(UserProvider).isAuthorized(FeatureCode.EP_OP_VLIB_TRB);
  private readonly isAppMobile = inject(MediaProvider).isAppMobile();

  /** Read once: a question must not move under the finger. */
  private readonly topics = toSignal(
    combineLatest({
      hasRecurringMethod: this.facade.investmentMethods$.pipe(
        map((methods) => methods.some(({ type }) => type === 'RECURRING')),
      ),
      hasDeductiblePlan: this.facade.voluntaryInvestmentProducts$.pipe(
        map((plans) => plans.some(({ taxFreeOpportunity }) => taxFreeOpportunity?.status)),
      ),
      noContribution: this.facade.noContribution$,
    }).pipe(take(1)),
  );

  /**
   * combineLatest waits for a first value of all three streams, so one silent stream keeps this
   * list empty.
   */
  protected readonly chatbotQuestions = computed(() => {
    const topics = this.topics();
    return topics ? this.buildQuestions(topics) : [];
  });

  /**
   * The item carries either onClick or link, not both, so a press has a single effect.
   */
  protected readonly chatbotCardAdditionalSection = computed((): ChatbotAdditionalSection => ({
    title: `${HELP}.per`,
    isDisplay: !!this.topics()?.hasDeductiblePlan,
    items: [
      {
        label: `${HELP}.links.simulator`,
        trace: TraceBuilder.createTrace({
          analyticsData: InvestmentWebTraces.INVESTMENT_TAX_SAVINGS_SIMULATOR_CLICK,
        }),
        ...(this.isAppMobile
          ? { onClick: () => this.goToTaxSavingSimulator.emit() }
          : { link: AppEnvironment.config.links.taxSavingSimulator }),
      },
    ],
  }));

  /**
   * An arrow function in a field, because the template hands it over as a value and it still needs
   * this component's texts when the card calls it.
   */
  protected readonly chatbotQuestionTraceProvider = ({ label }: ChatbotQuestion): Trace =>
    TraceBuilder.createTrace(
      { analyticsData: InvestmentWebTraces.INVESTMENT_CHATBOT_LINK_CLICK },
      undefined,
      { label: this.texts.get(label) },
    );

  private buildQuestions({
    hasRecurringMethod,
    hasDeductiblePlan,
    noContribution,
  }: HelpTopics): ChatbotQuestion[] {
    // Questions that do not apply stay in the list with isDisplay false, which keeps the order
    // fixed. Without the reblocking right, a recurring method, a deductible plan or a
    // contribution, three remain displayed: tax-free-opportunity, quarter-pay and other.
    return [
      { label: `${HELP}.links.reblocking`, chatbotKey: 'rebloquer-epargne', isDisplay: this.canReblock },
      { label: `${HELP}.links.tax-free-opportunity`, chatbotKey: 'defiscaliser-epargne', isDisplay: true },
      { label: `${HELP}.links.employer-contrib`, chatbotKey: 'abondement', isDisplay: !noContribution },
      { label: `${HELP}.links.scheduled`, chatbotKey: 'interet-vvprog', isDisplay: hasRecurringMethod },
      { label: `${HELP}.links.quarter-pay`, chatbotKey: 'quart-rem', isDisplay: true },
      {
        label: `${HELP}.links.arbitration`,
        chatbotKey: 'diff-arbitrage-reinvest',
        isDisplay: this.canReblock,
      },
      { label: `${HELP}.links.deductible`, chatbotKey: 'versement-deductible', isDisplay: hasDeductiblePlan },
      { label: `${HELP}.links.other`, chatbotKey: null, isDisplay: true },
    ];
  }
}
