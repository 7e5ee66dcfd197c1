/*
 * Draws an outlined button that hands its click to the header's back action, so it needs no
 * address of its own and follows the header of the page that shows it.
 */
import { Component, inject } from '@angular/core';
import { HeaderActions } from '@core/navigation/header-actions';
import { Button } from '@design-system/buttons/button';

/** Leads back to the theme, where the products are chosen. */
@Component({
  selector: 'app-other-product-button',
  imports: [Button],
  host: { class: 'grid' },
  template: `
    <app-button
      variant="outline"
      icon="chevron_left"
      label="page.retirement.info.mobile.other-product"
      (click)="header.back()"
    />
  `,
})
export class OtherProductButton {
  protected readonly header = inject(HeaderActions);
}
