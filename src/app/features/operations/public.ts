export { DashboardFacade } from './dashboard/data/dashboard-facade';
