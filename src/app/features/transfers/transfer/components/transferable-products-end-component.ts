/*
 * Draws the last step from the created transfer supplied by the facade. Its floor value decides
 * two paragraphs: with one, both are fixed texts; without one, they give the next valorization and
 * the deletion deadline, and each is left out when the demand has no such date. The line on the
 * confirmation mail depends instead on the user having a personal e-mail.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { ParisTime } from '@core/helpers/paris-time';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { TransferableProductsFacade } from '../data/transferable-products-facade';

const TEXTS = 'component.transferable-products.end';

/** When the demand will be carried out, and until when it can be deleted. */
@Component({
  selector: 'app-transferable-products-end-component',
  imports: [EscapeHtmlPipe, ExternalLinks, LocalDateFormatPipe, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <h2 class="tq5-component-heading m-0 text-xl">{{ '${TEXTS}.title' | translate }}</h2>
    @if (createdTransfer(); as demand) {
      @let hasFloorValue = demand.floorValue !== undefined;
      @if (hasFloorValue) {
        <p class="font-semibold">{{ '${TEXTS}.execution-floor-value' | translate }}</p>
      } @else if (demand.nextValorization; as date) {
        <p class="font-semibold">
          {{ '${TEXTS}.execution-next-vl' | translate: { date: date | localDateFormat } }}
        </p>
      }
      @if (personalEmail; as mail) {
        <p
          class="wrap-anywhere"
          [appExternalLinks]="'${TEXTS}.confirmation-mail' | translate: ({ mail } | escapeHtml)"
        ></p>
      }
      @if (hasFloorValue) {
        <p class="mt-2 rounded-lg bg-white/10 px-4 py-3">{{ '${TEXTS}.delete-floor-value' | translate }}</p>
      } @else if (demand.deadline; as deadline) {
        <p
          class="mt-2 rounded-lg bg-white/10 px-4 py-3"
          [appExternalLinks]="
            '${TEXTS}.delete-deadline'
              | translate: { date: paris.format(deadline, 'L'), time: paris.format(deadline, 'LTS') }
          "
        ></p>
      }
    }
  `,
})
export class TransferableProductsEndComponent {
  /**
   * Undefined as long as the facade has given no created transfer; the title then stands alone.
   */
  protected readonly createdTransfer = toSignal(inject(TransferableProductsFacade).createdTransfer$);
  /**
   * Read once at creation, so a later change isn't followed. The template escapes it before
   * translation, so that characters such as < in it aren't taken for markup in the finished text.
   */
  protected readonly personalEmail = inject(UserProvider).getPersonalEmail();
  /**
   * Exposed as a member because a template can't reach an imported class.
   */
  protected readonly paris = ParisTime;
}
