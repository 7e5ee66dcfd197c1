/** Of the link in the legal notices that opens the consent preferences. */
export const CONSENT_LINK_ID = 'lien-parametre';
