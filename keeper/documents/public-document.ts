/** The address of a document that anybody may read, such as a fund's monthly report. */
export const publicDocument = (folder: string, name: string): string =>
  `/gl/files/${folder}/${encodeURIComponent(name)}.pdf`;
