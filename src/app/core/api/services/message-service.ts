/*
 * Carries the conversation between an employee and the keeper: requests, the messages inside each
 * request, and the files attached to them. To attach a file, a caller first asks for an upload
 * URL, sends the file there by other means, and then passes the stored file's id along with the
 * message. Files are addressed by an encoded form of their id, which reading and deleting share.
 */
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { AppEnvironment } from '../../config/app-environment';
import type { ItemsList } from '../../models/common';
import type {
  HelpMessage,
  HelpRequest,
  HelpRequestCreation,
  HelpRequestThemeRecord,
} from '../../models/help';
import type { HelpRequestStatus } from '../../models/help-values';
import { Apis, BaseApiService } from '../base-api-service';

/** The employee's messages to the keeper and its replies. */
@Injectable({ providedIn: 'root' })
export class MessageService extends BaseApiService<Apis['message']> {
  getConfigApi() {
    return AppEnvironment.config.apis.message;
  }

  getRequests(employeeId: string): Observable<ItemsList<HelpRequest>> {
    return this.getList(this.getRouteUrl('requests', { employeeId }));
  }

  /**
   * Creation goes to a route of its own, not to the one that lists and patches requests.
   */
  postRequests(employeeId: string, request: HelpRequestCreation): Observable<unknown> {
    return this.post(this.getRouteUrl('postRequests', { employeeId }), request);
  }

  patchRequest(employeeId: string, requestId: string, status: HelpRequestStatus): Observable<unknown> {
    return this.patch(`${this.getRouteUrl('requests', { employeeId })}/${requestId}`, { status });
  }

  /**
   * Sends only the read mark, as the patch above sends only the status, so neither call touches
   * the other's field.
   */
  patchRequestReadableStatus(employeeId: string, requestId: string, isRead: boolean): Observable<unknown> {
    return this.patch(`${this.getRouteUrl('requests', { employeeId })}/${requestId}`, { isRead });
  }

  getRequestThemes(employeeId: string): Observable<ItemsList<HelpRequestThemeRecord>> {
    return this.getList(this.getRouteUrl('requestThemes', { employeeId }));
  }

  getRequestMessages(employeeId: string, requestId: string): Observable<ItemsList<HelpMessage>> {
    return this.getList(this.getRouteUrl('messages', { employeeId, requestId }));
  }

  /** Gives the id of the new message. */
  postRequestMessages(
    employeeId: string,
    requestId: string,
    { text, attachment }: Pick<HelpMessage, 'text' | 'attachment'>,
  ): Observable<string> {
    const url = this.getRouteUrl('messages', { employeeId, requestId });
    // Only the attachment's id is sent. Without an attachment the value is undefined, and JSON
    // leaves such a field out.
    return this.post(url, { text, attachmentId: attachment?.id });
  }

  deleteRequestMessage(employeeId: string, requestId: string, messageId: string): Observable<unknown> {
    return this.remove(`${this.getRouteUrl('messages', { employeeId, requestId })}/${messageId}`);
  }

  /** Returns the upload URL. */
  postFile(employeeId: string): Observable<string | null> {
    return this.postForLocation(this.getRouteUrl('files', { employeeId }));
  }

  getFileURL(employeeId: string, fileId: string): Observable<string | null> {
    return this.getAPIFileURL(this.getRouteUrl('file', { employeeId, fileId: base64(fileId) }));
  }

  deleteFile(employeeId: string, fileId: string): Observable<unknown> {
    // The id has to be encoded just as it is for reading, or the address would name another file.
    return this.remove(this.getRouteUrl('file', { employeeId, fileId: base64(fileId) }));
  }
}

/**
 * `btoa` throws on characters above code 255, so the text is turned into UTF-8 bytes first: `é`
 * becomes the bytes 195 and 169 and gives `w6k=`. Each byte is passed as a separate argument,
 * which suits short texts such as ids.
 */
const base64 = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));
