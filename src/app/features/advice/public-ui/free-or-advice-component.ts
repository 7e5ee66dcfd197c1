/*
 * Offers two ways to invest side by side and tells the parent which one was picked, without
 * navigating itself. The profile is loaded through the questionnaire flow, while two streams of
 * the facade say whether a profile exists and whether it is scored. Both combine into one state,
 * which selects the wording of the advice card and travels with `adviceChoice`, so the parent need
 * not work it out again.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { InvestorProfileState } from '@core/models/choice-values';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Button } from '@design-system/buttons/button';
import { LoadState } from '@design-system/feedback/load-state';
import { AdviceFacade } from '../data/advice-facade';
import { QuestionnaireFlow } from '../data/questionnaire-flow';

/**
 * The last part of the translation key for each state. `Record` makes the compiler demand an entry
 * per value of `InvestorProfileState`, so a new state cannot be forgotten here.
 */
const ADVICE_TEXTS: Record<InvestorProfileState, string> = {
  HAS_SCORED_PROFILE: 'has-scored-profile',
  HAS_NO_SCORED_PROFILE: 'has-no-scored-profile',
  HAS_NO_PROFILE: 'has-no-profile',
};

/** Placing money alone, or with advice. The second card follows the state of the investor profile. */
@Component({
  selector: 'app-free-or-advice-component',
  imports: [Button, LoadState, TranslatePipe],
  host: { class: 'block' },
  template: `
    <h2 class="tq5-component-heading mt-2 mb-2">
      {{ texts() + '.title' | translate: { productCode: productCode() } }}
    </h2>
    <p class="soft">{{ texts() + '.subtitle' | translate }}</p>
    <div class="mt-5 flex flex-col-reverse gap-3 md:flex-row">
      <section class="tq5-theme-layer-xs flex min-w-0 flex-1 flex-col gap-3 p-4">
        <h3 class="tq5-component-heading m-0">{{ texts() + '.card-free.title' | translate }}</h3>
        <p>{{ texts() + '.card-free.paragraph-1' | translate }}</p>
        <app-button
          variant="outline"
          [label]="texts() + '.card-free.valid-button'"
          (click)="soloChoice.emit()"
        />
      </section>
      <p class="soft flex items-center gap-3 uppercase md:flex-col">
        <span class="min-h-px min-w-px flex-1 bg-(--app-line)"></span>
        {{ 'component.common.or' | translate }}
        <span class="min-h-px min-w-px flex-1 bg-(--app-line)"></span>
      </p>
      <section class="tq5-theme-layer-xs flex min-w-0 flex-1 flex-col gap-3 p-4">
        <h3 class="tq5-component-heading m-0">{{ texts() + '.card-advice.title' | translate }}</h3>
        <app-load-state [load]="profile">
          <div skeleton class="grid gap-3">
            <div class="shimmer h-4"></div>
            <div class="shimmer h-12"></div>
          </div>
          <div class="grid gap-3">
            <p>{{ adviceTexts() + '.paragraph-1' | translate }}</p>
            <app-button
              [label]="adviceTexts() + '.valid-button'"
              (click)="adviceChoice.emit(profileState())"
            />
          </div>
        </app-load-state>
        <p
          class="tq5-theme-p2 -mx-4 mt-auto -mb-4 rounded-b-[inherit] bg-grey-A400 px-4 py-2 text-center font-bold"
        >
          {{ texts() + '.card-advice.free-service' | translate }}
        </p>
      </section>
    </div>
  `,
})
export class FreeOrAdviceComponent {
  /** The prefix of its translation keys: each flow has its own wording. */
  readonly texts = input.required<string>();
  /**
   * Goes only into the title, as a parameter of its translation.
   */
  readonly productCode = input.required<string>();
  /**
   * Its button stands outside `app-load-state`, so this choice does not wait for the profile.
   */
  readonly soloChoice = output();
  /**
   * Carries the state as it stands at the moment of the click.
   */
  readonly adviceChoice = output<InvestorProfileState>();

  private readonly advice = inject(AdviceFacade);
  private readonly flow = inject(QuestionnaireFlow);
  /**
   * Undefined until the store emits, which `profileState` reads as "no profile".
   */
  private readonly hasProfile = toSignal(this.advice.hasAlreadyDefineInvestorProfile$);
  private readonly isScored = toSignal(this.advice.isProfileScored$);

  /** Until it is known, whoever has a profile would be sent to complete it. */
  protected readonly profile = loadOnVisit(() => this.flow.loadProfile());
  /**
   * Existence is asked first, so the score counts only when there is a profile. A profile whose
   * score is false or not yet known gives `HAS_NO_SCORED_PROFILE`.
   */
  protected readonly profileState = computed<InvestorProfileState>(() => {
    if (!this.hasProfile()) return 'HAS_NO_PROFILE';
    return this.isScored() ? 'HAS_SCORED_PROFILE' : 'HAS_NO_SCORED_PROFILE';
  });
  /**
   * With `texts` set to `x`, an existing but unscored profile gives
   * `x.card-advice.has-no-scored-profile`. The template appends `.paragraph-1` and
   * `.valid-button`, so each flow needs both texts for all three states.
   */
  protected readonly adviceTexts = computed(
    () => `${this.texts()}.card-advice.${ADVICE_TEXTS[this.profileState()]}`,
  );
}
