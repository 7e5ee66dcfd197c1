/*
 * Offers the choice between placing money alone and taking advice, by wrapping the shared
 * free-or-advice component and passing its two choices on as outputs. It does not navigate itself:
 * the parent decides where each output leads.
 */
import { Component, inject, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import type { InvestorProfileState } from '@core/models/choice-values';
import { Button } from '@design-system/buttons/button';
import { FreeOrAdviceComponent } from '@features/advice/public-ui/free-or-advice-component';

/** Placing the money alone, or with advice from the investor profile. */
@Component({
  selector: 'app-voluntary-payment-advice-choice-component',
  imports: [Button, FreeOrAdviceComponent],
  template: `
    <app-free-or-advice-component
      texts="component.investment.voluntary-payment-advice-choice.free-or-advice"
      [productCode]="selectedProduct"
      (soloChoice)="independentlyChoice.emit()"
      (adviceChoice)="adviceChoice.emit($event)"
    />
    @if (!isAppMobile) {
      <app-button
        class="mt-5"
        variant="outline"
        label="component.common.i-quit"
        (click)="backToPreviousStep.emit()"
      />
    }
  `,
})
export class AdviceChoiceComponent {
  readonly independentlyChoice = output();
  readonly adviceChoice = output<InvestorProfileState>();
  readonly backToPreviousStep = output();

  /**
   * Fixed, so the wrapped component gets this product code whatever plan the payment is for.
   */
  protected readonly selectedProduct = 'PEE';
  /**
   * Read once at creation. In the app the quit button is left out, so `backToPreviousStep` does
   * not emit there.
   */
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
}
