/**
 * Both paths are complete, the rules page lying below the first.
 */
export const EmployerContributionRoute = {
  EMPLOYER_CONTRIBUTION: 'employer-contribution',
  EMPLOYER_CONTRIBUTION_RULES: 'employer-contribution/rules',
} as const;
