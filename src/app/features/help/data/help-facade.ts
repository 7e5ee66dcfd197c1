/*
 * Gives the help pages a single entry to the help centre: streams to show and commands to run.
 * Requests, conversations and themes are passed on to HelpStore, which makes those calls itself.
 * Contacts, the FAQ and the phone number are fetched here and patched into the same store, so
 * their results reach the pages through its streams too. Creating a request and asking for file
 * addresses leave the store untouched, and error pages are asked for over the event bus.
 */
import { inject, Injectable } from '@angular/core';
import { distinctUntilChanged, filter, map, Observable, of, tap } from 'rxjs';
import { acceptUnreadableAnswer } from '@core/api/accept-unreadable-answer';
import { ContributionService } from '@core/api/services/contribution-service';
import { EmployeeService } from '@core/api/services/employee-service';
import { MessageService } from '@core/api/services/message-service';
import type { Started } from '@core/api/started';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { escapeHtml, type TextParams } from '@core/helpers/escape-html';
import type { Contact } from '@core/models/cms';
import type { HelpMessage, HelpRequest, HelpRequestCreation } from '@core/models/help';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { startWhen } from '@core/store/start-when';
import { Texts } from '@design-system/formatters/texts';
import { HelpViewModel } from '../builders/help-view-model';
import {
  ContactFormTopic,
  FaqItemVm,
  FaqThemeVm,
  getActivesSubThemes,
  HelpRequestTheme,
} from '../models/help';
import { HelpStore } from './help-store';

/**
 * A null or empty header becomes an error of the stream, so a subscriber never receives an address
 * that is missing.
 */
const requireLocation = map((location: string | null): string => {
  if (!location) throw new Error('The answer has no Location header');
  return location;
});

/** A command that returns a stream does its work when subscribed to, and lets its failure through. */
@Injectable({ providedIn: 'root' })
export class HelpFacade {
  private readonly store = inject(HelpStore);
  private readonly messages = inject(MessageService);
  private readonly cms = inject(ContributionService);
  private readonly employees = inject(EmployeeService);
  private readonly user = inject(UserProvider);
  private readonly context = inject(ContextProvider);
  private readonly texts = inject(Texts);
  private readonly bus = inject(EventBus);
  /** For whom contacts or the FAQ last arrived. */
  private cmsEmployeeId?: string;

  readonly authorizedFileExtensions: readonly string[] = ['.pdf', '.jpg', '.jpeg', '.png', '.gif'];
  readonly authorizedUploadCode = 'EP_CO_MAIL_PJ';

  readonly initPageDone$ = this.store.select('initPageDone');
  readonly newDemandFormPageLoaded$ = this.store.select('newDemandFormPageLoaded');
  /** Silent until a number is held. */
  readonly callCenterPhone$ = this.store.select('callCenterPhone').pipe(startWhen(Boolean));
  readonly contacts$ = this.store.select('contacts');
  readonly contactsUnavailable$ = this.store.select('contactsUnavailable');
  readonly faq$ = this.store.select('faq');
  readonly faqUnavailable$ = this.store.select('faqUnavailable');
  readonly selectedFaq$ = this.store.select('selectedFaq').pipe(startWhen(Boolean));
  readonly selectedQuestion$ = this.store.select('selectedQuestion');
  /**
   * Emits nothing while no topic is set.
   */
  readonly contactFormTopic$ = this.store.select('contactFormTopic').pipe(filter(Boolean));

  /** With the inactive ones, which old requests are filed under. */
  readonly requestsThemes$ = this.store.select('requestsThemes');
  /**
   * Works on copies, so requestsThemes$ keeps the inactive themes. An active theme whose
   * sub-themes are all inactive stays, with an empty list.
   */
  readonly requestsActivesThemes$ = this.requestsThemes$.pipe(
    map((themes) =>
      themes
        .filter(({ active }) => active)
        .map((theme) => ({ ...theme, subThemes: getActivesSubThemes(theme) })),
    ),
  );
  readonly requests$ = this.store.select('requests');
  /**
   * Derived from the list, so it follows a request that is marked as read before the server has
   * answered.
   */
  readonly unreadRequests$ = this.requests$.pipe(map((requests) => requests.filter(({ isRead }) => !isRead)));
  readonly currentRequest$ = this.store.select('currentRequest').pipe(filter(Boolean));
  /** Silent while the messages of the current request are not held. */
  readonly currentRequestMessages$ = this.store.state$.pipe(
    map(({ currentRequest, messages }) => currentRequest && messages.get(currentRequest.id)),
    distinctUntilChanged(),
    filter(Boolean),
  );

