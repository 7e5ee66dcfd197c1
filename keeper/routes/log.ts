import type { Api } from '../http/api';
import { oneOf, optional, record, text } from '../http/shape';

const stored = (): Response => Response.json({}, { status: 201 });

/** The app's navigation and error logs, kept in the world's journal. */
export const addLogRoutes = (api: Api): void => {
  const featureLog = { body: record({ featureCode: text }), requestType: 'API_LOG' };
  api.post('log.navigationLogs', stored, featureLog);
  api.post('log.actionLogs', stored, featureLog);
  api.post('log.applicationLogs', stored, {
    // Something can also go wrong before anybody has signed in.
    open: true,
    body: record({
      employeeId: optional(text),
      level: oneOf('ERROR'),
      message: text,
      time: text,
      content: text,
    }),
  });
};
