/*
 * Shows the message thread of the facade's current request, with a context line above it, a status
 * line below and, when allowed, a button to close the request. The messages load on a visit and
 * are turned into display lines, which help decide whether closing is offered and when `loaded`
 * fires. The answer form is declared here as a template but not rendered here: the page takes it
 * from `answerBar` and places it itself. A current request has to exist before this component is
 * created.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  inject,
  output,
  TemplateRef,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { onErrorResumeNext } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Button } from '@design-system/buttons/button';
import { DisableAfterClick } from '@design-system/directives/disable-after-click';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Paragraph } from '@design-system/text/paragraph';
import { heldWhileLoading } from '../../data/held-while-loading';
import { HelpFacade } from '../../data/help-facade';
import { answerable, answered } from '../../models/help';
import { buildContextLabel, buildLines } from '../builders/conversation';
import { HelpMessagesDemandDetailsFormComponent } from './help-messages-demand-details-form-component';
import { HelpMessagesDemandDetailsMessageComponent } from './help-messages-demand-details-message-component';

/** The conversation of the current request. */
@Component({
  selector: 'app-help-messages-demand-details-component',
  imports: [
    Button,
    DisableAfterClick,
    ExternalLinks,
    HelpMessagesDemandDetailsFormComponent,
    HelpMessagesDemandDetailsMessageComponent,
    LoadState,
    LocalDateFormatPipe,
    Paragraph,
    TranslatePipe,
  ],
  template: `
    <app-load-state [load]="messages">
      @if (contextLabel(); as label) {
        <app-paragraph class="mb-5" align="center" color="grey" variant="p2">
          {{ 'component.help.messages-demand-details-page.demand-context' | translate }}
          <strong [appExternalLinks]="label"></strong>
        </app-paragraph>
      }
      <div role="log" class="grid grid-cols-1 gap-1">
        @for (line of lines(); track line.message.id ?? line.message) {
          <app-help-messages-demand-details-message-component
            [message]="line.message"
            [request]="request()"
            [showDate]="line.showDate"
            [showSender]="line.showSender"
          />
        }
      </div>
      <app-paragraph role="status" class="mt-2" align="center" color="grey" variant="p2" [italic]="true">
        @switch (request().status) {
          @case ('AWAITING_PROCESSING') {
            {{ 'component.help.messages-demand-details-page.status-messages.await-processing' | translate }}
          }
          @case ('UNDER_REVIEW') {
            {{ 'component.help.messages-demand-details-page.status-messages.under-review' | translate }}
          }
          @case ('CLOSED') {
            {{ 'component.help.messages-demand-details-page.status-messages.closed' | translate }}
            {{ request().lastModified | localDateFormat }}
          }
        }
      </app-paragraph>
      @if (canClose()) {
        <div class="tq5-theme-layer-xs flex flex-wrap items-center gap-3 p-4">
          <app-paragraph class="flex-[100_1_10rem]">
            {{ 'component.help.messages-demand-details-page.answer-found' | translate }}
          </app-paragraph>
          <app-button
            class="grow"
            variant="outline"
            label="component.help.messages-demand-details-page.close-demand"
            [appDisableAfterClick]="false"
            (click)="closing.run()"
          />
        </div>
      }
    </app-load-state>
    <ng-template #form>
      <app-help-messages-demand-details-form-component [request]="request()" (submitted)="loaded.emit()" />
    </ng-template>
  `,
})
export class HelpMessagesDemandDetailsComponent {
  /** The last message should come into view. */
  readonly loaded = output();

  private readonly facade = inject(HelpFacade);
  private readonly media = inject(MediaProvider);
  /**
   * The template lies outside the load state, so the query finds it whatever state the messages
   * are in.
   */
  private readonly form = viewChild<TemplateRef<unknown>>('form');
  private readonly themes = toSignal(this.facade.requestsThemes$, { requireSync: true });

  /**
   * With requireSync the stream has to emit while it is being subscribed to, otherwise toSignal
   * throws. In return the signal holds a request from the start, and its id can be read without a
   * check.
   */
  protected readonly request = toSignal(this.facade.currentRequest$, { requireSync: true });
  /**
   * Pairs the messages the facade already streams with the call that loads them. The id is read
   * inside the callback, so a later load uses the request that is current then.
   */
  protected readonly messages = loadOnVisit(() =>
    heldWhileLoading(this.facade.currentRequestMessages$, this.facade.loadMessages(this.request().id)),
  );
  /**
   * No value yet counts as an empty thread, so everything derived from the lines also works before
   * the first load.
   */
  protected readonly lines = computed(() => buildLines(this.messages.value() ?? []));
  /**
   * A message counts as the user's own when its sender is anything but 'KVO'; the message
   * component applies the same test.
   */
  private readonly hasOwnMessage = computed(() =>
    this.lines().some(({ message }) => message.sender !== 'KVO'),
  );
  /**
   * Both halves are needed: a thread made up of two 'KVO' messages offers no closing, even if
   * answered() is true for the request.
   */
  protected readonly canClose = computed(() => answered(this.request()) && this.hasOwnMessage());
  protected readonly contextLabel = computed(() =>
    buildContextLabel(this.request(), this.themes(), this.media.isMobile()),
  );
  protected readonly closing = createWrite(() => this.facade.closeRequest(this.request().id));

  /** For the page to keep at its foot. */
  readonly answerBar = computed(() =>
    this.messages.status() === 'ready' && answerable(this.request()) ? this.form() : undefined,
  );

  /**
   * onErrorResumeNext turns a failed theme load into a plain completion, so no error reaches the
   * bare subscribe().
   */
  constructor() {
    // Without themes only the context line is missing.
    onEachVisit(() => onErrorResumeNext(this.facade.loadThemes())).subscribe();
    // Runs after rendering, and again when the lines change, so new messages are already in the
    // DOM when the page reacts to `loaded`. An empty thread emits nothing from here. The form's
    // `submitted` uses the same output.
    afterRenderEffect(() => {
      if (this.lines().length) this.loaded.emit();
    });
  }
}
