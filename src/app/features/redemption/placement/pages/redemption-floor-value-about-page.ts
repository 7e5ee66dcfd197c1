/*
 * Frames the explanation of floor values with the words of a redemption. The answer on multiple
 * funds is passed on as a key, while the demand type is translated here before it is handed over.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PageLayout } from '@design-system/page/page-layout';
import { FloorValueAboutComponent } from '@widgets/floor-value/floor-value-about-component';

@Component({
  selector: 'app-redemption-floor-value-about-page',
  imports: [FloorValueAboutComponent, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <app-floor-value-about-component
        multipleFundsAnswer="component.redemption.floor-value-about.multiple-funds-answer"
        [demandType]="'component.redemption.floor-value-about.demand-type' | translate"
      />
    </app-page-layout>
  `,
})
export class RedemptionFloorValueAboutPage {}
