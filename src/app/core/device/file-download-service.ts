/*
 * Turns two bus events into files opened on the phone: one names a URL to fetch, the other brings
 * the content along. Both paths meet in `writeAndOpenFile`, which stores the content and hands the
 * resulting URI to the viewer. Failures do not reach the publisher of the event; they end in a
 * notice on the bus. Open and close events go out around the work, so their order matters to
 * whoever listens.
 */
import { HttpResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { firstValueFrom } from 'rxjs';
import { DownloadService } from '../api/download-service';
import { FileOpener, FileStore } from '../bridge/ports';
import { EventBus } from '../events/event-bus';
import { LoggerService } from '../logging/logger-service';

const UNNAMED = 'document';

/** Opens requested files in the phone's viewer. Instantiated at start-up; it has no callers. */
@Injectable({ providedIn: 'root' })
export class FileDownloadService {
  private readonly downloads = inject(DownloadService);
  private readonly files = inject(FileStore);
  private readonly opener = inject(FileOpener);
  private readonly bus = inject(EventBus);
  private readonly logger = inject(LoggerService);

  /**
   * `takeUntilDestroyed` without an argument needs an injection context, so these subscriptions
   * have to be made here and not in a later method.
   */
  constructor() {
    this.bus
      .of('DOWNLOAD_FROM_API')
      .pipe(takeUntilDestroyed())
      .subscribe(({ url, fileName, mimeType }) => {
        void this.downloadFromAPIAndOpenFile(url, fileName, mimeType);
      });
    this.bus
      .of('DOWNLOAD_BLOB')
      .pipe(takeUntilDestroyed())
      .subscribe(({ fileName, blob, mimeType }) => void this.writeAndOpenFile(fileName, blob, mimeType));
  }

  static blobToBase64(content: Blob): Promise<string> {
    return new Promise((resolve, reject) => {
      const reader = new FileReader();
      // `readAsDataURL` gives a string with a `data:...;base64,` prefix, not bare Base64, and the
      // prefix is passed on to the store.
      reader.onload = () => resolve(reader.result as string);
      reader.onerror = () => reject(reader.error ?? new Error('The file cannot be read'));
      reader.readAsDataURL(content);
    });
  }

  static extractFileName({ headers }: HttpResponse<unknown>): string {
    const header = headers.get('Content-Disposition') ?? '';
    // The plain name is preferred; the encoded form is read only when the plain one is missing or
    // empty.
    return pathOf(plainFileName(header) || encodedFileName(header)) || UNNAMED;
  }

  /** Without parameters such as the charset, which no viewer would match. */
  static extractFileContentType({ headers }: HttpResponse<unknown>, mimeType?: string): string {
    // 'application/pdf; charset=UTF-8' becomes 'application/pdf'. Without a given type or a header
    // the result is an empty string.
    return mimeType ?? headers.get('content-type')?.split(';', 1)[0]?.trim() ?? '';
  }

  /**
   * On success the close event comes from `writeFile`. That method and `openFile` handle their own
   * failures, so the catch below serves the steps before them and no second close is sent.
   */
  async downloadFromAPIAndOpenFile(url: string, fileName?: string, mimeType?: string): Promise<void> {
    this.bus.publish('OPEN_EVENT');
    try {
      const answer = await firstValueFrom(this.downloads.downloadPdfFromUrl(url));
      const content = await FileDownloadService.blobToBase64(answer.body ?? new Blob());
      await this.writeAndOpenFile(
        fileName || FileDownloadService.extractFileName(answer),
        content,
        FileDownloadService.extractFileContentType(answer, mimeType),
      );
    } catch {
      // The interceptor has logged the failure.
      this.bus.publish('CLOSE_EVENT', { failed: true });
      this.bus.publish('ERROR_POPUP_EVENT');
    }
  }

  async writeAndOpenFile(fileName: string, content: Blob | string, mimeType: string): Promise<void> {
    await this.openFile(await this.writeFile(fileName, content), mimeType);
  }

  /** Takes the place of an earlier file of that name. */
  async writeFile(fileName: string, content: Blob | string): Promise<string | undefined> {
    this.bus.publish('OPEN_EVENT');
    try {
      const text = content instanceof Blob ? await FileDownloadService.blobToBase64(content) : content;
      const { uri } = await this.files.write(pathOf(fileName), text);
      this.logger.debug('Success when download file', uri);
      return uri;
    } catch (error) {
      this.logger.error('Error when download file', error);
      return undefined;
    } finally {
      // Runs after success and failure alike, and before the viewer is called.
      this.bus.publish('CLOSE_EVENT');
    }
  }

  async openFile(uri: string | undefined, mimeType: string): Promise<void> {
    try {
      // After a failed write there is no URI; throwing here sends that case down the same path as
      // a missing viewer, with one notice for either.
      if (!uri) throw new Error('There is no file');
      await this.opener.open(uri, mimeType);
    } catch (error) {
      this.logger.error('Error when open file', error);
      this.bus.publish('ERROR_POPUP_EVENT');
    }
  }
}

/**
 * ' Guide 2024/01.pdf' becomes 'guide_2024_01.pdf'. A name from a header passes through twice,
 * here for the extraction and again in `writeFile`, which is harmless because a second pass
 * changes nothing.
 */
const pathOf = (fileName: string): string => fileName.trim().toLowerCase().replace(/[/\s]/g, '_');

const plainFileName = (header: string): string => {
  // A quoted name may contain semicolons, a bare one ends at the first. `filename*=` does not
  // match, as the star stands before the equals sign, so that form is left to `encodedFileName`.
  const [, quoted, bare] = /filename\s*=\s*(?:"([^"]*)"|([^;]*))/i.exec(header) ?? [];
  return quoted ?? bare ?? '';
};

/** RFC 8187: `filename*=UTF-8'fr'relev%C3%A9.pdf`. */
const encodedFileName = (header: string): string => {
  // Skips the charset and the language between the quotes and keeps the percent-encoded rest. The
  // charset is not consulted: decoding as UTF-8 is tried first, and its failure selects the other
  // reading.
  const [, name = ''] = /filename\*\s*=[^';]*'[^';]*'([^;"]*)/i.exec(header) ?? [];
  try {
    return decodeURIComponent(name);
  } catch {
    // Not UTF-8, so ISO-8859-1: one byte is one character.
    return name.replace(/%([\da-f]{2})/gi, (_, hex: string) => String.fromCharCode(parseInt(hex, 16)));
  }
};
