/*
 * Combines two independent lists in one card: questions that open the chatbot, and a section of
 * links that open in a new tab. Language, permission and the display flag of each question decide
 * about the first, the flag of the section about the second. Both results are computed signals,
 * and the template and the title build on them. When both are empty only comment nodes remain in
 * the host, which `:empty` ignores, so the host is hidden and takes no room.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { Trace } from '@core/analytics/trace';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { FeatureCode } from '@core/models/feature-code';
import { Card } from '@design-system/cards/card';
import { Link } from '@design-system/links/link';
import { Icon } from '@design-system/text/icon';
import { ChatbotLink } from './chatbot-link';
import type { ChatbotAdditionalSection, ChatbotQuestion } from './chatbot-question';

/** Suggested questions for the chatbot, and further links. Draws nothing when it has neither. */
@Component({
  selector: 'app-chatbot-card',
  imports: [Card, ChatbotLink, Icon, Link, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (shownQuestions().length || shownSection()) {
      <aside [attr.aria-label]="title() | translate">
        <app-card>
          <div class="card-text grid gap-3">
            <div class="flex items-center gap-3">
              @if (shownQuestions().length) {
                <span class="ring-icon"><app-icon name="tq5:chatbot" /></span>
              }
              <h4 class="tq5-component-heading mb-0 min-w-0" aria-level="2">{{ title() | translate }}</h4>
            </div>
            @if (shownQuestions().length) {
              <ul class="grid gap-4 border-t border-(--app-line) pt-3">
                @for (question of shownQuestions(); track question.label) {
                  <li>
                    <app-chatbot-link
                      [label]="question.label"
                      [chatbotKey]="question.chatbotKey"
                      [trace]="question.trace"
                    />
                  </li>
                }
              </ul>
            }
            @if (shownSection(); as section) {
              <p class="border-t border-(--app-line) pt-3">{{ section.title | translate }}</p>
              @for (item of section.items; track item.label) {
                <app-link
                  class="justify-self-start"
                  variant="p1"
                  icon="tq5:link"
                  target="_blank"
                  [href]="item.link"
                  [trace]="item.trace"
                  (click)="item.onClick?.()"
                >
                  {{ item.label | translate }}
                </app-link>
              }
            }
          </div>
        </app-card>
      </aside>
    }
  `,
})
export class ChatbotCard {
  /**
   * The label is also the key by which the list tracks its rows, so labels should differ from each
   * other; the same goes for the items of the section.
   */
  readonly questions = input<readonly ChatbotQuestion[]>([]);
  readonly additionalSection = input<ChatbotAdditionalSection>();
  /**
   * When given, its result replaces the trace that a question brings along, even if that result is
   * undefined.
   */
  readonly questionClickTraceProvider = input<(question: ChatbotQuestion) => Trace>();

  private readonly user = inject(UserProvider);
  /**
   * Undefined until the stream emits, which counts as not French, so no questions show before the
   * language is known.
   */
  private readonly language = toSignal(inject(ContextProvider).currentLanguage$);

  protected readonly shownQuestions = computed(() => {
    // The chatbot speaks French only.
    if (this.language() !== 'fr' || !this.user.isAuthorized(FeatureCode.EP_CO_CHATBOT)) return [];
    // Questions are copied before a trace is added, so the objects of the caller stay unchanged.
    // Without a provider they pass through as they are.
    const traceOf = this.questionClickTraceProvider();
    return this.questions()
      .filter(({ isDisplay }) => isDisplay)
      .map((question) => (traceOf ? { ...question, trace: traceOf(question) } : question));
  });
  /**
   * Undefined for a missing section and for one that is switched off, so the template needs a
   * single test. A section that is switched on but has no items still shows its title.
   */
  protected readonly shownSection = computed(() => {
    const section = this.additionalSection();
    return section?.isDisplay ? section : undefined;
  });
  /**
   * Serves as the visible heading and as the accessible name of the card, so both change together
   * when questions appear or go.
   */
  protected readonly title = computed(() =>
    this.shownQuestions().length ? 'component.chatbot.title-with-questions' : 'component.chatbot.title',
  );
}
