/*
 * Turns picks of an attachment into download events: the returned function feeds a subject, the
 * link is resolved, and the result is published on the event bus.
 */
import { inject } from '@angular/core';
import { exhaustMap, Subject } from 'rxjs';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { EventBus } from '@core/events/event-bus';
import { onEachVisit } from '@core/page/on-each-visit';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { DemandAttachmentVm } from '../../models/demand-views';

/** Gives a component the command that opens an attachment. The keeper hands out every one as a PDF. */
export function createAttachmentDownload(): (attachment: DemandAttachmentVm) => void {
  // `inject()` requires the caller to be in an injection context, such as a field initializer.
  const facade = inject(RedemptionFacade);
  const downloads = inject(PdfDownloads);
  const bus = inject(EventBus);
  const asked = new Subject<DemandAttachmentVm>();

  // `exhaustMap` drops picks while a link is still being resolved, so a double tap publishes one
  // download, not two. The subject keeps nothing either: a pick made while nobody is subscribed is
  // lost.
  onEachVisit(() =>
    asked.pipe(exhaustMap((attachment) => downloads.resolve(facade.getDownloadAttachmentURL(attachment)))),
  ).subscribe((url) => bus.publish('DOWNLOAD_FROM_API', { url, mimeType: 'application/pdf' }));
  return (attachment) => asked.next(attachment);
}
