/*
 * Offers a fixed list of chatbot questions beside the estimate and describes the trace for a click
 * on one of them. The card receives both the questions and the function that builds the trace.
 */
import { Component, inject } from '@angular/core';
import { RetirementPlanningTraces } from '@core/analytics/catalogue/retirement-planning-traces';
import type { Trace } from '@core/analytics/trace';
import { TraceBuilder } from '@core/analytics/trace-builder';
import { Texts } from '@design-system/formatters/texts';
import { ChatbotCard } from '@widgets/chatbot/chatbot-card';
import type { ChatbotQuestion } from '@widgets/chatbot/chatbot-question';

/**
 * Left, the end of the translation key of the label; right, the key given to the chatbot card. The
 * order here is the order of the questions.
 */
const CHATBOT_KEYS = {
  'retirement-france': 'retraite-france',
  'legal-age': 'age-legal',
  'malus-bonus': 'malus-bonus',
  'full-rate': 'taux-plein',
  'full-rate-auto': 'taux-plein-auto',
  'basic-plan': 'regimes-base',
  'complementary-plan': 'regimes-complementaires',
  'mandatory-plan': 'regime-obligatoire',
};

@Component({
  selector: 'app-estimation-questions',
  imports: [ChatbotCard],
  host: { class: 'contents' },
  template: `<app-chatbot-card [questions]="chatbotQuestions" [questionClickTraceProvider]="traceOf" />`,
})
export class EstimationQuestions {
  private readonly texts = inject(Texts);

  protected readonly chatbotQuestions = Object.entries(CHATBOT_KEYS).map(([name, chatbotKey]) => ({
    label: `page.retirement.planning.estimation.simulation.help.links.${name}`,
    chatbotKey,
    isDisplay: true,
  }));

  /**
   * An arrow function, since the card gets it as a bare value and a method would lose this. The
   * label is a translation key, so the trace looks up its text.
   */
  protected readonly traceOf = ({ label }: ChatbotQuestion): Trace =>
    TraceBuilder.createTrace(
      { analyticsData: RetirementPlanningTraces.RETIREMENT_PLANNING_ESTIMATION_ZOLWEN_QUESTION_CLICK },
      undefined,
      { question: this.texts.get(label) },
    );
}
