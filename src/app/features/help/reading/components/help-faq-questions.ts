/*
 * Lists the questions of the FAQ theme that the facade holds as selected, and hands the clicked
 * one back to the facade.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ExternalLinks } from '@design-system/directives/external-links';
import { HelpFacade } from '../../data/help-facade';
import type { FaqItemVm } from '../../models/help';
import { FaqRow } from './faq-row';

@Component({
  selector: 'app-help-faq-questions',
  imports: [ExternalLinks, FaqRow],
  host: { class: 'tq5-theme-layer-xs block divide-y divide-(--app-line)', role: 'list' },
  template: `
    @for (item of theme()?.items; track item) {
      <app-faq-row (click)="select(item)"><span [appExternalLinks]="item.question"></span></app-faq-row>
    }
  `,
})
export class HelpFaqQuestions {
  readonly questionClick = output();

  private readonly facade = inject(HelpFacade);
  /**
   * Undefined until the stream emits, in which case the loop has no rows.
   */
  protected readonly theme = toSignal(this.facade.selectedFaq$);

  /**
   * Stores the question before emitting, because the listener opens the page that reads it.
   */
  protected select(item: FaqItemVm): void {
    this.facade.selectQuestion(item);
    this.questionClick.emit();
  }
}
