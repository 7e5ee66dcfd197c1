/*
 * Offers the ways of entering a demand that the facade reports as available and records the pick.
 * PARTIAL leads to the page with a single amount, QUALIFIED to the list of plans. Both handlers
 * write to the facade first and emit last, because the page that opens next reads its state from
 * there.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ChoiceCard } from '../../components/choice-card';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionMode } from '../../models/redemption-values';

const TEXTS = 'component.redemption.mode-choice';

/** One amount, or fund by fund? */
@Component({
  selector: 'app-redemption-mode-choice-component',
  imports: [ChoiceCard, RedemptionStepTitleComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <app-redemption-step-title-component [title]="earlyRelease()?.label" />
    <h2 class="tq5-component-heading my-0 px-1">{{ '${TEXTS}.intro' | translate }}</h2>
    @if (facade.isInputModeAvailable(inputModes(), 'PARTIAL')) {
      <app-redemption-choice-card
        data-testid="simplified-mode-button"
        icon="euro"
        [label]="'${TEXTS}.simplified-mode.label' | translate"
        (click)="chooseSimplified()"
      >
        <p>{{ '${TEXTS}.simplified-mode.info' | translate }}</p>
      </app-redemption-choice-card>
    }
    @if (facade.isInputModeAvailable(inputModes(), 'QUALIFIED')) {
      <app-redemption-choice-card
        data-testid="detailled-mode-button"
        icon="tune"
        [label]="'${TEXTS}.detailed-mode.label' | translate"
        (click)="chooseDetailed()"
      >
        <p>{{ '${TEXTS}.detailed-mode.info' | translate }}</p>
      </app-redemption-choice-card>
    }
  `,
})
export class RedemptionModeChoiceComponent {
  readonly goToSimplePlace = output();
  readonly goToProductPlace = output();

  protected readonly facade = inject(RedemptionFacade);
  protected readonly earlyRelease = toSignal(this.facade.selectedEarlyRelease$);
  /**
   * The empty list stands in until the facade emits, so the template can query the modes without
   * handling undefined.
   */
  protected readonly inputModes = toSignal(this.facade.inputModesAvailable$, { initialValue: [] });
  private readonly amounts = toSignal(this.facade.redeemableSavingsAmounts$);

  /**
   * The order matters, since the next page takes a snapshot when it is created. If 50 was asked
   * out of 1000 on an earlier visit, the state may still hold 50, and without the reset that page
   * would show 50 as the total.
   */
  protected chooseSimplified(): void {
    // The next page takes this amount for the total, and an earlier visit may have left the amount asked.
    this.facade.updateSimplePlaceAmount(this.amounts()?.amount ?? 0);
    this.facade.updateRedemptionChoice('PARTIAL');
    this.facade.updateRedemptionMode(RedemptionMode.SIMPLIFIED);
    this.goToSimplePlace.emit();
  }

  /**
   * Leaves the simple amount alone, because the product page adds up its total from the plans
   * themselves.
   */
  protected chooseDetailed(): void {
    this.facade.updateRedemptionChoice('QUALIFIED');
    this.facade.updateRedemptionMode(RedemptionMode.DETAILED);
    this.goToProductPlace.emit();
  }
}
