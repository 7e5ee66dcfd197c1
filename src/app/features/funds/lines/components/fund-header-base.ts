import { computed, Directive, input, OnInit } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';

/** The inputs and rules that the headers of the three fund lines share. Texts are translation keys or labels. */
@Directive()
export abstract class FundHeaderBase implements OnInit {
  readonly fundId = input<number>();
  readonly fundPlanStatus = input<string>();
  readonly title = input('');
  readonly subTitle = input<string | null>();
  readonly detailLabel = input<string | null>();
  readonly amount = input<number | undefined>(0);
  readonly amountUnit = input<ContextUnit>();
  /** Replaces the default labels of the amounts. */
  readonly amountLabel = input<string>();
  readonly percent = input<number>();
  readonly gainOrLoss = input<number | null>();
  /** When absent, the header decides once, from its first unit and gain. */
  readonly showGainOrLoss = input<boolean | null>();
  readonly noSimpleInterest = input<boolean | undefined>(false);

  private showsGainByDefault = false;
  protected readonly showsGain = computed(() => this.showGainOrLoss() ?? this.showsGainByDefault);
  protected readonly isHorsPE = computed(() => this.fundPlanStatus() === 'HORS_PE');

  ngOnInit(): void {
    this.showsGainByDefault = this.amountUnit() === ContextUnit.EUR && this.gainOrLoss() !== 0;
  }

  protected hasAmount(figure: number | undefined): boolean {
    return (figure ?? 0) > 0 || (this.percent() ?? 0) > 0;
  }
}
