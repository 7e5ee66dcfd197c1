/*
 * Offers the actions on one recurring payment in a menu that a floating button opens. The payment
 * is looked up by id, its rows are built and then filtered by the actions the API enables, and
 * choosing a row emits an output for the parent to act on. Downloading the mandate is a link
 * rather than a row, so the template checks that action by itself. `menuHidden` is the one piece
 * of state, shared by the button, Escape, the back handler and the rows.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { InvestmentDemandStatus, InvestmentDetailAction } from '@core/models/payment-values';
import { closeOnBack } from '@core/page/close-on-back';
import { FloatingButton } from '@design-system/buttons/floating-button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { DownloadLink } from '@design-system/links/download-link';
import { Icon } from '@design-system/text/icon';
import { InvestmentFacade } from '../../data/investment-facade';
import { StepTracer } from '../../flow/step-tracer';
import type { RecurringInvestmentVm } from '../../models/recurring-investment';
import { followDemand } from './follow-demand';

const TEXTS = 'component.investment.detail-investments.fab-menu';
/**
 * Suspending and resuming share one row, whose label follows the payment's status.
 */
const SUSPEND_RESUME_LABELS: Partial<Record<InvestmentDemandStatus, string>> = {
  IN_PROGRESS: `${TEXTS}.suspend-investment`,
  SUSPENDED: `${TEXTS}.resume-investment`,
};

interface Row {
  /** Any of them offers the row. */
  actions: InvestmentDetailAction[];
  label: string;
  /**
   * False leaves the menu open behind whatever `act` starts.
   */
  closesMenu: boolean;
  act: () => void;
}

/** The floating button, and the actions that the API allows on a recurring payment. */
@Component({
  selector: 'app-investment-detail-menu',
  imports: [DownloadLink, ExternalLinks, FloatingButton, Icon, TranslatePipe],
  host: { '(keydown.escape)': 'menuHidden.set(true)' },
  styles: `
    .action {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      max-width: 100%;
      margin-left: auto;
      border-radius: 1.5rem;
      padding: 0.125rem 0.375rem 0.125rem 1rem;
      background: var(--color-white);
      text-align: right;
      font-weight: 600;
    }
  `,
  template: `
    @let payment = demand();
    @if (rows().length || payment?.actions?.get('DOWNLOAD_MANDATE') || !menuHidden()) {
      <app-floating-button
        class="z-20"
        ariaLabel="${TEXTS}.label"
        [icon]="menuHidden() ? 'menu' : 'clear'"
        [expanded]="!menuHidden()"
        (click)="toggle()"
      />
    }
    @if (!menuHidden()) {
      <div
        class="tq5-component-investment-detail-container-backdrop page-column fixed inset-0 z-10 flex flex-col bg-white/90 pb-22"
      >
        <ul class="-mx-1 mt-auto grid grid-cols-1 gap-2 overflow-y-auto p-1">
          @for (row of rows(); track $index) {
            <li>
              <button type="button" class="action" (click)="choose(row)">
                <span class="min-w-0" [appExternalLinks]="row.label | translate"></span>
                <span class="ring-icon"><app-icon name="keyboard_arrow_right" /></span>
              </button>
            </li>
          }
          @if (payment?.actions?.get('DOWNLOAD_MANDATE')) {
            <li class="action">
              @if (payment?.pdfurl; as url) {
                <span class="min-w-0">{{ '${TEXTS}.download-mandate' | translate }}</span>
                <app-download-link
                  class="ring-icon place-content-center *:rounded-full *:bg-transparent *:not-focus-visible:shadow-none"
                  icon="keyboard_arrow_right"
                  linkLabel="${TEXTS}.download-mandate"
                  mimeType="application/pdf"
                  [url]="url"
                  [fileName]="payment?.mandateId + '.pdf'"
                  [fromApi]="true"
                  (downloadEvent)="tracer.view('INVESTMENT_INVESTMENT_DETAIL_DOWNLOAD_MANDATE')"
                />
              } @else {
                <span class="soft min-w-0 py-2 font-normal">{{
                  '${TEXTS}.no-mandate-file' | translate
                }}</span>
              }
            </li>
          }
        </ul>
      </div>
    }
  `,
})
export class InvestmentDetailMenu {
  private readonly facade = inject(InvestmentFacade);
  protected readonly tracer = inject(StepTracer);

  /**
   * Must stay declared above `demand`, whose initializer takes the signal itself. Its value is
   * read later, inside a computed, as a required input throws when read before it is set.
   */
  readonly investmentDemandId = input.required<string | null>();
  readonly fabButtonPressed = output();
  readonly updateInvestmentDemand = output<RecurringInvestmentVm>();
  readonly goToMandate = output();
  readonly suspendResumeInvestmentDemand = output<RecurringInvestmentVm>();
  readonly deleteInvestmentDemand = output<RecurringInvestmentVm>();

  /**
   * While this is false the button stays in the template even if no action is left, so the menu
   * can still be closed.
   */
  readonly menuHidden = signal(true);
  protected readonly demand = followDemand(this.investmentDemandId);
  /**
   * An action that is listed as disabled (false) and one that isn't listed (undefined) both fail
   * the test. With SUSPEND_PAYMENT true and RESUME_PAYMENT absent, the shared row still shows.
   */
  protected readonly rows = computed(() => {
    const demand = this.demand();
    // The list may not have arrived yet, or may not contain the id.
    if (!demand) return [];
    return this.buildRows(demand).filter(({ actions }) =>
      actions.some((action) => demand.actions.get(action)),
    );
  });

  constructor() {
    // The first function tells whether there is something to close, the second closes it.
    closeOnBack(
      () => !this.menuHidden(),
      () => this.menuHidden.set(true),
    );
  }

  /**
   * Emits on opening and on closing alike. Escape, the back handler and `choose` set the signal
   * directly and so emit nothing.
   */
  protected toggle(): void {
    this.menuHidden.update((hidden) => !hidden);
    this.fabButtonPressed.emit();
  }

  protected choose({ closesMenu, act }: Row): void {
    // Closed before `act` runs, so listeners of the outputs already find the menu hidden.
    if (closesMenu) this.menuHidden.set(true);
    act();
  }

  /**
   * Builds every row whatever is allowed; `rows` does the filtering. Each closure keeps the demand
   * it was built from, and a change in the store rebuilds them through the computed.
   */
  private buildRows(demand: RecurringInvestmentVm): Row[] {
    return [
      {
        actions: ['CHANGE_PAYMENT'],
        label: `${TEXTS}.update-investment`,
        closesMenu: false,
        act: () => this.updateInvestmentDemand.emit(demand),
      },
      {
        actions: ['CHANGE_BANK_DETAILS'],
        label: `${TEXTS}.update-banking-info`,
        closesMenu: true,
        // The facade has to load the mandate first, since the parent is told to go there without
        // any data. If it returns a falsy value, nothing is emitted and only the menu closes.
        act: () => {
          if (this.facade.loadMandateForMandateUpdate(demand)) this.goToMandate.emit();
        },
      },
      {
        actions: ['SUSPEND_PAYMENT', 'RESUME_PAYMENT'],
        label: SUSPEND_RESUME_LABELS[demand.status] ?? '',
        closesMenu: true,
        // One output serves both directions; the emitted payment carries the status that tells
        // them apart.
        act: () => this.suspendResumeInvestmentDemand.emit(demand),
      },
      {
        actions: ['DELETE_PAYMENT'],
        label: `${TEXTS}.delete-investment`,
        closesMenu: true,
        act: () => this.deleteInvestmentDemand.emit(demand),
      },
    ];
  }
}
