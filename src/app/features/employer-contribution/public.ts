export { EmployerContributionFacade } from './data/employer-contribution-facade';
