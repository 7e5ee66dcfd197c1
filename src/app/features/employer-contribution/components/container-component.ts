/*
 * Gathers the state of the contribution page and derives from it the warning and the blocks that
 * its template shows. The visit loads an overview and possibly a simulation, while the product
 * lines and rules arrive as streams from the facade. A shared ceiling replaces the product lines
 * with one mutual block. Opening the rules stores the selected family first and then tells the
 * parent, which does the navigation.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { loadOnVisit } from '@core/page/load-on-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { LoadState } from '@design-system/feedback/load-state';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { buildDeadlineWarning } from '../builders/deadline';
import { EmployerContributionOverviewFactory } from '../builders/employer-contribution-overview-factory';
import { injectContributionActions } from '../data/contribution-actions';
import { EmployerContributionFacade } from '../data/employer-contribution-facade';
import { EmployerContributionMessageFacade } from '../data/employer-contribution-message-facade';
import { loadContributionPage } from '../data/load-contribution-page';
import { ActionLinksComponent } from './action-links-component';
import { DetailComponent } from './detail-component';

/** This year's contribution: warnings, deadlines, and a block for each product. */
@Component({
  selector: 'app-employer-contribution-container-component',
  imports: [
    ActionLinksComponent,
    AlertComponent,
    CmsMessages,
    ContextUnitPipe,
    DetailComponent,
    LoadState,
    LocalDateFormatPipe,
    Tooltip,
    TranslatePipe,
  ],
  host: { class: 'block' },
  templateUrl: './container-component.html',
})
export class ContainerComponent {
  readonly navigationAction = output<string>();
  /** The code of the family that was selected for the rules page. */
  readonly navigateToContributionRules = output<string | undefined>();
  readonly traceActionClick = output();

  /**
   * The injected services must stay above the fields that read them, because field initializers
   * run from top to bottom.
   */
  private readonly facade = inject(EmployerContributionFacade);
  private readonly messageFacade = inject(EmployerContributionMessageFacade);
  private readonly overviews = inject(EmployerContributionOverviewFactory);

  protected readonly isWeb = !inject(MediaProvider).isAppMobile();
  protected readonly messages = toSignal(this.messageFacade.getMessages('EP_OP_AV_ABD_SUIVI'));
  protected readonly contributionActions = injectContributionActions();
  /**
   * The loaded value is undefined until the page has its data, so the computed values below must
   * cope with its absence.
   */
  protected readonly load = loadOnVisit(() => loadContributionPage(this.facade));
  protected readonly lines = toSignal(this.facade.detailed$, { initialValue: [] });

  private readonly rules = toSignal(this.facade.productFamilyRules$, { initialValue: [] });
  private readonly hasVoluntaryOrigin = toSignal(this.facade.hasVoluntaryInvestmentEmployerContribution$);
  private readonly hasVoluntaryRule = toSignal(
    this.facade.hasVoluntaryInvestmentEmployerContributionFamilyRules$,
  );
  /**
   * requireSync makes toSignal throw unless the stream emits at once. In return the signal is
   * never undefined before its first value, and the deadline warning gets a plain boolean.
   */
  private readonly hasVoluntaryRemainder = toSignal(
    this.facade.hasRemainingVoluntaryInvestmentEmployerContribution$,
    { requireSync: true },
  );

  /**
   * True when neither the origins nor the rules mention voluntary payments. Until its stream
   * emits, a signal is undefined and counts as no.
   */
  protected readonly ignoresVoluntaryPayments = computed(
    () => !this.hasVoluntaryOrigin() && !this.hasVoluntaryRule(),
  );
  /**
   * No loaded overview means no deadline, and so no warning.
   */
  protected readonly deadlineWarning = computed(() =>
    buildDeadlineWarning(this.load.value()?.overview.deadline, this.hasVoluntaryRemainder()),
  );
  /**
   * The codes in line order, for example "PEE, PER".
   */
  protected readonly productListString = computed(() =>
    this.lines()
      .map(({ displayableProductCode }) => displayableProductCode)
      .join(', '),
  );
  /**
   * One line with a shared ceiling is enough to switch the page to the mutual block. Without an
   * overview there is nothing to build it from.
   */
  protected readonly mutualContribution = computed(() => {
    const { overview, simulation } = this.load.value() ?? {};
    // The lines remember a shared ceiling when this visit has no simulation.
    if (!overview || !this.lines().some(({ hasMutualContribution }) => hasMutualContribution))
      return undefined;
    // The simulation may be undefined, in which case the block shows amounts of 0 and no
    // simulation.
    return this.overviews.createMutual(overview, simulation);
  });
  /**
   * Either the mutual block alone or the product lines, never both.
   */
  protected readonly blocks = computed(() => {
    const mutual = this.mutualContribution();
    return mutual ? [mutual] : this.lines();
  });

  constructor() {
    this.messageFacade.initMessages();
  }

  /**
   * An undefined code triggers the default, which looks for a product with rules. The selection is
   * stored before the event goes out, so it is in place when the parent navigates.
   */
  protected showRules(productCode = this.firstProductWithRules()): void {
    this.facade.setSelectedProductFamilyRule(productCode);
    this.navigateToContributionRules.emit(productCode);
  }

  /** For the mutual block, which has no product of its own. */
  private firstProductWithRules(): string | undefined {
    return this.lines()
      .map(({ productCode }) => productCode)
      .find((code) => this.rules().some(({ productFamily }) => productFamily?.code === code));
  }
}
