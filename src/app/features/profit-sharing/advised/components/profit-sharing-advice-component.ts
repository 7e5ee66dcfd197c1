/*
 * Presents the advice for the selected plan and turns a typed amount into a placement. A visit
 * requests a new advice and then listens to the submitted amounts. updateProfitSharingAdvice
 * pushes an amount into that stream, AdvisedPlacement places it, and its emission closes the stage
 * and tells the parent page to navigate. The parent drives its buttons with canPlace and isBusy,
 * which derive from the stage, the pending calls and the amount.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Subject, switchMap } from 'rxjs';
import { AmountHelper } from '@core/helpers/amount-helper';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Spinner } from '@design-system/feedback/spinner';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { FormValidators } from '@design-system/forms/form-validators';
import { ControlError } from '@design-system/inputs/control-error';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { AdviceFacade } from '@features/advice/public';
import { AdvisedPlacement } from '../data/advised-placement';
import { isProjectAim } from '../models/project-aims';
import { AdviceDistribution } from './advice-distribution';

const TEXTS = 'component.advice.profit-sharing.presenting-advice';

/** The advised distribution of the selected plan, and the amount to invest that way. */
@Component({
  selector: 'app-profit-sharing-advice-component',
  imports: [
    AdviceDistribution,
    AlertComponent,
    Button,
    ContextUnitPipe,
    ControlError,
    ExternalLinks,
    FieldError,
    Input,
    Spinner,
    TranslatePipe,
  ],
  providers: [AdvisedPlacement],
  templateUrl: './profit-sharing-advice-component.html',
})
export class ProfitSharingAdviceComponent {
  /** The advised orders are in the reply. */
  readonly navigateToAdvisedBo = output();

  /**
   * Provided by this component, so the instance lives and ends with it.
   */
  protected readonly placement = inject(AdvisedPlacement);
  protected readonly profileType = toSignal(inject(AdviceFacade).profileType$);
  /**
   * A plain Subject does not replay: an amount sent while no visit is listening is lost.
   */
  private readonly submitted = new Subject<number>();
  /** Until a visit has asked, the store may hold the advice of another plan. */
  private readonly stage = signal<'opening' | 'open' | 'placed'>('opening');

  /**
   * Stays true after a placement until the next visit reopens the stage. After a failure place()
   * emits nothing, so the stage remains open and the amount can be submitted again.
   */
  readonly isBusy = computed(() => this.stage() !== 'open' || this.placement.isPending());
  readonly investmentAmount = new FormControl<number | null>(null, [
    Validators.required,
    Validators.min(1),
    FormValidators.decimalValidator,
  ]);
  private readonly entry = fromControl(signal(this.investmentAmount), ({ valid, value }) => ({
    valid,
    value,
  }));

  protected readonly errorTexts = {
    min: `${TEXTS}.investment-card.minimum`,
    decimalValidator: 'component.forms.common.errors.two-decimal',
  };
  /**
   * With a net amount of 500, typing 120 leaves 380 and typing 620 gives -120. An empty field
   * counts as 0, and an unknown net amount gives undefined.
   */
  protected readonly remainingAmountToPlace = computed(() => {
    const netAmount = this.placement.netAmount();
    return netAmount === undefined ? undefined : AmountHelper.sum([netAmount, -(this.entry().value ?? 0)]);
  });
  /**
   * A remainder of -120 becomes 120. A positive or unknown remainder becomes 0, which canPlace
   * takes as no overflow.
   */
  protected readonly overflowAmount = computed(() => Math.max(0, -(this.remainingAmountToPlace() ?? 0)));
  /**
   * A horizon of 1 picks the singular key and 2 the plural. A missing horizon becomes NaN, which
   * is not above 1, so it is singular too.
   */
  protected readonly projectText = computed(() => {
    const { aim = '', horizon } = this.placement.project() ?? {};
    if (!isProjectAim(aim)) return undefined;
    return `${TEXTS}.distribution-details.project.${aim}.${Number(horizon) > 1 ? 'plural' : 'singular'}`;
  });

  /**
   * A remainder of exactly 0 is accepted: the whole net amount may be placed.
   */
  readonly canPlace = computed(
    () =>
      !this.isBusy() &&
      !!this.placement.advice() &&
      !this.placement.exclusionError() &&
      this.entry().valid &&
      !this.overflowAmount(),
  );

  constructor() {
    onEachVisit(() => {
      this.placement.requestAdvice();
      this.stage.set('open');
      return this.submitted.pipe(switchMap((amount) => this.placement.place(amount)));
    }).subscribe(() => {
      // Set before the emit, so that isBusy already blocks a second submission when the parent
      // starts to navigate.
      this.stage.set('placed');
      this.navigateToAdvisedBo.emit();
    });
  }

  updateProfitSharingAdvice(): void {
    const amount = this.investmentAmount.value;
    // Checked here too, because this public method can be called whatever the state of the button.
    if (amount !== null && this.canPlace()) this.submitted.next(amount);
  }
}
