import type { HelpRequestMessage } from '@core/models/demands';
import type { HelpRequestCreation } from '@core/models/help';
import type { HelpRequestStatus } from '@core/models/help-values';
import type { Api, Call } from '../http/api';
import { malformed, notFound } from '../http/failure';
import { flag, list, oneOf, optional, record, text } from '../http/shape';
import { helpThemes } from '../world/help-desk';
import { readAt, sendTo } from './file';

const decode = (base64: string): string => Buffer.from(base64, 'base64').toString();

const message = record<HelpRequestMessage>({ text: optional(text), attachmentId: optional(text) });

const add = ({ employee, world }: Call<unknown>, requestId: string, sent: HelpRequestMessage): string => {
  const attachmentId = sent.attachmentId && decode(sent.attachmentId);
  const file = attachmentId ? world.files.find(employee, attachmentId) : undefined;
  if (attachmentId && !file) throw malformed('the attachment has never been uploaded');
  const id = employee.help.answer(requestId, { ...sent, attachmentId }, file?.name, file?.content.length);
  if (!id) throw notFound(`there is no request "${requestId}"`);
  return id;
};

/** Messages between employees and the keeper. File ids are Base64-encoded on these routes. */
export const addMessageRoutes = (api: Api): void => {
  api.get('message.requests', ({ employee }) => ({ items: employee.help.requests }));
  api.get('message.requestThemes', ({ say }) => ({ items: helpThemes(say) }));
  api.post(
    'message.postRequests',
    (call) => {
      const { messages, subThemeId } = call.body;
      const id = call.employee.help.write({ subThemeId, messages: [] });
      for (const one of messages) add(call, id, one);
      return Response.json({ id }, { status: 201 });
    },
    { body: record<HelpRequestCreation>({ subThemeId: text, messages: list(message) }) },
  );
  api.patch(
    'message.requests/:requestId',
    (call) => {
      if (!call.employee.help.change(call.param('requestId'), call.body)) throw notFound('no such request');
      return undefined;
    },
    {
      body: record<{ status?: HelpRequestStatus; isRead?: boolean }>({
        status: optional(oneOf('CLOSED', 'ANSWERED', 'AWAITING_PROCESSING', 'UNDER_REVIEW')),
        isRead: optional(flag),
      }),
    },
  );
  api.get('message.messages', (call) => {
    const items = call.employee.help.messagesOf(call.param('requestId'));
    if (!items) throw notFound('no such request');
    return { items };
  });
  api.post(
    'message.messages',
    (call) => Response.json(add(call, call.param('requestId'), call.body), { status: 201 }),
    { body: message },
  );
  api.delete('message.messages/:messageId', (call) => {
    call.employee.help.remove(({ id }) => id === call.param('messageId'));
    return undefined;
  });
  api.post('message.files', (call) => sendTo(call, 'base64'));
  api.get('message.file', (call) => {
    const { employee, world } = call;
    const file = world.files.find(employee, decode(call.param('fileId')));
    if (!file) throw notFound('there is no such file');
    return readAt(call, () => file);
  });
  api.delete('message.file', (call) => {
    const fileId = decode(call.param('fileId'));
    call.employee.help.remove(({ attachment }) => attachment?.id === fileId);
    call.world.files.remove(call.employee, fileId);
    return undefined;
  });
};