  /**
   * Read anew at each call rather than kept, so a command uses the employee of that moment.
   */
  private get employeeId(): string {
    return this.user.requireEmployeeId();
  }

  /**
   * The call starts at once, with or without a subscriber. When loads overlap, only the latest one
   * writes to the store.
   */
  loadRequests(): Started<readonly HelpRequest[]> {
    return this.store.loadRequests();
  }

  /**
   * Undefined while the list is empty, which it also is after a failed load.
   */
  getFirstRequest(): HelpRequest | undefined {
    return this.store.state.requests[0];
  }

  getCurrentRequest(): HelpRequest | undefined {
    return this.store.state.currentRequest;
  }

  /**
   * Opens the request without marking it as read. readCurrentRequest works on the request set
   * here, so this has to come first.
   */
  setCurrentRequest(currentRequest: HelpRequest): void {
    this.store.patchState({ currentRequest });
  }

  /**
   * Does nothing when no request is open or the open one is read. There is no stream to watch: on
   * a failure the request turns unread again.
   */
  readCurrentRequest(): void {
    this.store.readCurrentRequest();
  }

  /**
   * The status changes to CLOSED in the store once the server has accepted it, not before.
   */
  closeRequest(requestId: string): Observable<unknown> {
    return this.store.closeRequest(requestId);
  }

  /**
   * Asks at each subscription, even when the conversation is held. Held messages stay in place
   * meanwhile, and also after a failure.
   */
  loadMessages(requestId: string): Observable<readonly HelpMessage[]> {
    return this.store.loadMessages(requestId);
  }

  /** An attachment's id and name as its upload answered them. */
  updateRequestMessages(requestId: string, message: HelpMessage): Observable<HelpMessage> {
    return this.store.updateRequestMessages(requestId, message);
  }

  /**
   * Takes the plain id under which the attachment is held. On success the message that carries the
   * file leaves the conversation, and the list is loaded again.
   */
  deleteRequestFile(requestId: string, fileId: string): Observable<unknown> {
    return this.store.deleteRequestFile(requestId, fileId);
  }

  /**
   * The last message that remains then gives the request its summary. When none remains, the
   * request is left as it was.
   */
  deleteRequestMessage(requestId: string, messageId: string): Observable<unknown> {
    return this.store.deleteRequestMessage(requestId, messageId);
  }

  loadThemes(): Observable<readonly HelpRequestTheme[]> {
    return this.store.loadThemes();
  }

  /**
   * Does not add the new request to the held list; it can appear there only through a later
   * loadRequests.
   */
  postRequestCreate(creation: HelpRequestCreation): Observable<unknown> {
    return this.messages.postRequests(this.employeeId, creation).pipe(acceptUnreadableAnswer);
  }

  getFileURL(attachmentId: string): Observable<string> {
    return this.messages.getFileURL(this.employeeId, attachmentId).pipe(requireLocation);
  }

  getPostFileUrl(): Observable<string> {
    return this.messages.postFile(this.employeeId).pipe(requireLocation);
  }

  /**
   * Kept in session storage and not in the store, so no stream tells of a change;
   * hasCreatedRequest reads it back.
   */
  setRequestCreated(isCreated: boolean): void {
    StorageHelper.setBooleanSessionStorage(StorageKey.HELP_FIRST_REQUEST_ONBOARDING, isCreated);
  }

  hasCreatedRequest(): boolean {
    return StorageHelper.getBooleanSessionStorage(StorageKey.HELP_FIRST_REQUEST_ONBOARDING);
  }

  /**
   * The form reads the topic from the store, so set it before opening the form, as the chatbot's
   * navigation does.
   */
  setContactFormTopic(contactFormTopic: ContactFormTopic): void {
    this.store.patchState({ contactFormTopic });
  }

  setNewDemandFormPageLoaded(newDemandFormPageLoaded: boolean): void {
    this.store.patchState({ newDemandFormPageLoaded });
  }

