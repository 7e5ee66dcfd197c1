/*
 * Turns three store streams into a card: profile type, situation and risk become signals, and two
 * computed values derive the image address and the translation keys from them. The type governs
 * the whole card, as the template draws nothing until `summary` has a value. Within the card, each
 * explanation appears only when its own code is known.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { AdviceFacade } from '../data/advice-facade';

/**
 * Prefix of the keys that the class builds. The template writes its own keys in full, so a renamed
 * prefix has to be changed in both places.
 */
const TEXTS = 'component.advice.completed-profile';

/** The investor profile that the store holds, on a gauge and in words. Without a type there is no card. */
@Component({
  selector: 'app-completed-profile-component',
  imports: [ExternalLinks, Heading, Icon, Paragraph, TranslatePipe],
  host: { class: '@container block' },
  template: `
    @if (summary(); as summary) {
      <div
        class="tq5-component-completed-profile-result tq5-theme-layer-xs grid h-full grid-cols-1 gap-6 p-4 md:p-6 @xl:grid-cols-3"
      >
        <div class="flex flex-col items-center justify-center">
          <img
            class="mt-2 mb-3 w-48 max-w-full"
            width="192"
            height="108"
            [src]="summary.gauge"
            [alt]="'component.advice.completed-profile.alt-image' | translate"
          />
          <app-paragraph align="center" color="grey">
            {{ 'component.advice.completed-profile.your-profile' | translate }}
          </app-paragraph>
          <app-heading
            class="tq5-component-completed-profile-result-type [&>*]:my-0"
            variant="h2"
            align="center"
            color="purple"
          >
            {{ summary.label | translate }}
          </app-heading>
          <app-paragraph align="center" variant="p2" color="grey">{{
            summary.scale | translate
          }}</app-paragraph>
        </div>
        <div
          class="grid gap-5 border-t border-(--app-line) pt-6 @xl:col-span-2 @xl:border-t-0 @xl:border-l @xl:pt-0 @xl:pl-6"
        >
          @for (block of explanations(); track block.title) {
            <div>
              <div class="mb-1 flex items-center gap-2">
                <app-icon color="purple" [name]="block.icon" />
                <app-paragraph class="min-w-0" weight="bold">{{ block.title | translate }}</app-paragraph>
              </div>
              <app-paragraph><span [appExternalLinks]="block.text | translate"></span></app-paragraph>
            </div>
          }
        </div>
      </div>
    }
  `,
})
export class CompletedProfileComponent {
  private readonly facade = inject(AdviceFacade);
  /**
   * Without an initial value `toSignal` gives undefined until the stream emits, which the computed
   * values treat like a missing code. It also ends the subscription when the component is
   * destroyed.
   */
  private readonly type = toSignal(this.facade.profileType$);
  private readonly situation = toSignal(this.facade.situation$);
  private readonly risk = toSignal(this.facade.risk$);

  /**
   * The type is lowercased for the image file only: `ABC` gives `gauge_profile_abc.svg`, but the
   * keys keep `ABC` as it is.
   */
  protected readonly summary = computed(() => {
    const type = this.type();
    if (!type) return undefined;
    return {
      gauge: EnvironmentHelper.getImagesUrl(`gauge_profile_${type.toLowerCase()}.svg`),
      label: `${TEXTS}.profile.${type}.label`,
      scale: `${TEXTS}.profile.${type}.scale`,
    };
  });
  /**
   * An entry without a code becomes an empty array, which `flatMap` drops, and the others keep
   * this order. The profile needs a suffix because several texts lie under its code (`label`,
   * `scale`, `description`), whereas the code of a situation or a risk is itself the last part of
   * the key. The titles differ by subject, which the template relies on to track the blocks.
   */
  protected readonly explanations = computed(() =>
    [
      { icon: 'tq5:form-checked', subject: 'profile', code: this.type(), suffix: '.description' },
      { icon: 'tq5:profile', subject: 'situation', code: this.situation(), suffix: '' },
      { icon: 'tq5:money-curve', subject: 'risk', code: this.risk(), suffix: '' },
    ].flatMap(({ icon, subject, code, suffix }) =>
      code
        ? {
            icon,
            title: `${TEXTS}.${subject}.explanations-label`,
            text: `${TEXTS}.${subject}.${code}${suffix}`,
          }
        : [],
    ),
  );
}
