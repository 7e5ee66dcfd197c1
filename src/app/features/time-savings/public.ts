export { hasReply } from './builders/has-reply';
export { CetFacade } from './data/cet-facade';
export type { CetInterrogation } from './models/cet';
