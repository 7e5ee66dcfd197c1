/*
 * Loads the offer and shows the form that splits the amount, with its button in the page's sticky
 * footer. That button lies outside the form, so it reaches the container through a view query to
 * read its validity and submit it. The container answers with events, and these lead to the next
 * page. The footer appears only once an offer is there and no message is blocking.
 */
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { loadOnVisit, type PageLoad } from '@core/page/load-on-visit';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { LoadState } from '@design-system/feedback/load-state';
import { PageLayout } from '@design-system/page/page-layout';
import { boAddress } from '../../builders/bo-address';
import { BoFacade } from '../../data/bo-facade';
import type { BoPlace } from '../../models/bo-place';
import { BoMixedContainer } from '../components/bo-mixed-container';
import { injectReplyMessages } from '../data/bo-reply-messages';

@Component({
  selector: 'app-bo-response-mixed-page',
  imports: [BoMixedContainer, CmsMessages, LoadState, PageLayout, ValidateButtonComponent],
  template: `
    @let allocation = bo();
    @let place = offer.value();
    <app-page-layout [stickyFooterContent]="place && !messages()?.isBlocking ? footer : undefined">
      <app-cms-messages [contributionAlerts]="messages()" [spacing]="true">
        <app-load-state [load]="offer">
          @if (allocation && place) {
            <app-bo-mixed-container
              [bo]="allocation"
              [boOption]="place"
              [tmi]="tmi()"
              (validateInput)="validateInputAndGoToPlace()"
              (updateSimulation)="updateSimulationNavigation()"
            />
          }
        </app-load-state>
      </app-cms-messages>
    </app-page-layout>
    <ng-template #footer>
      <app-validate-button-component
        label="component.common.i-continue"
        [disabled]="container()?.isFormInvalid() ?? true"
        (validate)="container()?.submitForm()"
      />
    </ng-template>
  `,
})
export class BoResponseMixedPage {
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);

  /**
   * Undefined until both the allocation and the offer are there, since the container is rendered
   * only then. The button stays disabled meanwhile through its `?? true` fallback.
   */
  protected readonly container = viewChild(BoMixedContainer);
  protected readonly bo = toSignal(this.facade.getBo$);
  /**
   * `requireSync` makes Angular throw if the stream does not emit at once on subscription, so
   * `getTmi$` must hold a current value.
   */
  protected readonly tmi = toSignal(this.facade.getTmi$, { requireSync: true });
  protected readonly messages = injectReplyMessages();
  /** Loaded once: a failure on coming back would take the typed split away. */
  protected readonly offer: PageLoad<BoPlace | null> = loadOnVisit(() => {
    // A null offer counts as not loaded, so the next visit asks for it again.
    const loaded = this.offer.value();
    return loaded ? of(loaded) : this.facade.loadBoOptionAndSetBoPlace();
  });

  /**
   * Reached through the container's `validateInput` event, not straight from the button, which
   * only calls `submitForm`.
   */
  protected validateInputAndGoToPlace(): void {
    void this.pages.forward(boAddress('PLACE', !!this.bo()?.mandatory));
  }

  protected updateSimulationNavigation(): void {
    void this.pages.forward(boAddress('TAX_SIMULATION_MIXED', !!this.bo()?.mandatory));
  }
}
