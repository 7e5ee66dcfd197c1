/*
 * Checks the rules for files to send: which names and sizes pass, how a size is written, and how
 * pictures are converted and shrunk.
 */
import { firstValueFrom } from 'rxjs';
import { FileHelper } from './file-helper';

describe('FileHelper', () => {
  // No name or an empty list lets everything pass, while a name without an extension matches no
  // entry. A media type is compared by its subtype: "image/jpeg" stands for ".jpeg" and does not
  // cover ".jpg".
  it.each<[string | undefined, string[], boolean]>([
    ['scan.PDF', ['application/pdf'], true],
    ['photo.jpg', ['image/jpeg'], false],
    ['photo.jpg', ['image/jpeg', '.JPG'], true],
    ['scan', ['.pdf'], false],
    ['scan.', ['.pdf'], false],
    ['scan', [], true],
    [undefined, ['.pdf'], true],
  ])('judges the name %s against %j', (name, accepted, valid) => {
    expect(FileHelper.hasValidExtension(name, accepted)).toBe(valid);
  });

  it.each([
    ['JPG', 'image/JPG'],
    ['pdf', 'application/pdf'],
    ['docx', 'docx'],
  ])('accepts %s as %s', (extension, accept) => {
    expect(FileHelper.getExtensionAccept(extension)).toBe(accept);
  });

  // The unit is chosen before rounding: 999,999 is divided once to 999.999, below 1000, and then
  // rounds to "1000 Ko". The limit is tested on the bytes, so 5,000,001 is refused although it
  // also reads "5 Mo"; 0 is refused too.
  it.each([
    [0, '0 Octet(s)', false],
    [999, '999 Octet(s)', true],
    [1500, '1,5 Ko', true],
    [999_999, '1000 Ko', true],
    [1_234_567, '1,23 Mo', true],
    [5_000_000, '5 Mo', true],
    [5_000_001, '5 Mo', false],
    [1_000_000_000, '1 Go', false],
  ])('writes %i bytes as %s and says whether they may be sent', (bytes, text, valid) => {
    expect([FileHelper.formatSize(bytes, 'fr'), FileHelper.isValidSize(bytes)]).toEqual([text, valid]);
  });

  it.each([
    ['en', '1.5 MB'],
    ['tr', '1,5 MB'],
  ])('writes sizes in "%s" as %s', (language, text) => {
    expect(FileHelper.formatSize(1_500_000, language)).toBe(text);
  });

  it('turns a photo of the camera into a file', async () => {
    const file = FileHelper.dataURLtoFile('data:image/jpeg;base64,AP8=', 'id.jpeg');
    expect([file.name, file.type, ...new Uint8Array(await file.arrayBuffer())]).toEqual([
      'id.jpeg',
      'image/jpeg',
      0,
      255,
    ]);
  });

  it('leaves a small picture alone and gives up on one that cannot be read', async () => {
    // These 13 bytes fit within 100, so the same object comes back without being read as a
    // picture. With a maximum of 5 that reading is tried, and its failure ends as undefined
    // instead of an error.
    const file = new File(['not a picture'], 'photo.png', { type: 'image/png' });
    expect(await firstValueFrom(FileHelper.resizeImage(file, file.type, 100))).toBe(file);
    expect(await firstValueFrom(FileHelper.resizeImage(file, file.type, 5))).toBeUndefined();
  });
});
