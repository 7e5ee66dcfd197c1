import type { Api, Call } from '../http/api';
import { Failure, malformed, notFound } from '../http/failure';
import { pathOf, type Place } from '../http/route-table';
import { originOf } from '../identity/page';
import type { StoredFile } from '../world/files';

const at = (call: Call<unknown>, place: Place, values?: Record<string, string>): string =>
  `${originOf(call.context)}${pathOf(place, values)}`;

const locate = (address: string, status: number): Response =>
  Response.json({}, { status, headers: { Location: address } });

/** Where a document can be read: the answer to the first step of every download. */
export const readAt = (call: Call<unknown>, open: () => StoredFile): Response =>
  locate(at(call, 'file.getFile', { fileId: call.world.files.offer(call.employee, open) }), 200);

/** Where files can be sent: the answer to the first step of every upload. */
export const sendTo = (call: Call<unknown>): Response => locate(at(call, 'file.postFile'), 201);

/** The same for identity documents and proofs of origin, which have to be small scans or photos. */
export const sendProofsTo = (call: Call<unknown>): Response =>
  locate(`${at(call, 'file.postFile')}?kind=proof`, 201);

/** The same for a career statement, which must be a real PDF. */
export const sendCareerStatementTo = (call: Call<unknown>): Response =>
  locate(`${at(call, 'file.postFile')}?kind=career`, 201);

/** The same for the attachment of a message, whose id and name are answered in Base64. */
export const sendLetterFileTo = (call: Call<unknown>): Response =>
  locate(`${at(call, 'file.postFile')}?kind=letter`, 201);

const LIMITS: Readonly<Record<string, readonly [bytes: number, names: RegExp]>> = {
  proof: [2_000_000, /\.(pdf|jpe?g|png)$/i],
  career: [2_000_000, /\.pdf$/i],
  letter: [5_000_000, /\.(pdf|jpe?g|png|gif)$/i],
};

const checkFile = ({ name, size }: File, kind = ''): void => {
  const limits = LIMITS[kind];
  if (!limits) return;
  const [bytes, names] = limits;
  if (size > bytes) throw malformed(`"${name}" has more than ${bytes} bytes`);
  if (!names.test(name)) throw malformed(`"${name}" is not of a kind that is accepted`);
};

const base64 = (text: string): string => Buffer.from(text).toString('base64');

/** Headers are ASCII only; the full name follows in RFC 5987 encoding. */
const disposition = (name: string): string => {
  const plain = name.normalize('NFD').replace(/[^\x20-\x7e]/g, '');
  const extended = plain === name ? '' : `; filename*=UTF-8''${encodeURIComponent(name)}`;
  return `attachment; filename="${plain}"${extended}`;
};

export const addFileRoutes = (api: Api): void => {
  api.post(
    'file.postFile',
    async (call) => {
      const { file, files } = await call.context.req.parseBody({ all: true });
      const sent = [file, files].flat().filter((part) => part instanceof File);
      const [first] = sent;
      if (!first) throw malformed('no part "file" or "files" with a file');
      for (const one of sent) checkFile(one, call.query('kind'));
      const content = new Uint8Array(await first.arrayBuffer());
      if (call.query('kind') === 'career' && Buffer.from(content).toString('latin1', 0, 4) !== '%PDF')
        throw new Failure(400, 'WRONG_FILE_FORMAT', `"${first.name}" does not begin with "%PDF"`);
      const id = call.world.files.offer(call.employee, () => ({
        name: first.name,
        type: first.type,
        content,
        partNames: sent.map(({ name }) => name),
      }));
      return call.query('kind') === 'letter'
        ? { id: base64(id), name: base64(first.name), size: first.size }
        : { id, name: first.name, size: first.size };
    },
    { body: undefined, requestType: 'API_UPLOAD' },
  );

  api.get(
    'file.getFile',
    (call) => {
      const stored = call.world.files.find(call.employee, call.param('fileId'));
      if (!stored) throw notFound('there is no such file');
      return new Response(stored.content, {
        headers: { 'Content-Type': stored.type, 'Content-Disposition': disposition(stored.name) },
      });
    },
    { requestType: 'API_DOWNLOAD' },
  );
};
