/** A file of an upload zone: still to be sent, or sent earlier under the id that the keeper answered. */
export class UploadedFile {
  constructor(
    readonly file: File,
    readonly uploaded = false,
    readonly id?: string,
  ) {}

  /** Without its dot. */
  getExtension(): string {
    const { name } = this.file;
    return name.includes('.') ? name.slice(name.lastIndexOf('.') + 1) : '';
  }

  getFileNameWithoutExtension(): string {
    const { name } = this.file;
    return name.includes('.') ? name.slice(0, name.lastIndexOf('.')) : name;
  }
}

export { UploadedFile as UploadFileItem };
