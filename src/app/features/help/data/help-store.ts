import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { defer, finalize, map, Observable, of, tap } from 'rxjs';
import { acceptDeletion, acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { MessageService } from '@core/api/services/message-service';
import { start, type Started } from '@core/api/started';
import { UserProvider } from '@core/context/user-provider';
import type { Contact } from '@core/models/cms';
import type { HelpMessage, HelpRequest } from '@core/models/help';
import { ObservableStore } from '@core/store/observable-store';
import { HelpRequestFactory } from '../builders/help-request-factory';
import { HelpRequestThemesFactory } from '../builders/help-request-themes-factory';
import type { ContactFormTopic, FaqItemVm, FaqThemeVm, HelpRequestTheme } from '../models/help';

export interface HelpState {
  contacts: readonly Contact[];
  /** The last answer held no contact. */
  contactsUnavailable: boolean;
  faq: readonly FaqThemeVm[];
  /** The last answer held no question. */
  faqUnavailable: boolean;
  selectedFaq?: FaqThemeVm;
  selectedQuestion?: FaqItemVm;
  requestsThemes: readonly HelpRequestTheme[];
  requests: readonly HelpRequest[];
  /** The request that the conversation page shows. */
  currentRequest?: HelpRequest;
  /** By request id. */
  messages: ReadonlyMap<string, readonly HelpMessage[]>;
  /** False until a list or a conversation has answered, and while a conversation loads for the first time. */
  initPageDone: boolean;
  callCenterPhone?: string;
  contactFormTopic?: ContactFormTopic;
  /** Whether the last load of the list succeeded. */
  newDemandFormPageLoaded: boolean;
}

const isRefusal = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse && failure.status >= 400 && failure.status < 500;

/** The help centre's data, and the calls of the secure messaging that change it. */
@Injectable({ providedIn: 'root' })
export class HelpStore extends ObservableStore<HelpState> {
  private readonly service = inject(MessageService);
  private readonly user = inject(UserProvider);
  /** The latest load of the list, with the requests changed here since it was asked for. */
  private listLoad = { changed: new Map<string, Partial<HelpRequest>>() };
  /** Read here, and not yet at the keeper. */
  private readonly beingRead = new Map<string, Partial<HelpRequest>>();

  constructor() {
    super({
      contacts: [],
      contactsUnavailable: false,
      faq: [],
      faqUnavailable: false,
      requestsThemes: [],
      requests: [],
      messages: new Map(),
      initPageDone: false,
      newDemandFormPageLoaded: false,
    });
  }

  private get employeeId(): string {
    return this.user.requireEmployeeId();
  }

  /** A failure leaves an empty list. The open request stays open whatever the answer. */
  loadRequests(): Started<readonly HelpRequest[]> {
    const load = (this.listLoad = { changed: new Map(this.beingRead) });
    const keep = (loaded: readonly HelpRequest[], newDemandFormPageLoaded: boolean) => {
      if (load !== this.listLoad) return;
      const requests = loaded.map((request) => ({ ...request, ...load.changed.get(request.id) }));
      const open = this.state.currentRequest;
      const currentRequest = requests.find(({ id }) => id === open?.id) ?? open;
      this.patchState({ requests, currentRequest, initPageDone: true, newDemandFormPageLoaded });
    };
    return start(
      this.service.getRequests(this.employeeId).pipe(
        map(({ items }) => HelpRequestFactory.buildHelpRequestList(items)),
        tap({ next: (loaded) => keep(loaded, true), error: () => keep([], false) }),
      ),
    );
  }

  /** At once: whoever goes home before the keeper has answered must not be told of an unread answer. */
  readCurrentRequest(): void {
    const request = this.state.currentRequest;
    if (!request || request.isRead) return;
    const { id } = request;
    this.beingRead.set(id, { isRead: true });
    this.changeRequest(id, { isRead: true });
    this.service
      .patchRequestReadableStatus(this.employeeId, id, true)
      .pipe(finalize(() => this.beingRead.delete(id)))
      // Unread again, so that the next opening tries again.
      .subscribe({ error: () => this.changeRequest(id, { isRead: false }) });
  }

  closeRequest(requestId: string): Observable<unknown> {
    return this.service.patchRequest(this.employeeId, requestId, 'CLOSED').pipe(
      acceptUnreadableAnswer,
      tap(() => this.changeRequest(requestId, { status: 'CLOSED' })),
    );
  }

  loadMessages(requestId: string): Observable<readonly HelpMessage[]> {
    return defer(() => {
      const heldWhenAsked = this.state.messages.get(requestId);
      if (!heldWhenAsked) this.patchState({ initPageDone: false });
      return this.service.getRequestMessages(this.employeeId, requestId).pipe(
        map(({ items }) =>
          HelpRequestFactory.mergeMessages(items, heldWhenAsked ?? [], this.messagesOf(requestId)),
        ),
        tap((messages) => this.setMessages(requestId, messages)),
        finalize(() => this.patchState({ initPageDone: true })),
      );
    });
  }

  updateRequestMessages(requestId: string, message: HelpMessage): Observable<HelpMessage> {
    return this.service.postRequestMessages(this.employeeId, requestId, message).pipe(
      acceptUnreadableAnswer,
      // The keeper may have closed the request since the list was read, and then no retry would help.
      tap({ error: (failure) => isRefusal(failure) && this.loadRequests() }),
      map((answer) => HelpRequestFactory.buildSentMessage(message, answer)),
      tap((sent) => {
        // A load of the conversation may have brought it already.
        const others = this.messagesOf(requestId).filter(({ id }) => id === undefined || id !== sent.id);
        this.setMessages(requestId, [...others, sent]);
        this.refreshRequest(requestId, sent);
      }),
    );
  }

  deleteRequestFile(requestId: string, fileId: string): Observable<unknown> {
    return this.service.deleteFile(this.employeeId, fileId).pipe(
      acceptDeletion,
      tap(() => {
        const rest = this.messagesOf(requestId).filter(({ attachment }) => attachment?.id !== fileId);
        this.setMessages(requestId, rest);
        this.loadRequests();
      }),
    );
  }

  deleteRequestMessage(requestId: string, messageId: string): Observable<unknown> {
    return this.service.deleteRequestMessage(this.employeeId, requestId, messageId).pipe(
      acceptDeletion,
      tap(() => {
        const rest = this.messagesOf(requestId).filter(({ id }) => id !== messageId);
        this.setMessages(requestId, rest);
        this.refreshRequest(requestId, rest.at(-1));
      }),
    );
  }

  /** Asks only while none are held. */
  loadThemes(): Observable<readonly HelpRequestTheme[]> {
    if (this.state.requestsThemes.length) return of(this.state.requestsThemes);
    return this.service.getRequestThemes(this.employeeId).pipe(
      map(({ items }) => HelpRequestThemesFactory.buildHelpRequestThemes(items)),
      tap((requestsThemes) => this.patchState({ requestsThemes })),
    );
  }

  private messagesOf(requestId: string): readonly HelpMessage[] {
    return this.state.messages.get(requestId) ?? [];
  }

  private setMessages(requestId: string, messages: readonly HelpMessage[]): void {
    this.patchState({ messages: new Map(this.state.messages).set(requestId, messages) });
  }

  private refreshRequest(requestId: string, lastMessage?: HelpMessage): void {
    if (lastMessage) this.changeRequest(requestId, HelpRequestFactory.buildChangesOf(lastMessage));
  }

  private changeRequest(requestId: string, changes: Partial<HelpRequest>): void {
    const { changed } = this.listLoad;
    changed.set(requestId, { ...changed.get(requestId), ...changes });
    const { currentRequest, requests } = this.state;
    this.patchState({
      requests: HelpRequestFactory.updateRequestList(requests, { ...changes, id: requestId }),
      ...(currentRequest?.id === requestId && { currentRequest: { ...currentRequest, ...changes } }),
    });
  }
}
