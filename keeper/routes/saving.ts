import type { Api } from '../http/api';

export const addSavingRoutes = (api: Api): void => {
  api.get('saving.assets', () => ({ additionalInformation: {}, items: [] }));
};
