const TEXTS = 'component.aggregator.alert-messages';

/** The troubles that the employee can end, with the keys of what an alert and its link say. */
export const ALERT_TEXTS: ReadonlyMap<string, { label: string; link: string }> = new Map([
  ['WRONG_PASSWORD', { label: `${TEXTS}.wrong-password.label`, link: `${TEXTS}.common.link` }],
  ['ACTION_REQUIRED', { label: `${TEXTS}.action-required.label`, link: `${TEXTS}.action-required.link` }],
  ['SCA_REQUIRED', { label: `${TEXTS}.sca-required.label`, link: `${TEXTS}.sca-required.link` }],
]);

/** Said of every trouble without a text of its own. */
export const unavailableText = (lastUpdate: string): string =>
  `${TEXTS}.service-unavailable.${lastUpdate ? 'label' : 'undated'}`;
