import type { Api } from '../http/api';

export const addAuthRoutes = (api: Api): void => {
  api.get('auth.me', ({ employee }) => employee.connection);
};
