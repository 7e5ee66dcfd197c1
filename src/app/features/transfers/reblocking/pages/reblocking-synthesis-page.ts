/*
 * Closes the reblocking journey: a new demand is sent from here, and a saved one can be deleted.
 * The recap component supplies the state that picks the footer: continue for a new demand, delete
 * for a saved one that is deletable, and no footer for a saved one that is not. Both writes go
 * through createWrite and navigate after they succeed, to END_FULL after sending and to
 * ISSUING_FULL after deleting.
 */
import { Component, inject } from '@angular/core';
import { filter, pairwise, switchMap } from 'rxjs';
import { ReblockingTraces } from '@core/analytics/catalogue/reblocking-traces';
import { MobileLogFeatureCode } from '@core/analytics/log-feature-codes';
import { TraceService } from '@core/analytics/trace-service';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { ReblockingRoute } from '@core/navigation/routes/reblocking-route';
import { createWrite } from '@core/page/create-write';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { ReblockingSynthesisComponent } from '../components/recap/reblocking-synthesis-component';
import { ReblockingFacade } from '../data/reblocking-facade';

/**
 * Has to stand above the class, since the decorator's template interpolates it as soon as the
 * class is defined.
 */
const TEXTS = 'component.investment.reblocking.synthesis';

/** Sends the demand, or offers to delete the saved one. */
@Component({
  selector: 'app-reblocking-synthesis-page',
  imports: [PageLayout, ReblockingSynthesisComponent, ValidateButtonComponent],
  template: `
    @let hasAction = !recap.modifyMode() || recap.savedDemand()?.isDeletable;
    <app-page-layout [stickyFooterContent]="hasAction ? footer : undefined">
      <app-reblocking-synthesis-component #recap />
    </app-page-layout>
    <ng-template #footer>
      @if (recap.modifyMode()) {
        <app-validate-button-component
          label="${TEXTS}.actions.delete"
          [disabled]="false"
          (validate)="onDelete()"
        />
      } @else {
        <app-validate-button-component
          label="component.common.i-continue"
          [disabled]="!recap.totalEntered() || (recap.conditionsDisplay() && !recap.conditionsAccept())"
          (validate)="onValidate()"
        />
      }
    </ng-template>
  `,
})
export class ReblockingSynthesisPage {
  private readonly facade = inject(ReblockingFacade);
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly traces = inject(TraceService);

  /**
   * The move to the end page hangs on the post's emission through switchMap, so a failed post
   * leaves the user on the recap.
   */
  protected readonly onValidate = createWrite(() =>
    this.facade.postRelockingInvestment().pipe(switchMap(() => this.pages.root(ReblockingRoute.END_FULL))),
  ).run;
  /**
   * Kept as an object, unlike onValidate, because the constructor reads its pending state and
   * onDelete starts it.
   */
  private readonly deletion = createWrite(
    () => {
      this.traces.trace({ analyticsData: ReblockingTraces.SYNTHESIS_DELETE_CLICK_ACTION, type: 'ACTION' });
      return this.facade.deleteCurrentReblockingInvestment();
    },
    () => this.pages.backTo(ReblockingRoute.ISSUING_FULL),
  );

  /**
   * The pairwise step holds back the first modifyMode value, so a page opened for a new demand is
   * not left at once. With true followed by false, the page goes back to ISSUING_FULL, unless this
   * page's own deletion is pending, whose second callback makes that move itself.
   */
  constructor() {
    // Asked for on an earlier visit: the demand was opened again while its deletion was under way.
    onEachVisit(() =>
      this.facade.modifyMode$.pipe(
        pairwise(),
        filter(([, isOpen]) => !isOpen && !this.deletion.pending()),
        this.pages.afterMove(),
      ),
    ).subscribe(() => void this.pages.backTo(ReblockingRoute.ISSUING_FULL));
  }

  /**
   * Nothing is deleted here: the log entry and the trace record that the dialog was opened.
   */
  protected onDelete(): void {
    this.bus.publish('VIEW', {
      logData: { navigationLog: { featureCode: MobileLogFeatureCode.TRB_DELETE } },
    });
    this.traces.trace({ analyticsData: ReblockingTraces.SYNTHESIS_DELETE_POPIN_LOAD, type: 'POPIN_LOAD' });
    this.bus.publish('NOTIFICATION', {
      content: `${TEXTS}.delete-dialog.content`,
      action: 'CONFIRMATION',
      actionLabel: `${TEXTS}.delete-dialog.confirm`,
      // The deletion starts from the confirmation, and its click is traced inside the write,
      // separately from the dialog's load.
      callbackAction: () => this.deletion.run(),
    });
  }
}
