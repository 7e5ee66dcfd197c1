/*
 * Renders a link with a label and style chosen by the parent, and opens the partnership
 * explanation in a closable dialog when it is clicked.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { Link } from '@design-system/links/link';
import { AggregationPartnershipInfoDialogComponent } from './aggregation-partnership-info-dialog-component';

/** Opens the explanation of the partnership with the provider. */
@Component({
  selector: 'app-partnership-link',
  imports: [Link, TranslatePipe],
  host: { class: 'block w-fit max-w-full' },
  template: `
    <app-link weight="bold" icon="tq5:link" [variant]="variant()" (click)="open()">{{
      label() | translate
    }}</app-link>
  `,
})
export class PartnershipLink {
  /**
   * A translation key; the template translates it, so parents shouldn't do so beforehand.
   */
  readonly label = input.required<string>();
  readonly variant = input<'p1' | 'p2'>('p1');

  private readonly dialogs = inject(DialogHelper);

  /**
   * The dialog component takes no inputs, so its class and a title key are enough, and the same
   * explanation opens wherever the link is placed.
   */
  protected open(): void {
    this.dialogs.showClosableDialog({
      component: AggregationPartnershipInfoDialogComponent,
      title: 'component.aggregator.onboarding.aggregation-partner-info.more-info.title',
    });
  }
}
