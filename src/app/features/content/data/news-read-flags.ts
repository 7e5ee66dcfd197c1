import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';

const keyOf = (id: string): string => `${StorageKey.NEWS_READ}_${id}`;

/** Which news were opened. The flags belong to the device, not to the employee. */
export const NewsReadFlags = {
  has: (id: string): boolean => StorageHelper.getBooleanLocalStorage(keyOf(id)),
  set: (id: string): void => StorageHelper.setBooleanLocalStorage(keyOf(id), true),
};
