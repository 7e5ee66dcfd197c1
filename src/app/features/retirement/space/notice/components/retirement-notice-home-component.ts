/*
 * Renders the introduction to the retirement notice: opening paragraphs, then an accordion of
 * panels. All wording comes from translation keys that are assembled once, when the module loads,
 * and the template only loops over them and translates. Opening a panel passes its title key back
 * to the class, which sends an analytics action; nothing else here reacts to the user.
 */
import { CdkAccordion } from '@angular/cdk/accordion';
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { RetirementNoticeTraces } from '@core/analytics/catalogue/retirement-traces';
import { TraceEventType } from '@core/analytics/trace';
import { TraceService } from '@core/analytics/trace-service';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Texts } from '@design-system/formatters/texts';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { Heading } from '@design-system/text/heading';

const TEXTS = 'page.retirement.notice.info';

const panel = (name: string, paragraphs: number[], { hasNotice }: { hasNotice: boolean }) => ({
  title: `${TEXTS}.action.${name}.title`,
  contents: paragraphs.map((number) => `${TEXTS}.action.${name}.content-${number}`),
  notice: hasNotice ? `${TEXTS}.action.${name}.notice` : undefined,
});

const retirementNoticeHomeDetail = {
  contents: [`${TEXTS}.motivation-answer-paragraph-1`, `${TEXTS}.motivation-answer-paragraph-2`],
  panels: [
    panel('investment', [1, 2, 3], { hasNotice: true }),
    panel('redemption', [1, 2], { hasNotice: false }),
    panel('lower-fees', [1, 2], { hasNotice: true }),
  ],
};

/** Why to declare one's retirement, and what one can do with the savings afterwards. */
@Component({
  selector: 'app-retirement-notice-home-component',
  imports: [CdkAccordion, ExpansionCard, ExternalLinks, Heading, TranslatePipe],
  host: { class: 'block' },
  template: `
    @for (text of detail.contents; track text) {
      <p [class]="$first ? 'mt-1 text-lg/7' : 'soft mt-3'" [appExternalLinks]="text | translate"></p>
    }
    <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
      '${TEXTS}.action.title' | translate
    }}</app-heading>
    <cdk-accordion class="grid gap-3">
      @for (panel of detail.panels; track panel) {
        <app-expansion-card (opened)="onDetailOpened(panel.title)">
          <app-heading app-expansion-card-header variant="h3">{{ panel.title | translate }}</app-heading>
          @for (text of panel.contents; track text) {
            <p class="mt-2" [appExternalLinks]="text | translate"></p>
          }
          @if (panel.notice) {
            <p class="soft mt-4 text-sm italic" [appExternalLinks]="panel.notice | translate"></p>
          }
        </app-expansion-card>
      }
    </cdk-accordion>
  `,
})
export class RetirementNoticeHomeComponent {
  private readonly traces = inject(TraceService);
  private readonly texts = inject(Texts);

  protected readonly detail = retirementNoticeHomeDetail;

  /**
   * Every panel sends the same analytics event, so the label is what tells them apart. It is the
   * text found for the title key, not the key itself.
   */
  protected onDetailOpened(title: string): void {
    this.traces.trace({
      type: TraceEventType.ACTION,
      analyticsData: RetirementNoticeTraces.RETIREMENT_NOTICE_HOME_DETAIL_CLICK,
      params: { label: this.texts.get(title) },
    });
  }
}
