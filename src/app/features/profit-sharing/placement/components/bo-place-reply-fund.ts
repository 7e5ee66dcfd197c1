/*
 * Runs the entry of amounts for one plan. A `BoFundForm` holds the controls, and `entry` turns
 * their state into a signal from which the shown errors, the hint and the validity are derived. An
 * effect reports validity and the running total to the parent while the user types. The amounts
 * stay in the form until the host calls `validateControls`, which sends them to the facade if they
 * pass both the control validators and the rules of the plan.
 */
import { Component, computed, effect, inject, input, type OnInit, output, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { partition } from 'es-toolkit';
import { FundSheetOrigin } from '@core/analytics/catalogue/fund-traces';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { Texts } from '@design-system/formatters/texts';
import { fromControl } from '@design-system/inputs/from-control';
import type { FundByFcp } from '@features/funds/public';
import { FundSheetOpener } from '@features/funds/public-ui/fund-sheet-opener';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { BoPlaceFormValidationHelper } from '../../builders/bo-place-form-validation-helper';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import { ShareholdingFacade } from '../../data/shareholding-facade';
import type { BoModel } from '../../models/bo-model';
import type { BoPlace, BoPlaceFund, BoPlaceProduct } from '../../models/bo-place';
import type { BoAmount, BoPlaceReply } from '../../models/bo-reply';
import { showContributionCards } from '../builders/bo-fund-entry';
import { BoFundForm } from '../data/bo-fund-form';
import { BoPlaceTracer } from '../data/bo-place-tracer';
import type { BoPlaceReplyForm } from '../models/bo-place-reply-form';
import { BoPlaceFundLine } from './bo-place-fund-line';
import { BoPlaceProductGlobalEmployerContributionComponent } from './bo-place-product-global-employer-contribution-component';
import { BoPlaceProductGlobalShareholdingContributionComponent } from './bo-place-product-global-shareholding-contribution-component';

/**
 * Also interpolated into the component's template, so it has to stay a constant that Angular can
 * resolve when it compiles the template.
 */
const TEXTS = 'component.transaction.bo';

/** The amounts for the funds of one plan. Nothing reaches the reply before `validateControls`. */
@Component({
  selector: 'app-bo-place-reply-fund',
  imports: [
    AlertComponent,
    BoPlaceFundLine,
    BoPlaceProductGlobalEmployerContributionComponent,
    BoPlaceProductGlobalShareholdingContributionComponent,
    Card,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <h2 class="tq5-component-heading m-0">
      {{ '${TEXTS}.place-on' | translate: { label: displayableProductCode() } }}
    </h2>
    @for (error of shownErrors().global; track error) {
      <app-alert type="error" [additionalContent]="true"
        ><p class="text-grey-900">{{ error }}</p></app-alert
      >
    }
    @for (section of sections(); track section.isShareHolding) {
      <div [class.mt-4]="!$first">
        @if (section.title) {
          <h3 class="tq5-component-heading m-0">
            {{ section.title | translate: { name: operation()?.name } }}
          </h3>
        }
        <p class="soft tq5-theme-p2">
          {{
            (section.lines.length > 1 ? 'component.fund.given-funds' : 'component.fund.given-fund')
              | translate: { nbFunds: section.lines.length }
          }}
        </p>
      </div>
      @if (displayContributionCards() && product().contribution; as contribution) {
        <app-card backgroundColor="blue" shadow="none">
          <div class="card-text">
            @if (section.isShareHolding) {
              <app-bo-place-product-global-shareholding-contribution-component
                [contribution]="contribution"
              />
            } @else {
              <app-bo-place-product-global-employer-contribution-component
                [contribution]="contribution"
                [productCode]="displayableProductCode()"
              />
            }
          </div>
        </app-card>
      }
      @for (line of section.lines; track line.fund.investmentId) {
        <app-bo-place-fund-line
          [product]="product()"
          [fund]="line.fund"
          [control]="line.control"
          [error]="getError(line.fund)"
          (fundClick)="fundClick($event)"
        />
      }
    }
  `,
})
export class BoPlaceReplyFundComponent implements BoPlaceReplyForm, OnInit {
  readonly bo = input.required<BoModel>();
  readonly boAmount = input<BoAmount>();
  readonly boPlace = input.required<BoPlace>();
  readonly product = input.required<BoPlaceProduct>();
  readonly reply = input<BoPlaceReply>();
  /** Whether the entry is valid and differs from its start. */
  readonly formStatusChange = output<boolean>();
  readonly totalEnteredChange = output<number>();

  private readonly facade = inject(BoFacade);
  private readonly rules = inject(BoPlaceFormValidationHelper);
  private readonly sheets = inject(FundSheetOpener);
  private readonly texts = inject(Texts);
  private readonly tracer = inject(BoPlaceTracer);
  /**
   * Undefined until the stream has emitted. Until then `sections` shows one list without titles,
   * and the shareholding rule receives undefined for `hasSocialShares`.
   */
  protected readonly operation = toSignal(inject(ShareholdingFacade).currentOperation$);

  /** Built once: nothing that arrives later may replace what is typed. */
  private readonly form = computed(() =>
    untracked(() => new BoFundForm(this.product(), this.reply(), this.boAmount())),
  );
  /**
   * Bridges the reactive form and the signals. The getters of `BoFundForm` and the flags of a
   * control are plain properties that a computed cannot track, so they are read here together, and
   * the code below takes them from this snapshot.
   */
  private readonly entry = fromControl(
    computed(() => this.form().group),
    ({ invalid, dirty }) => ({
      invalid,
      dirty,
      isChanged: this.form().isChanged,
      total: this.form().totalEntered,
      errors: this.check(),
    }),
  );
  /** A plan filled before shows at once what a new split has broken. */
  protected readonly shownErrors = computed(() =>
    this.entry().dirty || this.form().wasFilled ? this.entry().errors : { allocation: [], global: [] },
  );
  /**
   * Uses the errors of `entry`, not `shownErrors`. A pristine plan that was never filled hides its
   * rule errors, yet they still count here and keep the form from being valid.
   */
  private readonly isValidForm = computed(() => {
    const { invalid, errors } = this.entry();
    return !invalid && !errors.allocation.length && !errors.global.length;
  });

  /**
   * A global error wins, since it stands at the top of the page. Otherwise the first faulty fund
   * in the plan's order is named, and with no fault the hint is undefined. The read of
   * `shownErrors` comes first for another reason too: it makes the hint follow the form, which the
   * plain `invalid` flag of a control could not do.
   */
  readonly hint = computed(() => {
    if (this.shownErrors().global.length) return this.texts.get(`${TEXTS}.place.see-above`);
    // The fallback to an empty array lets the destructuring succeed when no line is at fault,
    // leaving `fund` undefined.
    const [fund] =
      [...this.form().controls].find(([fund, { invalid }]) => invalid || this.getError(fund)) ?? [];
    return fund && this.texts.get(`${TEXTS}.place.to-correct`, { fund: fund.byFcp.title });
  });

  protected readonly displayableProductCode = computed(() =>
    BoPlaceUtils.getDisplayableProductCodeFromBoPlaceProduct(this.product()),
  );
  protected readonly displayContributionCards = computed(() =>
    showContributionCards(this.product(), this.boPlace()),
  );
  /**
   * Splits the lines in two only when the plan has share funds and an operation is known. With 5
   * funds of which 2 hold shares, the result is a section of 2, then one of 3 titled in the
   * plural; with a single other fund the title is singular. If every fund holds shares, the empty
   * second section is filtered out. At most one section exists for each value of `isShareHolding`,
   * which the template relies on as its tracking key.
   */
  protected readonly sections = computed(() => {
    const lines = [...this.form().controls].map(([fund, control]) => ({ fund, control }));
    const [shares, others] = partition(lines, ({ fund }) => !!fund.shareHolding);
    if (!shares.length || !this.operation()) return [{ title: '', isShareHolding: false, lines }];
    return [
      { title: `${TEXTS}.shareholding-operation`, isShareHolding: true, lines: shares },
      {
        title: `${TEXTS}.${others.length > 1 ? 'other-funds' : 'other-fund'}`,
        isShareHolding: false,
        lines: others,
      },
    ].filter((section) => section.lines.length);
  });

  constructor() {
    // Required inputs cannot be read while the constructor runs, but an effect first runs later,
    // once they are set. It therefore also reports the starting state, before anything is typed.
    // The total is sent even when the entry is invalid, so the parent can show a sum that is still
    // being corrected.
    effect(() => {
      this.formStatusChange.emit(this.isValidForm() && this.entry().isChanged);
      this.totalEnteredChange.emit(this.entry().total);
    });
  }

  ngOnInit(): void {
    this.tracer.traceFundsView();
  }

  /**
   * An invalid form makes this call do nothing, so a caller need not check first. Whether the
   * entry changed is not asked here, so validating the same amounts again writes them again. A
   * plan whose lines were all cleared is written with an empty fund list, provided the controls
   * are valid.
   */
  validateControls(): void {
    if (!this.isValidForm()) return;
    this.facade.updateReplyProduct(this.product(), { funds: this.form().replyFunds });
    this.tracer.traceFundsValidation();
  }

  /**
   * Reads the shown errors, so a line stays without a message as long as its plan is pristine and
   * was never filled.
   */
  protected getError({ investmentId }: BoPlaceFund): string | undefined {
    return this.shownErrors().allocation.find(({ id }) => id === investmentId)?.errorMessage;
  }

  /**
   * The sheet receives the ids of all the plan's funds, in the plan's order and across both
   * sections, not just that of the clicked line.
   */
  protected fundClick(line: FundByFcp): void {
    this.sheets.open(line.title, {
      fundId: line.id,
      fundIds: this.product().funds.map(({ byFcp }) => byFcp.id),
      fundOrigin: FundSheetOrigin.BO,
      productLabel: ProductLabelHelper.getFundDetailProductLabel(line),
      isBoMandatory: this.bo().mandatory,
    });
    this.tracer.traceFundClicked();
  }

  /**
   * Applies the rules that span more than one control. Allocation errors carry the id of a fund
   * and end up beside its line, while global ones are plain messages for the top of the page.
   */
  private check() {
    const { controls, wasFilled, replyFunds } = this.form();
    // An emptied plan is one that was never opened: a mandatory fund must not keep the employee from leaving it.
    if (wasFilled && !replyFunds.length) return { allocation: [], global: [] };
    const [place, product, reply, boAmount] = [this.boPlace(), this.product(), this.reply(), this.boAmount()];
    const hasSocialShares = this.operation()?.hasSocialShares;
    // The allocation and shareholding rules are given the typed controls. The exclusion rule gets
    // only the place, the plan and the reply input, so it judges what is stored rather than what
    // is being typed. Rules that find nothing return undefined and are filtered out, because
    // `isValidForm` counts the entries.
    return {
      allocation: this.rules.checkBoPlaceReplyAllocutionRules(controls, product.unit, boAmount),
      global: [
        this.rules.checkShareHoldingGlobalError(place, product, reply, controls, hasSocialShares, boAmount),
        this.rules.checkExclusionErrors(place, product, reply),
      ].filter((error) => error !== undefined),
    };
  }
}
