/*
 * Shows the floor value explanation once, worded for a withdrawal.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FloorValueAboutComponent } from '@widgets/floor-value/floor-value-about-component';
import { GalleryState } from '../state';

/**
 * The answer is passed as a translation key but the demand type as text already translated, so the
 * two inputs are not interchangeable.
 */
@Component({
  imports: [FloorValueAboutComponent, GalleryState, TranslatePipe],
  template: `
    <app-gallery-state name="For a withdrawal">
      <app-floor-value-about-component
        multipleFundsAnswer="component.redemption.floor-value-about.multiple-funds-answer"
        [demandType]="'component.redemption.floor-value-about.demand-type' | translate"
      />
    </app-gallery-state>
  `,
})
export default class FloorValueSection {}
