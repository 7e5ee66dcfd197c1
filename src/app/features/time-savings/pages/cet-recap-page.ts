/*
 * Shows the recap and chooses what can be done with it. A new reply can be sent once all is
 * placed, while a recorded one can be changed or deleted once the recap's loads have ended.
 * Sending goes through onValidate, which opens the end page.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { PageStack } from '@core/navigation/page-stack';
import { CetRoute } from '@core/navigation/routes/cet-route';
import { createWrite } from '@core/page/create-write';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { CetFacade } from '../data/cet-facade';
import { CetTracer } from '../data/cet-tracer';
import { CetRecapComponent } from '../public-ui/cet-recap-component';
import { CetReplyActions } from '../public-ui/cet-reply-actions';

/** Sends the reply; in modify mode, offers to change or delete the recorded one. */
@Component({
  selector: 'app-cet-recap-page',
  imports: [CetRecapComponent, CetReplyActions, PageLayout, ValidateButtonComponent],
  template: `
    @let hasAction = modifyMode() ? recap.isSettled() : isAllPlaced();
    <app-page-layout [stickyFooterContent]="hasAction ? footer : undefined">
      <app-cet-recap-component #recap />
    </app-page-layout>
    <ng-template #footer>
      @if (modifyMode()) {
        <app-cet-reply-actions />
      } @else {
        <app-validate-button-component
          label="component.cet.recap.action.validate"
          [disabled]="false"
          (validate)="onValidate()"
        />
      }
    </ng-template>
  `,
})
export class CetRecapPage {
  private readonly facade = inject(CetFacade);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(CetTracer);

  /**
   * Undefined until the first value, which the template treats as a new reply.
   */
  protected readonly modifyMode = toSignal(this.facade.modifyMode$);
  protected readonly isAllPlaced = toSignal(this.facade.isAllPlaced$);
  protected readonly onValidate = createWrite(() => {
    this.tracer.action('CET_RECAP_VALIDATE_ACTION');
    // The end page opens only after the post has emitted; if the post fails, switchMap has nothing
    // to follow and the user stays on the recap.
    return this.facade.postCetInterrogation().pipe(switchMap(() => this.pages.root(CetRoute.CET_END_LINK)));
  }).run;

  constructor() {
    // The recap component does not request the interrogation but waits for its end before loading
    // the recorded reply, so this call must stay in the host.
    this.facade.initInterrogation();
  }
}
