/*
 * Closes the process with a confirmation: a title, the address to which the mail goes, and the
 * deadline taken from the response to the demand. The last two paragraphs appear only when their
 * value exists.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { map, take } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { ParisTime } from '@core/helpers/paris-time';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { ReblockingFacade } from '../../data/reblocking-facade';

const TEXTS = 'component.investment.reblocking.end';

@Component({
  selector: 'app-reblocking-end-component',
  imports: [EscapeHtmlPipe, ExternalLinks, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4 text-center' },
  template: `
    <h2 class="tq5-component-heading m-0 text-xl text-inherit">{{ '${TEXTS}.title' | translate }}</h2>
    @if (mail) {
      <p
        class="wrap-anywhere"
        [appExternalLinks]="'${TEXTS}.confirmation-mail' | translate: ({ mail } | escapeHtml)"
      ></p>
    }
    @if (deadline(); as dateTime) {
      <p
        class="mt-2 rounded-lg bg-white/10 px-4 py-3"
        [appExternalLinks]="'${TEXTS}.deadline' | translate: { dateTime }"
      ></p>
    }
  `,
})
export class ReblockingEndComponent {
  /**
   * Read once, as the component is created; an empty result leaves the mail paragraph out.
   */
  protected readonly mail = inject(UserProvider).getPersonalEmail();
  /**
   * Keeps the first response it gets, so a later one does not alter the deadline on screen. It is
   * undefined until then, and the paragraph waits with it. The format gives the date and the time
   * with seconds.
   */
  protected readonly deadline = toSignal(
    inject(ReblockingFacade).relockingInvestmentResponse$.pipe(
      take(1),
      map(({ deadline }) => ParisTime.format(deadline, 'L LTS')),
    ),
  );
}
