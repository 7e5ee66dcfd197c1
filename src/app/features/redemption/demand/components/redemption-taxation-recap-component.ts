/*
 * Combines the savings asked for with the input mode into a flat list of product and compartment
 * entries, and explains the taxation from that list. The product names and the employee savings
 * compartment are derived from the same list, so they follow whichever facade stream emits.
 * Employee savings share one paragraph that names their products, while voluntary and mandatory
 * payments get a paragraph per entry. Without entries nothing is rendered, and the host's
 * empty:hidden class removes its box.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { RedemptionFacade } from '../../data/redemption-facade';
import { isVoluntary } from '../../rules/savings-tree';
import {
  buildEmployeeSavingsProductList,
  buildTaxationEntries,
  isEmployeeSavingPayment,
  isMandatoryPayment,
} from '../builders/taxation';
import { RedemptionTaxationTooltipComponent } from './redemption-taxation-tooltip-component';

const TEXTS = 'component.redemption.taxation.recap';

/** How the gains of each kind of savings in the demand are taxed. */
@Component({
  selector: 'app-redemption-taxation-recap-component',
  imports: [ContextNumberPipe, ExternalLinks, RedemptionTaxationTooltipComponent, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @if (flatSavingCompartments().length) {
      <h3 class="tq5-component-heading mb-3" aria-level="2">{{ '${TEXTS}.title' | translate }}</h3>
      <div class="tq5-theme-layer-xs grid grid-cols-1 gap-4 p-4">
        @if (employeeSavingCompartment(); as compartment) {
          <p>
            <strong class="block">{{
              '${TEXTS}.savings' | translate: { productList: productList() }
            }}</strong>
            <span class="flex items-baseline">
              <span [appExternalLinks]="'${TEXTS}.gain-social-contribution' | translate"></span>
              <app-redemption-taxation-tooltip-component [compartment]="compartment" />
            </span>
          </p>
        }
        @for (entry of flatSavingCompartments(); track entry.compartment.id) {
          @let product = entry.product;
          @if (isVoluntaryPayment(entry.compartment)) {
            @let rate = entry.compartment.taxation?.pfuRate ?? 0;
            @let gains = rate > 0 ? '${TEXTS}.gain-pfu-contribution' : '${TEXTS}.gain-social-contribution';
            <p>
              <strong class="block">{{ '${TEXTS}.voluntary-payments' | translate: { product } }}</strong>
              <span
                [appExternalLinks]="gains | translate: { contributionRate: rate | contextNumber: '1.0-2' }"
              ></span>
            </p>
          } @else if (isMandatoryPayment(entry.compartment)) {
            <p>
              <strong class="block">{{ '${TEXTS}.mandatory-payments' | translate: { product } }}</strong>
              <span class="flex items-baseline">
                <span [appExternalLinks]="'${TEXTS}.gain-social-contribution' | translate"></span>
                <app-redemption-taxation-tooltip-component [compartment]="entry.compartment" />
              </span>
            </p>
          }
        }
        @if (savings()?.importantNoteAboutTax; as note) {
          <p class="rounded-md bg-warning-200 p-3">
            <strong class="block text-warning-700">{{ '${TEXTS}.important' | translate }}</strong>
            {{ note }}
          </p>
        }
      </div>
    }
  `,
})
export class RedemptionTaxationRecapComponent {
  /**
   * Must stay above the toSignal() fields: initialisers run in order, and those read the facade.
   */
  private readonly facade = inject(RedemptionFacade);
  /**
   * Undefined as long as the stream has not emitted, and handed to buildTaxationEntries() as such.
   */
  private readonly inputMode = toSignal(this.facade.redemptionInputMode$);

  /**
   * A template reaches class members only, so the imported predicates are exposed as fields. For a
   * voluntary payment, a missing taxation or pfuRate counts as 0 and selects the social
   * contribution text; a rate of 12.8, for instance, selects the pfu text.
   */
  protected readonly isVoluntaryPayment = isVoluntary;
  protected readonly isMandatoryPayment = isMandatoryPayment;
  protected readonly savings = toSignal(this.facade.askedSavingData$);
  /**
   * An empty list stands in until the savings arrive. The mode decides what is listed: with the
   * plans of demand.spec.ts, QUALIFIED keeps the compartments with 10 and 40 asked, TOTAL_LOCKED
   * only the one with 100 locked.
   */
  protected readonly flatSavingCompartments = computed(() =>
    buildTaxationEntries(this.savings()?.redeemableSavings ?? [], this.inputMode()),
  );
  /**
   * Gives one text such as "(PEE, PER)" for the paragraph's heading, or undefined when no entry is
   * an employee saving.
   */
  protected readonly productList = computed(() =>
    buildEmployeeSavingsProductList(this.flatSavingCompartments()),
  );
  /**
   * The shared paragraph has a single tooltip, which shows the taxation of the first match.
   * Without a match this is undefined and the paragraph is left out.
   */
  protected readonly employeeSavingCompartment = computed(() =>
    this.flatSavingCompartments()
      .map(({ compartment }) => compartment)
      .find(isEmployeeSavingPayment),
  );
}
