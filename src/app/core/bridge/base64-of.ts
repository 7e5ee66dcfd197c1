/** The Base64 of a file that comes as such or as a data URL. */
export const base64Of = (content: string): string => content.slice(content.indexOf(',') + 1);
