export { ProfileFacade } from './data/profile-facade';
