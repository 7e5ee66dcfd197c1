/*
 * Wraps the routing container of the directed schemes in the CMS messages component, which
 * receives the alerts for one fixed message code. The component holds no other state and handles
 * no event of the container.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { DirectedSchemeUpdateRoutingContainerComponent } from '@features/funds/public-ui/directed-scheme-update-routing-container-component';
import { CetMessagesFacade } from '../data/cet-messages-facade';

/** The directed-scheme screen, under the CMS messages of the flow. */
@Component({
  selector: 'app-cet-directed-scheme-component',
  imports: [CmsMessages, DirectedSchemeUpdateRoutingContainerComponent],
  host: { class: 'flex min-h-0 flex-1 flex-col' },
  template: `
    <app-cms-messages
      class="flex! min-h-0 flex-1 flex-col overflow-y-auto [&>app-alerts]:mx-[calc(var(--app-column-inset)+var(--app-gutter))] [&>app-alerts]:mt-4"
      [contributionAlerts]="messages()"
    >
      <app-directed-scheme-update-routing-container-component />
    </app-cms-messages>
  `,
})
export class CetDirectedSchemeComponent {
  /**
   * Undefined until the facade first emits. The subscription ends with the component.
   */
  protected readonly messages = toSignal(inject(CetMessagesFacade).getMessages('EP_OP_DMDTRFJTF'));
}
