const WORDS = {
  fr: {
    allow: 'Autoriser',
    close: 'Fermer',
    finger: 'Posez le doigt sur le capteur. Ici, le bouton en tient lieu.',
    face: 'Regardez votre téléphone. Ici, le bouton en tient lieu.',
    sample: 'Photo d’exemple',
  },
  en: {
    allow: 'Allow',
    close: 'Close',
    finger: 'Use your finger on the sensor. Here, the button stands for it.',
    face: 'Look at your phone. Here, the button stands for it.',
    sample: 'Sample picture',
  },
};

/** What the phone itself says, beside the texts of the app. */
export const phoneWords = (): (typeof WORDS)['fr'] =>
  WORDS[document.documentElement.lang.startsWith('fr') ? 'fr' : 'en'];
