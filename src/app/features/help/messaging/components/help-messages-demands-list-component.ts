/*
 * Lists the requests as a radio group, with an optional line that counts them and their unread
 * ones, and an optional picture with text for an empty list. The requests come from the facade and
 * are loaded on a visit. Selecting one makes it the facade's current request, has it marked as
 * read and then tells the parent, so other views can take the selection from the facade.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, switchMap } from 'rxjs';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { HelpRequest } from '@core/models/help';
import { loadOnVisit } from '@core/page/load-on-visit';
import { clickByKey } from '@design-system/directives/click-by-key';
import { LoadState } from '@design-system/feedback/load-state';
import { Paragraph } from '@design-system/text/paragraph';
import { HelpFacade } from '../../data/help-facade';
import { heldWhileLoading } from '../../data/held-while-loading';
import { HelpMessagesDemandsListItem } from './help-messages-demands-list-item';

@Component({
  selector: 'app-help-messages-demands-list-component',
  imports: [HelpMessagesDemandsListItem, LoadState, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-load-state [load]="load">
      @let requests = load.value() ?? [];
      @let count = requests.length;
      @let unread = unreadCount();
      @if (count) {
        @if (showCount()) {
          <app-paragraph class="mb-3" color="grey">
            {{
              (count > 1 ? 'component.help.messages-page.messages' : 'component.help.messages-page.message')
                | translate: { count }
            }}
            @if (unread) {
              <strong class="text-grey-900">{{
                (unread > 1
                  ? 'component.help.messages-page.unread-messages'
                  : 'component.help.messages-page.unread-message'
                ) | translate: { unread }
              }}</strong>
            }
          </app-paragraph>
        }
        <div
          role="radiogroup"
          class="tq5-theme-layer-xs divide-y divide-(--app-line)"
          [attr.aria-label]="'component.help.messages-page.title' | translate"
        >
          @for (request of requests; track request.id) {
            <app-help-messages-demands-list-item
              role="radio"
              tabindex="0"
              [attr.aria-checked]="request.id === selectedId()"
              [request]="request"
              (click)="select(request)"
              (keydown.enter)="press($event)"
              (keydown.space)="press($event)"
            />
          }
        </div>
      } @else if (showNoDemand()) {
        <img class="mx-auto block mt-8 mb-4" alt="" width="200" height="150" [src]="picture" />
        <app-paragraph align="center" color="grey">{{
          'component.help.messages-page.no-request' | translate
        }}</app-paragraph>
      }
    </app-load-state>
  `,
})
export class HelpMessagesDemandsListComponent {
  readonly showCount = input(false);
  readonly showNoDemand = input(false);
  readonly showRequestDetail = output<HelpRequest>();

  private readonly facade = inject(HelpFacade);
  protected readonly load = loadOnVisit(() => {
    const { requests$ } = this.facade;
    // After the load this goes on following requests$, so later emissions reach the list as well.
    const loaded$ = this.facade.loadRequests().pipe(switchMap(() => requests$));
    // Requests already held by the facade can be used while the load is running, but an empty list
    // is filtered out there: it may just mean that nothing has been loaded yet. An empty result
    // can arrive through loaded$ alone.
    return heldWhileLoading(requests$.pipe(filter(({ length }) => length > 0)), loaded$);
  });
  /**
   * Undefined until there is a value, which the template treats like 0 by leaving out the unread
   * part. With isRead being true, false and false the count is 2, and the plural text is chosen.
   */
  protected readonly unreadCount = computed(() => this.load.value()?.filter(({ isRead }) => !isRead).length);
  /**
   * Drives aria-checked; the background of the selected item follows the facade's current request
   * instead.
   */
  protected readonly selectedId = signal<string | undefined>(undefined);
  protected readonly picture = EnvironmentHelper.getImagesUrl('requests.svg');
  /**
   * Held as a field because a template can reach class members but not imports. The items are not
   * native buttons, so Enter and Space need a handler.
   */
  protected readonly press = clickByKey;

  protected select(request: HelpRequest): void {
    // The order matters: readCurrentRequest() takes no argument and relies on the request set just
    // before, and the parent is told last, when the current request is already in place.
    this.facade.setCurrentRequest(request);
    this.facade.readCurrentRequest();
    this.selectedId.set(request.id);
    this.showRequestDetail.emit(request);
  }
}
