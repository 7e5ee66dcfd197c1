export { ProfileFacade } from './data/profile-facade';
export { returnHereAfterProfileUpdate } from './data/return-after-update';
export { injectProfileNotice } from './data/profile-notice';
