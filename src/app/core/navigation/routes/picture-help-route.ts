/**
 * One complete path; `HelpRoute.HELP` is a different page.
 */
export const PictureHelpRoute = { HELP: 'kyc/supporting-documents-picture-help' } as const;
