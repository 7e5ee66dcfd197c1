import { Component, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { of } from 'rxjs';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import type { HelpRequest } from '@core/models/help';
import { onEachVisit } from '@core/page/on-each-visit';
import { clickByKey } from '@design-system/directives/click-by-key';
import { Paragraph } from '@design-system/text/paragraph';
import { HelpFacade } from '../../data/help-facade';
import { HelpMessagesDemandsListItem } from './help-messages-demands-list-item';

@Component({
  selector: 'app-help-messages-demands-list-component',
  imports: [HelpMessagesDemandsListItem, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let count = requests().length;
    @let unread = unreadRequests().length;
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
        @for (request of requests(); track request.id) {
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
  `,
})
export class HelpMessagesDemandsListComponent {
  readonly showCount = input(false);
  readonly showNoDemand = input(false);
  readonly showRequestDetail = output<HelpRequest>();

  private readonly facade = inject(HelpFacade);
  protected readonly requests = toSignal(this.facade.requests$, { requireSync: true });
  protected readonly unreadRequests = toSignal(this.facade.unreadRequests$, { requireSync: true });
  protected readonly selectedId = signal<string | undefined>(undefined);
  protected readonly picture = EnvironmentHelper.getImagesUrl('requests.svg');
  protected readonly press = clickByKey;

  constructor() {
    onEachVisit(() => of(null)).subscribe(() => this.facade.loadRequests());
  }

  protected select(request: HelpRequest): void {
    this.facade.setCurrentRequest(request);
    this.facade.readCurrentRequest();
    this.selectedId.set(request.id);
    this.showRequestDetail.emit(request);
  }
}
