/*
 * Lists the codes used by CMS content, app updates and documents, each set as a constant with a
 * type of the same name.
 */
import { ValueOf, valueSet } from './value-set';

/**
 * Messages, news, documents and retirement guide products all share this set, so a code added for
 * one is accepted by the others too.
 */
export const CmsContentType = valueSet(
  'TEXT',
  'FILE',
  'PEE',
  'PERCO',
  'PER',
  'ARTICLE83',
  'ATTESTATION',
  'VIDEO',
  'INFORMATIVE',
  'WARNING',
  'BLOCKING',
  'VELMORA_PERCO',
  'VELMORA_PER',
  'INSURER_PER',
  'VELMORA_PEE',
  'DOCUMENT',
  'SIMULATOR',
);
export type CmsContentType = ValueOf<typeof CmsContentType>;

export const AppUpdateStatus = valueSet('INFORMATION', 'OPTIONAL', 'MANDATORY', 'OTHER');
export type AppUpdateStatus = ValueOf<typeof AppUpdateStatus>;

export const TosChannel = valueSet('WEB', 'MOBILE');
export type TosChannel = ValueOf<typeof TosChannel>;

export const DocumentationAccountManager = valueSet('KVO', 'BRQ', 'BREVALT');
export type DocumentationAccountManager = ValueOf<typeof DocumentationAccountManager>;

export const EarlyReleaseDocumentFormat = valueSet('PDF', 'VIDEO', 'URL');
export type EarlyReleaseDocumentFormat = ValueOf<typeof EarlyReleaseDocumentFormat>;

/**
 * Has no "URL", unlike the early release formats: a saver guide is identified by a publication id.
 */
export const SaverGuideFormat = valueSet('PDF', 'VIDEO');
export type SaverGuideFormat = ValueOf<typeof SaverGuideFormat>;
