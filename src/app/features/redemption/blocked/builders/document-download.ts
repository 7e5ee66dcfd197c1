import type { ApiDownload } from '@core/events/ui-events';

/** How to download the document at this address; nothing without one. */
export function buildDocumentDownload(url: string): ApiDownload | undefined {
  if (!url) return undefined;
  const fileName = url.slice(url.lastIndexOf('/') + 1);
  return { url, fileName, mimeType: fileName.includes('.pdf') ? 'application/pdf' : undefined };
}
