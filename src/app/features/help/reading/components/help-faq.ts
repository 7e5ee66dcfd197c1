/*
 * Lists the FAQ themes and passes the chosen one on through the facade, while its outputs leave
 * navigation and notices to the page around it.
 */
import { Component, inject, output } from '@angular/core';
import { tap } from 'rxjs';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { HelpFacade } from '../../data/help-facade';
import type { FaqThemeVm } from '../../models/help';
import { FaqRow } from './faq-row';

@Component({
  selector: 'app-help-faq',
  imports: [FaqRow, LoadState],
  template: `
    <app-load-state [load]="themes">
      <div role="list" class="tq5-theme-layer-xs divide-y divide-(--app-line)">
        @for (theme of themes.value(); track theme) {
          <app-faq-row class="font-bold" (click)="select(theme)">{{ theme.theme }}</app-faq-row>
        }
      </div>
    </app-load-state>
  `,
})
export class HelpFaq {
  readonly pageUnavailable = output();
  readonly faqThemeClick = output();

  private readonly facade = inject(HelpFacade);
  /**
   * `tap` only looks at the list: an empty one emits `pageUnavailable` and still reaches the load
   * state.
   */
  protected readonly themes = loadOnVisit(() =>
    this.facade.loadFaq().pipe(tap(({ length }) => length || this.pageUnavailable.emit())),
  );

  /**
   * The theme goes to the facade first, since the page opened by the event reads it there.
   */
  protected select(theme: FaqThemeVm): void {
    this.facade.selectFaq(theme);
    this.faqThemeClick.emit();
  }
}
