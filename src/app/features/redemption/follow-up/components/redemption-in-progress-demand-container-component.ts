/*
 * Presents the demand in progress with its timeline, its deleted floor values and the actions its
 * flags permit. The demand and the confirmation message are read from the facade, so a change made
 * in an overlay shows up here without a direct link. Deleting the demand is asked for on the
 * facade, while editing and deleting floor values are signalled to the parent. When a confirmation
 * appears, an effect scrolls it into view.
 */
import { afterRenderEffect, Component, computed, ElementRef, inject, output, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, take } from 'rxjs';
import { RedemptionTraces } from '@core/analytics/catalogue/redemption-traces';
import { TraceService } from '@core/analytics/trace-service';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { Carousel } from '@design-system/carousel/carousel';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { InProgressDemandViewModel } from '../../builders/in-progress-demand-view-model';
import { RedemptionFacade } from '../../data/redemption-facade';
import { RedemptionDeletedFloorValueCardComponent } from './redemption-deleted-floor-value-card-component';
import { RedemptionInProgressDemandInfoContainerComponent } from './redemption-in-progress-demand-info-container-component';
import { RedemptionTimelineContainer } from './redemption-timeline-container';

/**
 * The overlays that delete the demand and its floor values build their keys on the same prefix, so
 * moving this group of translations affects them too.
 */
const TEXTS = 'component.redemption.redemption-in-progress-demand';

/** The demand in progress, its steps, and what the keeper still allows to be done to it. */
@Component({
  selector: 'app-redemption-in-progress-demand-container-component',
  imports: [
    AlertComponent,
    Button,
    Carousel,
    Heading,
    Link,
    LocalDateFormatPipe,
    RedemptionDeletedFloorValueCardComponent,
    RedemptionInProgressDemandInfoContainerComponent,
    RedemptionTimelineContainer,
    TranslatePipe,
  ],
  template: `
    @if (demand(); as demand) {
      <app-heading class="[&>*]:mt-0 [&>*]:mb-4" variant="h2">{{
        '${TEXTS}.subtitle' | translate
      }}</app-heading>
      @if (alertMessage(); as message) {
        <app-alert class="mb-3 scroll-mt-20" #confirmation alertType="VALID" [text]="message" />
      }
      <app-redemption-in-progress-demand-info-container-component [demandVM]="demand" />
      @if (demand.isEditable) {
        <app-link class="mt-4 block" variant="p1" icon="edit" (click)="goToRedemptionHome.emit()">{{
          '${TEXTS}.edit' | translate
        }}</app-link>
      }
      <app-redemption-timeline-container class="mt-7" />

      @if (demand.floorValueDeletionDate; as asked) {
        @let moment = { date: asked | localDateFormat, time: asked | localDateFormat: '' : 'LT' };
        <app-heading class="mt-7 block [&>*]:mb-2" variant="h3">
          {{ '${TEXTS}.deleted-floor-values.title' | translate }}
        </app-heading>
        <p class="mb-3">
          {{ '${TEXTS}.deleted-floor-values.deletion-asked' | translate: moment }}
          {{ '${TEXTS}.deleted-floor-values.deletion-info' | translate }}
        </p>
        <app-carousel [items]="deletedFloorValues()" [disablePagination]="deletedFloorValues().length < 2">
          <ng-template>
            @for (option of deletedFloorValues(); track $index) {
              <div><app-redemption-deleted-floor-value-card-component [investmentOption]="option" /></div>
            }
          </ng-template>
        </app-carousel>
      }

      <p class="soft mt-7">
        {{
          (demand.isDeletable ? '${TEXTS}.wait-or-delete-to-recreate-info' : '${TEXTS}.wait-to-recreate-info')
            | translate
        }}
      </p>
      <div class="mt-4 grid grid-cols-1 gap-3 md:flex md:flex-wrap">
        @if (demand.isDeletable) {
          <app-button variant="outline" label="${TEXTS}.delete" (click)="facade.askToDeleteDemand()" />
        }
        @if (demand.isFloorValuesDeletable) {
          <app-button
            variant="outline"
            label="${TEXTS}.delete-floor-value"
            (click)="askToDeleteFloorValues()"
          />
        }
      </div>
    }
  `,
})
export class RedemptionInProgressDemandContainerComponent {
  /**
   * Emitted by the edit link, which is shown only for an editable demand.
   */
  readonly goToRedemptionHome = output();
  /**
   * This class does not open the floor values dialog itself. The parent has to react to this
   * event.
   */
  readonly openAskToDeleteFloorValuesDialog = output();

  private readonly traces = inject(TraceService);
  private readonly viewModel = inject(InProgressDemandViewModel);
  private readonly confirmation = viewChild<string, ElementRef<HTMLElement>>('confirmation', {
    read: ElementRef,
  });

  protected readonly facade = inject(RedemptionFacade);
  /**
   * Nothing is rendered until a demand is there, and the template empties again if the store drops
   * it.
   */
  protected readonly demand = toSignal(this.facade.inProgressDemand$);
  protected readonly alertMessage = toSignal(this.facade.inProgressDemandAlertMessage$);
  /**
   * Passes the demand on even when it is still undefined. The section is shown by the deletion
   * date and not by the length of this list; the carousel turns its pagination off for fewer than
   * two cards, so one card has none and two have it.
   */
  protected readonly deletedFloorValues = computed(() =>
    this.viewModel.getInvestmentOptionsWithDeletedFloorValue(this.demand()),
  );

  /**
   * Both `takeUntilDestroyed()` without an argument and `afterRenderEffect` need an injection
   * context, which the constructor provides.
   */
  constructor() {
    // Traces the page load once per instance, when the first real demand arrives. Later updates,
    // such as a deleted floor value, are not traced as another load. If the component is destroyed
    // while still waiting, the subscription ends with it.
    this.facade.inProgressDemand$
      .pipe(filter(Boolean), take(1), takeUntilDestroyed())
      .subscribe(() =>
        this.traces.trace({ analyticsData: RedemptionTraces.REDEMPTION_IN_PROGRESS_DEMAND_LOAD }),
      );
    // The buttons are at the foot of a long page, their confirmation at its head.
    afterRenderEffect(() => this.confirmation()?.nativeElement.scrollIntoView({ block: 'nearest' }));
  }

  /**
   * Prepares the page, asks the parent for the dialog and traces its opening, in that order.
   */
  protected askToDeleteFloorValues(): void {
    // Takes an earlier confirmation off the page. The scrolling effect depends on the alert
    // element, so the next message needs a newly created alert to be scrolled to; replacing the
    // text in a standing one would not trigger it.
    this.facade.setInProgressDemandAlertMessage(null);
    this.openAskToDeleteFloorValuesDialog.emit();
    // Traced as the loading of a popup, unlike the confirm and cancel clicks inside it, which are
    // traced as actions.
    this.traces.trace({
      analyticsData: RedemptionTraces.REDEMPTION_DELETE_FLOOR_VALUE_POPUP_LOAD,
      type: 'POPIN_LOAD',
    });
  }
}
