/*
 * Gathers small tests on the state of a help request with the shapes that the form and the FAQ
 * screens work on.
 */
import type { HelpRequest, HelpRequestThemeRecord } from '@core/models/help';
import type { CmsVm } from '@features/content/public';

/**
 * A request in `ANSWERED` passes both this test and `answered`, while one in `AWAITING_PROCESSING`
 * passes only this one.
 */
export const answerable = ({ status }: HelpRequest): boolean =>
  status === 'AWAITING_PROCESSING' || status === 'ANSWERED';
export const answered = ({ status }: HelpRequest): boolean => status === 'ANSWERED';
export const fromEmployee = ({ lastMessageSender }: HelpRequest): boolean => lastMessageSender === 'EMPLOYEE';

export type HelpRequestTheme = HelpRequestThemeRecord;
export type HelpRequestSubTheme = HelpRequestTheme['subThemes'][number];

/**
 * Builds a new array in the same order and leaves the theme untouched; with no active sub-theme it
 * is empty.
 */
export const getActivesSubThemes = ({ subThemes }: HelpRequestTheme): HelpRequestSubTheme[] =>
  subThemes.filter(({ active }) => active);

/** Ids of themes that the app preselects. */
export const HelpRequestTopic = { CLAIM: 'zepCATC0009e' } as const;

/** The ids of the theme and sub-theme to preselect in the form. */
export interface ContactFormTopic {
  main: string;
  sub?: string;
}

export interface FaqItemVm {
  /** HTML */
  question: string;
  response: CmsVm;
}

export interface FaqThemeVm {
  theme: string;
  items: FaqItemVm[];
}