  /** Asks only while none are held. */
  loadContacts(): Observable<readonly Contact[]> {
    return (
      this.held(this.store.state.contacts) ??
      this.cms.getContacts(this.employeeId).pipe(
        map(({ items }) => HelpViewModel.buildContacts(items)),
        tap((contacts) => {
          // Set only when an answer arrives: after a failure, held() judges by the employee of the
          // last success.
          this.cmsEmployeeId = this.employeeId;
          // An empty answer raises the flag and the next one with contacts lowers it. A failed
          // call changes neither field.
          this.store.patchState({ contacts, contactsUnavailable: contacts.length === 0 });
        }),
      )
    );
  }

  /** Asks only while none is held. */
  loadFaq(): Observable<readonly FaqThemeVm[]> {
    return (
      this.held(this.store.state.faq) ??
      this.getFaq().pipe(
        tap((faq) => {
          this.cmsEmployeeId = this.employeeId;
          this.store.patchState({ faq, faqUnavailable: faq.length === 0 });
        }),
      )
    );
  }

  /**
   * Asks the server at each subscription and stores nothing; loadFaq builds on it to hold the
   * answer.
   */
  getFaq(): Observable<FaqThemeVm[]> {
    return this.cms.getFaq(this.employeeId).pipe(map(({ items }) => HelpViewModel.buildFaqThemes(items)));
  }

  selectFaq(selectedFaq: FaqThemeVm): void {
    this.store.patchState({ selectedFaq });
  }

  getSelectedFaq(): FaqThemeVm | undefined {
    return this.store.state.selectedFaq;
  }

  selectQuestion(selectedQuestion: FaqItemVm): void {
    this.store.patchState({ selectedQuestion });
  }

  getSelectedQuestion(): FaqItemVm | undefined {
    return this.store.state.selectedQuestion;
  }

  /** Gives the number of this answer, on one line wherever it stands, undefined for an employee who has none. */
  loadCallCenterPhone(): Observable<string | undefined> {
    // An answer that is null or has no number stores undefined, which clears a number held before.
    return this.employees.getUserData(this.employeeId).pipe(
      map((employee: { callCenterPhone?: string } | null) =>
        employee?.callCenterPhone?.replaceAll(' ', '\u00a0'),
      ),
      tap((callCenterPhone) => this.store.patchState({ callCenterPhone })),
    );
  }

  canUpload(): boolean {
    return this.user.isAuthorized(this.authorizedUploadCode);
  }

  /** In French the way to the form is the chatbot. */
  doesUserCanSendRequest(): boolean {
    // False in French whatever the user's rights are.
    return !this.context.isFrenchLanguage() && this.user.isAuthorized('EP_CO_MAIL_ETR');
  }

  doesUserHaveCoMailHab(): boolean {
    // In French EP_CO_MAIL is enough; in another language the user needs EP_CO_MAIL_ETR as well.
    return (
      this.user.isAuthorized('EP_CO_MAIL') &&
      (this.context.isFrenchLanguage() || this.doesUserCanSendRequest())
    );
  }

  redirectToMessagesFormErrorPage(): void {
    // The number loaded last comes first, then the one the user data carries. With neither, the
    // key gets the ending '-without-phone', so the text does not announce a number that is
    // missing.
    const telPEO = this.store.state.callCenterPhone ?? this.user.getCallCenterPhone();
    const key = `component.help.messages-form-page.not-available${telPEO ? '' : '-without-phone'}`;
    this.redirectTo(key, escapeHtml({ telPEO }));
  }

  redirectToErrorPage(): void {
    this.redirectTo('error.page.not-available');
  }

  /**
   * Does not navigate: it resolves the text and publishes it, and leaves the rest to whoever
   * listens on the bus.
   */
  private redirectTo(key: string, values?: TextParams): void {
    const errorMessage = this.texts.get(key, values);
    this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT', { errorMessage });
  }

  /**
   * Undefined makes the callers' ?? go on to the server. That happens for an empty list, so an
   * empty answer is asked for again, and when the last arrival was for another employee.
   */
  private held<T>(list: readonly T[]): Observable<readonly T[]> | undefined {
    return list.length > 0 && this.cmsEmployeeId === this.employeeId ? of(list) : undefined;
  }
}
