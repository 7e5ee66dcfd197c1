export class StringHelper {
  /** Nothing when the text is not Base64 of UTF-8. */
  static base64ToUtf8(base64: string): string | undefined {
    try {
      const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
      return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
    } catch {
      return undefined;
    }
  }

  static withoutAccents(text: string): string {
    return text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
  }

  /** To compare what people type. */
  static toLowerCaseNormalized(text: string): string {
    return StringHelper.withoutAccents(text.toLowerCase());
  }
}
