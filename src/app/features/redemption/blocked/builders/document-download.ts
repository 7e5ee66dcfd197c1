import type { ApiDownload } from '@core/events/ui-events';
import { EnvironmentHelper } from '@core/helpers/environment-helper';

/** How to download the document at this address; nothing without one. */
export function buildDocumentDownload(address: string): ApiDownload | undefined {
  if (!address) return undefined;
  const fileName = address.slice(address.lastIndexOf('/') + 1);
  return {
    url: EnvironmentHelper.getStaticFileUrl(address),
    fileName,
    mimeType: fileName.includes('.pdf') ? 'application/pdf' : undefined,
  };
}
