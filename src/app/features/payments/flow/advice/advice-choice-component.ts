import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import type { InvestorProfileState } from '@core/models/choice-values';
import { Button } from '@design-system/buttons/button';
import { AdviceFacade } from '@features/advice/public';

const TEXTS = 'component.investment.voluntary-payment-advice-choice.free-or-advice';
const ADVICE_TEXTS: Record<InvestorProfileState, string> = {
  HAS_SCORED_PROFILE: `${TEXTS}.card-advice.has-scored-profile`,
  HAS_NO_SCORED_PROFILE: `${TEXTS}.card-advice.has-no-scored-profile`,
  HAS_NO_PROFILE: `${TEXTS}.card-advice.has-no-profile`,
};

/** Placing the money alone, or with advice from the investor profile. */
@Component({
  selector: 'app-voluntary-payment-advice-choice-component',
  imports: [Button, TranslatePipe],
  template: `
    <h2 class="tq5-component-heading mt-2 mb-2">
      {{ '${TEXTS}.title' | translate: { productCode: selectedProduct } }}
    </h2>
    <p class="soft">{{ '${TEXTS}.subtitle' | translate }}</p>
    <div class="mt-5 flex flex-col-reverse gap-3 md:flex-row">
      <section class="tq5-theme-layer-xs flex min-w-0 flex-1 flex-col gap-3 p-4">
        <h3 class="tq5-component-heading m-0">{{ '${TEXTS}.card-free.title' | translate }}</h3>
        <p>{{ '${TEXTS}.card-free.paragraph-1' | translate }}</p>
        <app-button label="${TEXTS}.card-free.valid-button" (click)="independentlyChoice.emit()" />
      </section>
      <p class="soft flex items-center gap-3 uppercase md:flex-col">
        <span class="min-h-px min-w-px flex-1 bg-(--app-line)"></span>
        {{ 'component.common.or' | translate }}
        <span class="min-h-px min-w-px flex-1 bg-(--app-line)"></span>
      </p>
      <section class="tq5-theme-layer-xs flex min-w-0 flex-1 flex-col gap-3 p-4">
        <h3 class="tq5-component-heading m-0">{{ '${TEXTS}.card-advice.title' | translate }}</h3>
        <p>{{ adviceTexts() + '.paragraph-1' | translate }}</p>
        <app-button [label]="adviceTexts() + '.valid-button'" (click)="adviceChoice.emit(profileState())" />
        <p class="tq5-theme-p2 text-center font-bold">
          {{ '${TEXTS}.card-advice.free-service' | translate }}
        </p>
      </section>
    </div>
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

  private readonly advice = inject(AdviceFacade);
  private readonly hasProfile = toSignal(this.advice.hasAlreadyDefineInvestorProfile$);
  private readonly isScored = toSignal(this.advice.isProfileScored$);

  protected readonly selectedProduct = 'PEE';
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  protected readonly profileState = computed<InvestorProfileState>(() => {
    if (!this.hasProfile()) return 'HAS_NO_PROFILE';
    return this.isScored() ? 'HAS_SCORED_PROFILE' : 'HAS_NO_SCORED_PROFILE';
  });
  protected readonly adviceTexts = computed(() => ADVICE_TEXTS[this.profileState()]);
}
