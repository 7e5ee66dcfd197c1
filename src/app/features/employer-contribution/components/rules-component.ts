/*
 * Turns the facade's streams into signals for the rules view: tabs, chosen family, its modalities
 * and its notice. The selection lives in the facade, not here. A tab change is written there, and
 * the new family comes back through selectedProductFamilyRule$, from which the tabs, the notice
 * and the increased option follow. Opening the notice publishes a trace on the event bus.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY, startWith, switchMap } from 'rxjs';
import { EmployerContributionTraceBuilder } from '@core/analytics/catalogue/employer-contribution-traces';
import { reportBugs } from '@core/api/report-bugs';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { LegacyTabsComponent } from '@design-system/tabs/legacy-tabs-component';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { Heading } from '@design-system/text/heading';
import { ProductFamilyTabFactory } from '../builders/product-family-tab-factory';
import { EmployerContributionFacade } from '../data/employer-contribution-facade';
import { EmployerContributionMessageFacade } from '../data/employer-contribution-message-facade';
import { ModalityPanel } from './modality-panel';
import { NoticePanel } from './notice-panel';

/** How the contribution is computed, a tab for each product family. The contribution page loads and selects. */
@Component({
  selector: 'app-employer-contribution-rules-component',
  imports: [
    CmsMessages,
    ContextUnitPipe,
    EscapeHtmlPipe,
    ExternalLinks,
    Heading,
    LegacyTabsComponent,
    ModalityPanel,
    NgTemplateOutlet,
    NoticePanel,
    Tab,
    Tabs,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './rules-component.html',
})
export class RulesComponent {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(EmployerContributionFacade);
  protected readonly media = inject(MediaProvider);

  protected readonly messages = toSignal(
    inject(EmployerContributionMessageFacade).getMessages('EP_OP_AV_ABD_MODALITES'),
  );
  /**
   * Undefined while no family is selected, so what derives from it has to cope with that.
   */
  protected readonly productFamilyRule = toSignal(this.facade.selectedProductFamilyRule$);
  protected readonly modalities = toSignal(this.facade.selectedProductFamilyModalities$);
  /**
   * Follows the selected family and loads the first of its notices. switchMap drops a late answer
   * for a family that was left, and startWith clears the former notice while the next one loads. A
   * failure is reported and then swallowed inside the inner stream. If it reached the outer one,
   * that stream would end and later tabs would get no notice.
   */
  protected readonly notice = toSignal(
    this.facade.selectedProductFamilyRule$.pipe(
      switchMap((family) =>
        this.facade.loadNotice(family?.notices?.[0]).pipe(
          reportBugs,
          catchError(() => EMPTY),
          startWith(undefined),
        ),
      ),
    ),
  );
  /**
   * The empty starting lists let the computed values below run before the facade has emitted.
   */
  private readonly lines = toSignal(this.facade.detailed$, { initialValue: [] });
  private readonly families = toSignal(this.facade.productFamilyRules$, { initialValue: [] });

  private readonly selectedProduct = computed(() => this.productFamilyRule()?.productFamily?.code);
  /**
   * Needs both at least one product line and a selected family, so it stays false until the two
   * have arrived, in whichever order.
   */
  protected readonly showComponent = computed(() => this.lines().length > 0 && !!this.productFamilyRule());
  protected readonly tabs = computed(() =>
    ProductFamilyTabFactory.create(this.families(), this.selectedProduct()),
  );
  /**
   * Gives -1 when no tab is marked as selected, for example while the list of tabs is empty.
   */
  protected readonly selectedTab = computed(() =>
    this.tabs().tabsData.findIndex(({ isSelected }) => isSelected),
  );
  /**
   * Goes through the investment options of the family's rules in their order and takes the first
   * with an increasedCeiling. A rule without options counts as an empty list. The result is
   * undefined if no option has one.
   */
  protected readonly increasedOption = computed(() =>
    this.productFamilyRule()
      ?.rules?.flatMap(({ investmentOptions }) => investmentOptions ?? [])
      .find(({ increasedCeiling }) => increasedCeiling),
  );

  /**
   * Only tells the facade. The tabs here change when the selected family comes back through its
   * stream.
   */
  protected onProductChange(code?: string): void {
    this.facade.setSelectedProductFamilyRule(code);
  }

  /**
   * The trace names the family that is selected at the moment the notice opens.
   */
  protected traceShowNotice(): void {
    this.bus.publish(
      'ACTION',
      EmployerContributionTraceBuilder.createTrace(
        this.media.isAppMobile(),
        'OPEN_NOTICE',
        this.selectedProduct(),
      ),
    );
  }
}
