export { buildDepartment, sortByLabel } from './builders/setting-view-model';
export { SettingFacade } from './data/setting-facade';
export { SettingStore } from './data/setting-store';
export type { SettingState } from './data/setting-store';
export * from './models/setting';
