import { CdkAccordion } from '@angular/cdk/accordion';
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';
import { ArchiveTaxesNote } from './archive-taxes-note';
import { SavingEstimateBase } from './saving-estimate-base';
import { SavingEstimateItemComponent } from './saving-estimate-item';

/** The items of the estimate as an accordion, outside the phone app. */
@Component({
  selector: 'app-saving-estimate',
  imports: [
    AlertComponent,
    ArchiveTaxesNote,
    CdkAccordion,
    ExpansionCard,
    SavingEstimateItemComponent,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @if (getEmployeePayTaxes()) {
      <cdk-accordion class="grid grid-cols-1 gap-3">
        @for (group of plans(); track group.plan) {
          <h3 class="tq5-component-heading mx-1 mt-4 mb-0">{{ getPlanTitle(group.plan) | translate }}</h3>
          @for (item of group.items; track item.type) {
            <app-expansion-card (opened)="onPlanItemClick(item)">
              <p app-expansion-card-header class="font-semibold">{{ item.title ?? '' | translate }}</p>
              <app-saving-estimate-item [type]="item.type" (archiveTaxesClick)="onArchiveTaxesClick()" />
            </app-expansion-card>
          }
        }
      </cdk-accordion>
      <app-archive-taxes-note (linkClick)="onArchiveTaxesClick()" />
    } @else {
      <app-alert type="info" text="component.saving-estimate.labels.no-tax" />
    }
  `,
})
export class SavingEstimate extends SavingEstimateBase {}
