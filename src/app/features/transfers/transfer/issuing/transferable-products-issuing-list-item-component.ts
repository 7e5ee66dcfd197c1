/*
 * Shows the fund cards of a plan, directly or inside the first of two tabs. The tabs appear only
 * when the plan has groups, and both layouts draw the same funds template, so a change to the fund
 * list belongs in that one place. Fund cards write the selection themselves, while a press on a
 * group selects nothing and only emits the group for the hosts to open.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import type { TransferableProductVM } from '../../models/transfer-options';
import { getOptionsByCompartment, type OptionsByDetails } from './options-by-details';
import { TransferableProductsIssuingFundMobileCardComponent } from './transferable-products-issuing-fund-mobile-card-component';
import { TransferableProductsIssuingOptionsByDetailsCardComponent } from './transferable-products-issuing-options-by-details-card-component';

/**
 * Interpolated into the template as well as used in groupsLabel, so it must stay a constant that
 * the Angular compiler can resolve.
 */
const FILTERS = 'component.transferable-products.issuing.selection-filter';

/** The options of a plan and, where they are split, a second tab with their groups. */
@Component({
  selector: 'app-transferable-products-issuing-list-item-component',
  imports: [
    NgTemplateOutlet,
    Tab,
    Tabs,
    TransferableProductsIssuingFundMobileCardComponent,
    TransferableProductsIssuingOptionsByDetailsCardComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (groups().length) {
      <app-tabs class="[&>.tabs]:mb-3 [&>.tabs]:rounded-md [&>.tabs]:px-0" [fitted]="true">
        <app-tab [label]="'${FILTERS}.all' | translate"><ng-container [ngTemplateOutlet]="funds" /></app-tab>
        <app-tab [label]="groupsLabel() | translate">
          <div class="grid grid-cols-1 gap-3">
            @for (group of groups(); track group.id) {
              <app-transferable-products-issuing-options-by-details-card-component
                [product]="product()"
                [options]="group"
                [selectedUnit]="selectedUnit()"
                (click)="detailsOptionsNavigate.emit(group)"
              />
            }
          </div>
        </app-tab>
      </app-tabs>
    } @else {
      <ng-container [ngTemplateOutlet]="funds" />
    }
    <ng-template #funds>
      <div class="grid grid-cols-1 gap-3">
        @for (option of product().options; track option.selectionId) {
          <app-transferable-products-issuing-fund-mobile-card-component
            [option]="option"
            [selectedUnit]="selectedUnit()"
          />
        }
      </div>
    </ng-template>
  `,
})
export class TransferableProductsIssuingListItemComponent {
  readonly product = input.required<TransferableProductVM>();
  readonly selectedUnit = input<ContextUnit>(ContextUnit.EUR);
  readonly detailsOptionsNavigate = output<OptionsByDetails>();

  /**
   * A plan without groups gives an empty list, whose length of 0 picks the layout without tabs.
   */
  protected readonly groups = computed((): OptionsByDetails[] => this.product().optionsByDetails ?? []);
  /**
   * The first group speaks for all of them: if it is a compartment the second tab is named after
   * compartments, otherwise after availability dates. The template reads this only when there is
   * at least one group, so the first element exists by then.
   */
  protected readonly groupsLabel = computed(() =>
    getOptionsByCompartment(this.groups()[0])
      ? `${FILTERS}.by-compartment`
      : `${FILTERS}.by-availability-date`,
  );
}
