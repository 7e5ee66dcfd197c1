export { HelpFacade } from './data/help-facade';
