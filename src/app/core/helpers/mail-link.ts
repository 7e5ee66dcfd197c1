/** A mail's line breaks are CRLF. */
const encode = (text: string): string => encodeURIComponent(text.replaceAll('\n', '\r\n'));

/** The address of a link that opens a mail, ready to be sent. */
export const mailLink = (address: string, subject: string, body = ''): string =>
  `mailto:${encode(address).replace('%40', '@')}?subject=${encode(subject)}${body && `&body=${encode(body)}`}`;
