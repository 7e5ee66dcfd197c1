/*
 * Checks a file in steps of rising cost: extension, size, then shrinking for images. A File as the
 * result means success, a string names the fault.
 */
import { firstValueFrom } from 'rxjs';
import { FileHelper } from '@core/helpers/file-helper';

export type FileFault = 'invalid-file-extension' | 'invalid-file-size' | 'broken-picture';

interface Limits {
  extensions?: readonly string[];
  octets: number;
}

/** Gives the file as it may be sent, large photos made smaller, or says why it may not. */
export async function fitFile(file: File, { extensions, octets }: Limits): Promise<File | FileFault> {
  if (!FileHelper.fileHasValidExtension(file, extensions)) return 'invalid-file-extension';
  if (FileHelper.fileHasValidSize(file, octets)) return file;
  // An empty image stops here, since there is nothing to shrink.
  if (!file.size || !file.type.startsWith('image')) return 'invalid-file-size';
  const smaller = await firstValueFrom(FileHelper.resizeImage(file, file.type, octets));
  if (smaller) return new File([smaller], file.name, { type: smaller.type, lastModified: file.lastModified });
  // Decoding serves only to tell a damaged picture from one that stays too large.
  return (await isReadable(file)) ? 'invalid-file-size' : 'broken-picture';
}

async function isReadable(picture: File): Promise<boolean> {
  try {
    (await createImageBitmap(picture)).close();
    return true;
  } catch {
    return false;
  }
}
