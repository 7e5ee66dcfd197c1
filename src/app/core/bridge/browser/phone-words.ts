/**
 * Holds the texts of the simulated system prompts in two languages and picks one by the document's
 * `lang`. The language is read at each call, so a later change takes effect: "fr-BE" gives French,
 * and anything that does not start with "fr" gives English.
 */
const WORDS = {
  fr: {
    allow: 'Autoriser',
    refuse: 'Refuser',
    close: 'Fermer',
    consentTitle: 'Mesure d’audience',
    consentText: 'L’application peut-elle mesurer les pages que vous consultez\u00a0?',
    finger: 'Posez le doigt sur le capteur. Ici, le bouton en tient lieu.',
    face: 'Regardez votre téléphone. Ici, le bouton en tient lieu.',
    sample: 'Photo d’exemple',
  },
  en: {
    allow: 'Allow',
    refuse: 'Refuse',
    close: 'Close',
    consentTitle: 'Audience measurement',
    consentText: 'May the app measure which pages you read?',
    finger: 'Use your finger on the sensor. Here, the button stands for it.',
    face: 'Look at your phone. Here, the button stands for it.',
    sample: 'Sample picture',
  },
};

/** The texts of the system prompts, which are not in the app's dictionaries. */
export const phoneWords = (): (typeof WORDS)['fr'] =>
  WORDS[document.documentElement.lang.startsWith('fr') ? 'fr' : 'en'];
