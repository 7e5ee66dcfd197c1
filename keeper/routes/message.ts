/*
 * Serves the conversations between an employee and the help desk, with their attachments. A file
 * is uploaded first and then named by its id in a message; the id arrives encoded, is decoded here
 * and is looked up among the files of that employee. Reading and deleting start from the messages
 * that carry the file, not from the file store, so an upload that was never sent in a message is
 * not found there.
 */
import type { HelpRequestMessage } from '@core/models/demands';
import type { HelpRequestCreation } from '@core/models/help';
import { pdf } from '../documents/pdf';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { flag, list, oneOf, optional, record, text } from '../http/shape';
import type { Content } from '../world/help-desk';
import { helpThemes } from '../world/help-themes';
import { readAt, sendLetterFileTo } from './file';
import { requireRight } from './rights';
import { holderOf } from './transaction';

/**
 * Node skips characters that are not Base64 instead of throwing, so a malformed id becomes one
 * that matches nothing and ends in the caller's own refusal.
 */
const decode = (base64: string): string => Buffer.from(base64, 'base64').toString();

/**
 * Both fields are optional here; contentOf enforces that exactly one is filled.
 */
const message = record<HelpRequestMessage>({ text: optional(text), attachmentId: optional(text) });

const contentOf = ({ employee, world }: Call<unknown>, sent: HelpRequestMessage): Content => {
  // The two negations are equal when both fields are filled or both are missing, and an empty
  // string counts as missing.
  if (!sent.text === !sent.attachmentId) throw malformed('a message holds either a text or a file');
  if (sent.text) return sent.text;
  const id = decode(sent.attachmentId ?? '');
  const file = world.files.find(employee, id);
  if (!file) throw malformed('the attachment has never been uploaded');
  return { id, filename: file.name, size: file.content.length };
};

const requestOf = (call: Call<unknown>) => call.employee.help.find(call.param('requestId'));

/**
 * Messages keep the plain id, so the one in the address is decoded before comparing. The search
 * covers all requests of this employee and nobody else's.
 */
const attachmentOf = (call: Call<unknown>) => {
  const { help } = call.employee;
  const attachment = help.requests
    .flatMap((request) => help.messagesOf(request))
    .find((one) => one.attachment?.id === decode(call.param('fileId')))?.attachment;
  if (!attachment) throw notFound('there is no such file');
  return attachment;
};

/** The document that came with a notice of retirement is read through the same route. */
const noticeProofOf = (call: Call<unknown>) => {
  const id = decode(call.param('fileId'));
  const isProof = call.employee.retirement.demands.some(({ fileId }) => fileId && decode(fileId) === id);
  return isProof ? { id, filename: 'notification-de-retraite.pdf' } : undefined;
};

/** Messages between employees and the keeper. File ids are Base64-encoded on these routes. */
export const addMessageRoutes = (api: Api): void => {
  api.get('message.requests', ({ employee }) => ({ items: employee.help.requests }));
  api.get('message.requestThemes', ({ say }) => ({ items: helpThemes(say) }));
  api.post(
    'message.postRequests',
    (call) => {
      const { employee, body, say } = call;
      requireRight(call, 'EP_CO_MAIL');
      // Both the theme and the sub-theme must be active: an active sub-theme under an inactive
      // theme is not offered.
      const isOffered = helpThemes(say).some(
        ({ active, subThemes }) =>
          active && subThemes.some((one) => one.active && one.id === body.subThemeId),
      );
      if (!isOffered) throw malformed(`the sub-theme "${body.subThemeId}" is not offered`);
      // All messages are checked before the request is opened. Were this done in the loop below, a
      // bad attachment in the second message would leave behind a request holding only the first.
      const contents = body.messages.map((one) => contentOf(call, one));
      const request = employee.help.open(body.subThemeId);
      for (const content of contents) employee.help.write(request, 'EMPLOYEE', content);
      return Response.json({ id: request.id }, { status: 201 });
    },
    { body: record<HelpRequestCreation>({ subThemeId: text, messages: list(message) }) },
  );
  api.patch(
    'message.requests/:requestId',
    (call) => {
      const request = requestOf(call);
      // An absent isRead keeps the present value, so a body may hold either field, both or
      // neither.
      const { status, isRead = request.isRead } = call.body;
      request.isRead = isRead;
      if (status) call.employee.help.mark(request, status);
      return undefined;
    },
    {
      body: record<{ status?: 'CLOSED'; isRead?: boolean }>({
        status: optional(oneOf('CLOSED')),
        isRead: optional(flag),
      }),
    },
  );
  api.get('message.messages', (call) => ({ items: call.employee.help.messagesOf(requestOf(call)) }));
  api.post(
    'message.messages',
    (call) => {
      // The request and the content are worked out before write is called, so a refusal from
      // either leaves the conversation unchanged.
      const id = call.employee.help.write(requestOf(call), 'EMPLOYEE', contentOf(call, call.body));
      return Response.json(id, { status: 201 });
    },
    { body: message },
  );
  api.delete('message.messages/:messageId', (call) => {
    call.employee.help.remove(({ id }) => id === call.param('messageId'));
    return undefined;
  });
  api.post('message.files', sendLetterFileTo);
  api.get('message.file', (call) => {
    // The proof is tried first, because attachmentOf throws when no message carries the file.
    const { id, filename } = noticeProofOf(call) ?? attachmentOf(call);
    // The files of the samples were never uploaded.
    return readAt(
      call,
      () => call.world.files.find(call.employee, id) ?? pdf(filename, filename, [holderOf(call)]),
    );
  });
  api.delete('message.file', (call) => {
    // The lookup has to precede both removals, since it works through the messages. It does not
    // know the proofs of a retirement notice, so these can be read on this route but not deleted.
    const { id } = attachmentOf(call);
    call.employee.help.remove(({ attachment }) => attachment?.id === id);
    call.world.files.remove(call.employee, id);
    return undefined;
  });
};
