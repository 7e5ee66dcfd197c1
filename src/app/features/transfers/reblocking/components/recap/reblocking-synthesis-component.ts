/*
 * Prepares the recap of a demand in two modes: a new one, with its certification and converted
 * amounts, or a saved one, with its dates. The facade holds the demand, and this class turns its
 * streams into signals for the template and for the parent, which can read the public ones. The
 * mode is fixed at creation while the other signals go on following the facade. Creating the
 * component also starts the simulation of the employer contribution.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { take } from 'rxjs';
import { ParisTime } from '@core/helpers/paris-time';
import { ContextUnit } from '@core/models/context-unit';
import { InSentencePipe } from '@design-system/formatters/in-sentence-pipe';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ColonPipe } from '@design-system/formatters/colon-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { Icon } from '@design-system/text/icon';
import { ProductAmount } from '@widgets/placement/product-amount';
import { TransferTimelineTemplateComponent } from '@widgets/timeline/transfer-timeline-template-component';
import { conversionRatioOf, isFilled } from '../../../builders/transfer-shares';
import { ReblockingFacade } from '../../data/reblocking-facade';
import { ContributionNote } from '../contribution-note';
import { ReblockingProductBlock } from './reblocking-product-block';

/** Sums up a new demand, or one that was saved earlier. */
@Component({
  selector: 'app-reblocking-synthesis-component',
  imports: [
    AlertComponent,
    Checkbox,
    ColonPipe,
    ContributionNote,
    ExpansionCard,
    ExternalLinks,
    FocusContent,
    Icon,
    LocalDateFormatPipe,
    InSentencePipe,
    ProductAmount,
    ReblockingProductBlock,
    Tooltip,
    TransferTimelineTemplateComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-7' },
  templateUrl: './reblocking-synthesis-component.html',
})
export class ReblockingSynthesisComponent {
  /**
   * Has to stay the first field: the initialisers below read it as they run, in the order in which
   * they are written.
   */
  private readonly facade = inject(ReblockingFacade);
  private readonly maximum = toSignal(this.facade.placeMaxValue$);
  private readonly receivingProducts = toSignal(this.facade.receivingProducts$, { initialValue: [] });
  /**
   * The part of totalEntered that goes to plans with a tax question. Of 1000 entered with 400
   * here, 600 goes elsewhere and the conditions show; with 1000 here nothing is left and they stay
   * hidden.
   */
  private readonly totalWithDeductibility = toSignal(this.facade.totalEnteredWithDeductibility$, {
    initialValue: 0,
  });

  /** Taken once: a deletion ends that mode while the recap still stands, and it must not offer to send. */
  readonly modifyMode = toSignal(this.facade.modifyMode$.pipe(take(1)), { requireSync: true });
  /**
   * Keeps following the facade, unlike modifyMode, so it may change while the mode stands.
   */
  readonly savedDemand = toSignal(this.facade.modifyInvestment$);
  readonly totalEntered = toSignal(this.facade.totalEntered$, { initialValue: 0 });
  /** Only what goes to plans without a tax question needs the certification. */
  readonly conditionsDisplay = computed(
    () => !this.modifyMode() && this.totalEntered() > this.totalWithDeductibility(),
  );
  protected readonly conditionsControl = new FormControl(false);
  /**
   * Undefined until the box is first touched, because valueChanges does not emit the initial
   * false. Readers should take undefined as not accepted.
   */
  readonly conditionsAccept = toSignal(this.conditionsControl.valueChanges);
  /**
   * True as soon as any amount goes to a plan with a tax question. It can hold together with
   * conditionsDisplay, as in the case of 400 out of 1000.
   */
  protected readonly conditionsExcludingPERCOL = computed(() => this.totalWithDeductibility() > 0);

  protected readonly product = toSignal(this.facade.issuingSelectedProduct$);
  protected readonly option = toSignal(this.facade.issuingSelectedOption$);
  protected readonly selectedUnit = toSignal(this.facade.placeContextUnit$);
  protected readonly taxDeductibility = toSignal(this.facade.selectedTaxDeductibility$);
  protected readonly additionalInformation = toSignal(this.facade.additionalInformation$);
  protected readonly hasContribution = toSignal(this.facade.hasComputedEmployerContribution$);
  protected readonly timeline = toSignal(this.facade.timeline$);
  /**
   * Plans without an amount are left out, so the recap lists only those that receive something.
   */
  protected readonly placedProducts = computed(() => this.receivingProducts().filter(isFilled));
  /**
   * Either ground is enough: a savings amount on the option, or a demand in euros. A demand in
   * units on an option whose amount is 0 or absent is not an estimate.
   */
  protected readonly isEstimate = computed(
    () => !!this.option()?.transferableSavingAmount || this.selectedUnit()?.unit === ContextUnit.EUR,
  );
  /** A saved demand tells what leaves, not what there was: its shares cannot be converted. */
  protected readonly conversionRatio = computed(() =>
    this.modifyMode() ? null : conversionRatioOf(this.option()?.transferableSavingAmount, this.maximum()),
  );
  /**
   * Undefined for a new demand and for a saved one that can no longer be deleted. Without a
   * deadline its two fields stay empty while the date and time of the demand are still given.
   */
  protected readonly savedDates = computed(() => {
    const demand = this.savedDemand();
    if (!demand?.isDeletable) return undefined;
    const { date, deadlineDate } = demand;
    return {
      date: date.format('L'),
      time: date.format('LT'),
      deadlineDate: deadlineDate && ParisTime.format(deadlineDate, 'L'),
      deadlineTime: deadlineDate && ParisTime.format(deadlineDate, 'LT'),
    };
  });

  constructor() {
    // Nothing is done with the emissions here; the subscription is what makes the simulation run.
    // It belongs in the constructor because takeUntilDestroyed without an argument needs an
    // injection context. Leaving the recap ends it.
    this.facade.initComputedEmployerContributionSimulation().pipe(takeUntilDestroyed()).subscribe();
  }
}
