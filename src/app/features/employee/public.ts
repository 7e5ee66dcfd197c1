export { EmployeeFacade } from './data/employee-facade';
export { EmployeeStore } from './data/employee-store';
export type { EmployeeState } from './data/employee-store';
