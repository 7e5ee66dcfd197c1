import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { DetailLinkCard } from '@design-system/cards/detail-link-card';
import { homeCardTrace } from '../builders/chart-traces';
import { SavingOriginDetailViewModel } from '../origin/builders/saving-origin-detail-view-model';
import { SavingOriginGraph } from '../origin/components/saving-origin-graph';
import type { SavingOriginDetail } from '../origin/models/saving-origin';

/** Where the savings come from, for the home page. Insurers give no details, so their plans turn the link off. */
@Component({
  selector: 'app-saving-origin-card',
  imports: [DetailLinkCard, SavingOriginGraph],
  host: { class: 'block' },
  template: `
    <app-detail-link-card [hasLink]="getShowDetailLink()" (pressed)="press()">
      <app-saving-origin-graph [savingOriginDetail]="savingOriginDetail()" [showTitle]="false" />
    </app-detail-link-card>
  `,
})
export class SavingOriginCard {
  readonly savingOriginDetail = input<SavingOriginDetail | null>();
  readonly hasInsuranceProducts = input(false);
  /** Has no effect: the graph asks `SavingFacade`. */
  readonly hasPer = input<boolean>();
  readonly cardClick = output();

  private readonly bus = inject(EventBus);
  private readonly media = inject(MediaProvider);
  private readonly origins = inject(SavingOriginDetailViewModel);

  protected readonly getShowDetailLink = computed(
    () => !this.hasInsuranceProducts() && this.origins.hasSavingByOrigin(this.savingOriginDetail()),
  );

  /** A tap that opens nothing is traced too. */
  protected press(): void {
    if (this.getShowDetailLink()) this.cardClick.emit();
    if (this.media.isAppMobile()) this.bus.publish('ACTION', homeCardTrace('origine epargne en detail'));
  }
}
