/*
 * Fixes the words for who wrote a help message, what the message holds and how far a request has
 * come, each as a constant and a type.
 */
import { ValueOf, valueSet } from './value-set';

export const MessageSender = valueSet('EMPLOYEE', 'KVO');
export type MessageSender = ValueOf<typeof MessageSender>;

export const MessageContentType = valueSet('TEXT', 'ATTACHMENT');
export type MessageContentType = ValueOf<typeof MessageContentType>;

export const HelpRequestStatus = valueSet('AWAITING_PROCESSING', 'ANSWERED', 'CLOSED', 'UNDER_REVIEW');
export type HelpRequestStatus = ValueOf<typeof HelpRequestStatus>;
