/*
 * Explains the request inside an expandable card and forwards each change of its checkbox to the
 * facade as a plain boolean. The data flows one way, from the local control to the facade. The
 * panel's expanded state picks the header's label and plays no part in the request.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Checkbox } from '@design-system/inputs/checkbox';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { RedemptionFacade } from '../../data/redemption-facade';

/**
 * Interpolated when the class is defined, so the finished template holds complete literal keys.
 * They stand inside single quotes in the template's expressions, so a single quote in this value
 * would break them.
 */
const TEXTS = 'component.redemption.tax-exemption';
/**
 * Built from TEXTS, so it must come after it. A key such as '${MORE}.hide' ends up as
 * 'component.redemption.tax-exemption.more-info.hide'.
 */
const MORE = `${TEXTS}.more-info`;

/** The optional request that no income tax be withheld. Its box lies below the conditions, so that they are read. */
@Component({
  selector: 'app-redemption-tax-exemption-component',
  imports: [Checkbox, ExpansionCard, ExternalLinks, TranslatePipe],
  host: { class: 'block border-t border-(--app-line) pt-6' },
  template: `
    <h3 class="tq5-component-heading mb-1" aria-level="2">{{ '${TEXTS}.title' | translate }}</h3>
    <p class="soft">{{ '${TEXTS}.subtitle' | translate }}</p>
    <p class="my-3 rounded-md bg-info-200 p-4" [appExternalLinks]="'${TEXTS}.info' | translate"></p>
    <app-expansion-card #panel="cdkAccordionItem">
      <p app-expansion-card-header class="font-semibold text-primary-600">
        {{ (panel.expanded ? '${MORE}.hide' : 'component.common.more-info') | translate }}
      </p>
      <div class="grid grid-cols-1 gap-2 pt-2">
        <h4 class="tq5-component-heading mb-0" aria-level="3">{{ '${MORE}.how.title' | translate }}</h4>
        <p [appExternalLinks]="'${MORE}.how.explanation-1' | translate"></p>
        <p>{{ '${MORE}.how.explanation-2' | translate }}</p>
        <div class="soft italic">
          <p class="font-bold">{{ '${MORE}.how.example-title' | translate }}</p>
          <p>{{ '${MORE}.how.example-1' | translate }}</p>
          <p>{{ '${MORE}.how.example-2' | translate }}</p>
        </div>
        <h4 class="tq5-component-heading mt-3 mb-0" aria-level="3">
          {{ '${MORE}.eligibility.title' | translate }}
        </h4>
        <p>{{ '${MORE}.eligibility.explanation' | translate }}</p>
        <ul class="list-disc pl-5">
          <li>{{ '${MORE}.eligibility.value-1' | translate }}</li>
          <li>{{ '${MORE}.eligibility.value-2' | translate }}</li>
        </ul>
        <app-checkbox
          class="mt-2"
          variant="p2"
          label="${TEXTS}.checkbox-label"
          [control]="exemption"
          [outline]="true"
        />
      </div>
    </app-expansion-card>
  `,
})
export class RedemptionTaxExemptionComponent {
  /**
   * The initial false is not announced, since valueChanges emits on later changes only. The
   * control is nullable, so its value type is boolean or null.
   */
  protected readonly exemption = new FormControl(false);

  constructor() {
    const facade = inject(RedemptionFacade);
    // Without an argument, takeUntilDestroyed() needs an injection context, which the constructor
    // provides; the subscription ends with the component. The double negation turns null into
    // false, so the facade receives true or false and no third value.
    this.exemption.valueChanges
      .pipe(takeUntilDestroyed())
      .subscribe((isTicked) => facade.setTaxExemptionDemand(!!isTicked));
  }
}
