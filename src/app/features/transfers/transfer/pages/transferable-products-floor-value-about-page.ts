/*
 * Shows the shared explanation of the floor value in the page layout and hands it two translated
 * texts of the transfer, the type of demand and the answer about several funds; it holds no state.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageLayout } from '@design-system/page/page-layout';
import { FloorValueAboutComponent } from '@widgets/floor-value/floor-value-about-component';

const TEXTS = 'component.transferable-products.floor-value-about';

@Component({
  selector: 'app-transferable-products-floor-value-about-page',
  imports: [FloorValueAboutComponent, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <app-floor-value-about-component
        [demandType]="'${TEXTS}.demand-type' | translate"
        [multipleFundsAnswer]="'${TEXTS}.multiple-funds-answer' | translate"
      />
    </app-page-layout>
  `,
})
export class TransferableProductsFloorValueAboutPage {}
