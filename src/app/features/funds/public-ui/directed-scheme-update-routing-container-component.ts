/*
 * Connects the state of the directed scheme facade to the page frame. A visit starts the load.
 * Placeholders stand in until the data is loaded and a product is known, then the template shows
 * the insurance variant or the ordinary one. Validation is offered as the frame's primary action
 * in the phone app and as a sticky footer elsewhere, and both end in `validate`, which calls the
 * facade method for the same variant.
 */
import { Component, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import { MediaProvider } from '@core/context/media-provider';
import { onEachVisit } from '@core/page/on-each-visit';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { PageLayout } from '@design-system/page/page-layout';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, finalize } from 'rxjs';
import { DirectedSchemeUpdateContainerComponent } from '../directed-schemes/components/directed-scheme-update-container-component';
import { DirectedSchemeUpdateHeaderComponent } from '../directed-schemes/components/directed-scheme-update-header-component';
import { DirectedSchemeUpdateValidationFooterComponent } from '../directed-schemes/components/directed-scheme-update-validation-footer-component';
import { DirectedSchemeCompulsoryPaymentComponent } from '../directed-schemes/components/insurer/directed-scheme-compulsory-payment-component';
import { InsuranceRelatedDirectedSchemeUpdateContainerComponent } from '../directed-schemes/components/insurer/insurance-related-directed-scheme-update-container-component';
import { DirectedSchemeFacade } from '../directed-schemes/data/directed-scheme-facade';
import { DirectedSchemeTracer } from '../directed-schemes/data/directed-scheme-tracer';

/**
 * The screen that changes the management mode or the retirement date of one product: a host page's whole content,
 * frame included. The page before calls `selectProduct`; the host leaves with `followSchemeUpdate`.
 */
@Component({
  selector: 'app-directed-scheme-update-routing-container-component',
  imports: [
    DirectedSchemeCompulsoryPaymentComponent,
    DirectedSchemeUpdateContainerComponent,
    DirectedSchemeUpdateHeaderComponent,
    DirectedSchemeUpdateValidationFooterComponent,
    InsuranceRelatedDirectedSchemeUpdateContainerComponent,
    PageLayout,
    TranslatePipe,
  ],
  host: { class: 'flex min-h-0 flex-1 flex-col' },
  template: `
    <app-page-layout
      [primaryAction]="allowValidation() && isAppMobile ? validateAction : undefined"
      [stickyFooterContent]="allowValidation() && !isAppMobile ? webFooter : undefined"
    >
      @if (!isAppMobile) {
        <app-directed-scheme-update-header-component class="mb-4" />
      }
      @if (isLoaded() && product(); as product) {
        <fieldset class="m-0 min-w-0 border-0 p-0" [disabled]="isWriting()">
          @if (product.isInsurance) {
            <div class="flex flex-col gap-7 md:flex-row md:items-start md:gap-4">
              <app-insurance-related-directed-scheme-update-container-component class="min-w-0 flex-1" />
              <app-directed-scheme-compulsory-payment-component
                class="md:w-3/10"
                [selectedSchemeProduct]="product"
              />
            </div>
          } @else {
            <app-directed-scheme-update-container-component />
          }
        </fieldset>
      } @else {
        <div
          class="grid gap-3"
          role="progressbar"
          [attr.aria-label]="'component.common.waiting-treatment.default-message' | translate"
        >
          <div class="shimmer h-4"></div>
          <div class="shimmer mb-4 h-4 w-3/4"></div>
          <div class="shimmer h-44 rounded-lg"></div>
          <div class="shimmer h-44 rounded-lg"></div>
        </div>
      }
    </app-page-layout>
    <ng-template #webFooter>
      <app-directed-scheme-update-validation-footer-component
        (cancelValidation)="facade.loadInitialDataWithSelectedProductIfDataNotLoaded(true)"
        (confirmValidation)="validate()"
      />
    </ng-template>
  `,
})
export class DirectedSchemeUpdateRoutingContainerComponent {
  protected readonly facade = inject(DirectedSchemeFacade);
  private readonly tracer = inject(DirectedSchemeTracer);
  /**
   * Read only in callbacks: a required view child throws when it is read before the view exists,
   * so the constructor must not call it directly.
   */
  private readonly frame = viewChild.required(PageLayout);

  /**
   * A plain boolean, read once. The template, the choice between action and footer, and the
   * scrolling below all rely on it staying the same for the life of the component.
   */
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  /**
   * Disables the fieldset around the schemes, and with it the form controls inside, so the choice
   * cannot change while a write is under way.
   */
  protected readonly isWriting = inject(QueryProgressIndicator).isWriting;
  /**
   * Undefined until the stream first emits, which counts as not loaded and shows the placeholders.
   * In the same way, `allowValidation` offers no button before its first value.
   */
  protected readonly isLoaded = toSignal(this.facade.directedSchemeDataLoaded$);
  protected readonly product = toSignal(this.facade.selectedSchemeProduct$);
  protected readonly allowValidation = toSignal(this.facade.allowValidation$);
  /**
   * One instance serves the whole life of the component, and the template only passes it on or
   * withholds it. The arrow function reads the product at the click, not now.
   */
  protected readonly validateAction = new ButtonConfig({
    label: 'component.common.i-valid',
    onClick: () => this.validate(),
  });

  constructor() {
    // The load starts before the stream is returned. On a return visit the facade may keep what it
    // has, since the call does not pass the `true` that the footer's cancel uses to force a
    // reload.
    onEachVisit(() => {
      this.facade.loadInitialDataWithSelectedProductIfDataNotLoaded();
      // Scrolls to the top on success outside the phone app, where the filter lets the alerts
      // through. `finalize` runs on completion, error and unsubscription alike, so the load is
      // cancelled however the visit's stream ends.
      return this.facade.updateSuccessAlerts$.pipe(
        filter((success) => !!success && !this.isAppMobile),
        finalize(() => this.facade.cancelLoad()),
      );
    }).subscribe(() => this.frame().scrollToTop());
  }

  protected validate(): void {
    // Read once, so that the trace and the branch below concern the same product. The trace goes
    // out before the update starts and so records the attempt, whatever its outcome.
    const product = this.product();
    this.tracer.view('VALIDATE_MODIFICATION_NAVIGATION', product?.traceParams);
    // Must follow the same `isInsurance` test as the template, or the facade would validate the
    // variant that is not on screen.
    if (product?.isInsurance) this.facade.validateInsuranceRelatedDirectedSchemeUpdate();
    else this.facade.validateDirectedSchemeUpdate();
  }
}
