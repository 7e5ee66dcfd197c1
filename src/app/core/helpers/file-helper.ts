import { defer, Observable } from 'rxjs';
import { formatPlainNumber } from './format-number';

const FRENCH_UNITS = ['Octet(s)', 'Ko', 'Mo', 'Go'];
const UNITS = ['B', 'KB', 'MB', 'GB'];
const MAXIMUM_SIZE = 5_000_000;
const SHRINKING = 0.8;
/** Leaves a twentieth of the width: nobody could read the document any more. */
const MAXIMUM_PASSES = 13;

const normalize = (accepted: string): string => {
  const [, subtype] = accepted.split('/');
  return accepted.startsWith('.') || subtype === undefined ? accepted : `.${subtype}`;
};

/** Names, types and sizes of the files that employees send. */
export class FileHelper {
  /** With its dot; empty when the name has none. */
  static getFileNameExtension(fileName?: string | null): string {
    return /\.[^.]+$/.exec(fileName ?? '')?.[0] ?? '';
  }

  static getFileExtension(file: File): string {
    return FileHelper.getFileNameExtension(file.name);
  }

  /** The `accept` value for an extension without its dot. */
  static getExtensionAccept(extension: string): string {
    const known = extension.toLowerCase();
    if (known === 'pdf') return `application/${extension}`;
    return ['jpg', 'jpeg', 'gif', 'png'].includes(known) ? `image/${extension}` : extension;
  }

  /** Accepted are extensions (".pdf") and media types ("image/png"); without any, everything is. */
  static hasValidExtension(fileName?: string | null, accepted: readonly string[] = []): boolean {
    if (!fileName || accepted.length === 0) return true;
    const extension = FileHelper.getFileNameExtension(fileName).toLowerCase();
    return extension !== '' && accepted.some((entry) => normalize(entry).toLowerCase() === extension);
  }

  static fileHasValidExtension(file: File, accepted: readonly string[] = []): boolean {
    return FileHelper.hasValidExtension(file.name, accepted);
  }

  static isValidSize(size?: number | null, maximum = MAXIMUM_SIZE): boolean {
    return !!size && size <= maximum;
  }

  static fileHasValidSize(file: Blob, maximum = MAXIMUM_SIZE): boolean {
    return FileHelper.isValidSize(file.size, maximum);
  }

  static formatSize(bytes: number, language: string): string {
    const units = language === 'fr' ? FRENCH_UNITS : UNITS;
    let size = bytes;
    let unit = 0;
    for (; size >= 1000 && unit < units.length - 1; unit++) size /= 1000;
    return `${formatPlainNumber(Number(size.toFixed(2)), language)} ${units[unit] ?? ''}`;
  }

  static dataURLtoFile(dataUrl: string, name: string): File {
    const [head = '', content = ''] = dataUrl.split(',');
    const bytes = Uint8Array.from(atob(content), (char) => char.charCodeAt(0));
    return new File([bytes], name, { type: /:(.*?);/.exec(head)?.[1] });
  }

  /** Makes a picture smaller until it fits; nothing when it cannot be read or written. */
  static resizeImage(file: Blob, type: string, maximum: number): Observable<Blob | undefined> {
    return defer(() => shrink(file, type, maximum).catch(() => undefined));
  }
}

async function shrink(file: Blob, type: string, maximum: number): Promise<Blob | undefined> {
  if (FileHelper.fileHasValidSize(file, maximum)) return file;
  const picture = await createImageBitmap(file);
  try {
    for (let pass = 1; pass <= MAXIMUM_PASSES; pass++) {
      const smaller = await draw(picture, SHRINKING ** pass, type);
      // The canvas falls back to another type when it cannot encode this one.
      if (smaller?.type !== type) return undefined;
      if (FileHelper.fileHasValidSize(smaller, maximum)) return smaller;
    }
    return undefined;
  } finally {
    picture.close();
  }
}

function draw(picture: ImageBitmap, scale: number, type: string): Promise<Blob | null> {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(picture.width * scale));
  canvas.height = Math.max(1, Math.round(picture.height * scale));
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve) => canvas.toBlob(resolve, type));
}
