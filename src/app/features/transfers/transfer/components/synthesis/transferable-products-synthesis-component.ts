/*
 * Draws the summary of a transfer: what it leaves, where it goes, the timeline if there is one,
 * and the notes that apply. The parent's `recap` goes whole to both cards, so their figures have a
 * single source. Timeline and disvestment type come from the facade instead. When the parent also
 * passes a saved demand that can still be deleted, `savedAlert` composes a warning for the top of
 * the page.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, take } from 'rxjs';
import { ParisTime } from '@core/helpers/paris-time';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { LocalDateTimeFormatPipe } from '@design-system/formatters/local-date-time-format-pipe';
import { Texts } from '@design-system/formatters/texts';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import { Icon } from '@design-system/text/icon';
import { TransferTimelineTemplateComponent } from '@widgets/timeline/transfer-timeline-template-component';
import type { InvestmentChangeDemandVM } from '../../../models/transfer-demand';
import type { TransferRecap } from '../../builders/transfer-recap';
import { TransferableProductsFacade } from '../../data/transferable-products-facade';
import { TransferableProductsSynthesisIssuingCardComponent } from './transferable-products-synthesis-issuing-card-component';
import { TransferableProductsSynthesisReceivingCardComponent } from './transferable-products-synthesis-receiving-card-component';

const TEXTS = 'component.transferable-products.synthesis';

/**
 * The disvestment note is limited to FIFO and LIFO because the value becomes the end of a
 * translation key; with another value, or none yet, the paragraph is left out.
 */
@Component({
  selector: 'app-transferable-products-synthesis-component',
  imports: [
    AlertComponent,
    FocusContent,
    Icon,
    TransferableProductsSynthesisIssuingCardComponent,
    TransferableProductsSynthesisReceivingCardComponent,
    TransferTimelineTemplateComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (savedAlert(); as text) {
      <app-alert type="warning" [text]="text" />
    }
    <h2 class="tq5-component-heading m-0 px-1 text-xl">{{ '${TEXTS}.from-fund' | translate }}</h2>
    <app-transferable-products-synthesis-issuing-card-component [recap]="recap()" />
    <app-icon class="justify-self-center" name="arrow_downward" color="primary" />
    <h2 class="tq5-component-heading m-0 -mt-2 px-1 text-xl">{{ '${TEXTS}.to-fund' | translate }}</h2>
    <app-transferable-products-synthesis-receiving-card-component [recap]="recap()" />
    @if (timeline(); as rafters) {
      <app-transfer-timeline-template-component
        class="mt-4"
        [timeline]="rafters"
        [hasTriggerFloorValue]="recap().hasTriggerFloorValue"
      />
    }
    <app-focus-content class="mt-4" title="component.common.good-to-know">
      @if (disvestmentType() === 'FIFO' || disvestmentType() === 'LIFO') {
        <p>{{ '${TEXTS}.good-to-know.disvestment-type.' + disvestmentType() | translate }}</p>
      }
      @if (recap().hasUniqueFundIssuingOption) {
        <p>{{ '${TEXTS}.good-to-know.part-1' | translate }}</p>
      }
      <p>{{ '${TEXTS}.good-to-know.part-2' | translate }}</p>
    </app-focus-content>
  `,
})
export class TransferableProductsSynthesisComponent {
  readonly recap = input.required<TransferRecap>();
  readonly savedDemand = input<InvestmentChangeDemandVM>();

  /**
   * A pipe used as a service: `savedAlert` builds its text in the class, where the template's pipe
   * syntax isn't available.
   */
  private readonly dateTime = inject(LocalDateTimeFormatPipe);
  private readonly facade = inject(TransferableProductsFacade);
  private readonly texts = inject(Texts);

  /**
   * Undefined until the facade emits, which keeps the timeline off the page.
   */
  protected readonly timeline = toSignal(this.facade.timeline$);
  /** Kept once known: a save or a deletion empties the choice while the page is still on screen. */
  protected readonly disvestmentType = toSignal(this.facade.disvestmentType$.pipe(filter(Boolean), take(1)));
  /**
   * One opening sentence with three possible endings: the floor value notice, nothing more, or the
   * deletion deadline. The floor value is tested first, so a demand that has both a floor value
   * and a deadline gets the notice and no deadline.
   */
  protected readonly savedAlert = computed(() => {
    const demand = this.savedDemand();
    if (!demand?.isDeletable) return undefined;
    // Compared with undefined, so a floor value of 0 still counts as one.
    const hasFloorValue = demand.floorValue !== undefined;
    // A demand without a time of day shows its date alone. The floor value suffix goes in as an
    // argument, so the translation decides where it stands in the sentence.
    const current = this.texts.get(`${TEXTS}.saved-alert.current`, {
      dateTime: demand.hasDateTime ? this.dateTime.transform(demand.date) : demand.date.format('L'),
      demandSuffix: hasFloorValue ? this.texts.get(`${TEXTS}.saved-alert.floor-value-suffix`) : '',
    });
    if (hasFloorValue)
      return current + this.texts.get('component.transferable-products.floor-value.notice.saved');
    if (!demand.deadline) return current;
    // Date and time are formatted separately through `ParisTime`, then joined by a translated
    // pattern, which leaves their order to the language.
    const deadlineDateTime = this.texts.get('component.common.date-time', {
      date: ParisTime.format(demand.deadline, 'L'),
      time: ParisTime.format(demand.deadline, 'LT'),
    });
    return current + this.texts.get(`${TEXTS}.saved-alert.deletion`, { deadlineDateTime });
  });
}
