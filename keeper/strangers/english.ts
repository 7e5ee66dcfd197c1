/** What the pages of this folder say, for readers of other languages than French. */
const ENGLISH = new Map([
  ['lang="fr"', 'lang="en"'],
  ['Une erreur est survenue.', 'Something went wrong.'],

  ['Relier mes comptes', 'Link my accounts'],
  ['Choisissez l’établissement qui tient votre épargne.', 'Choose the company that keeps your savings.'],
  ['Abandonner', 'Give up'],
  ['Mes identifiants', 'My login details'],
  ['Vos comptes sont prêts à être ajoutés.', 'Your accounts are ready to be added.'],
  ['Ajouter mes comptes', 'Add my accounts'],
  ['Votre établissement demande de nouveaux identifiants.', 'The company asks for new login details.'],
  ['Enregistrer mes identifiants', 'Save my login details'],
  ['Mon espace épargnant', 'My savings space'],
  ['Nos conditions générales ont changé.', 'Our terms and conditions have changed.'],

  ['Signer mes documents', 'Sign my documents'],
  [
    'Lettre d’entrée en relation et lettre de mission d’Oskivor.',
    'Oskivor’s letters of introduction and engagement.',
  ],
  ['Signer', 'Sign'],
  ['Refuser', 'Decline'],

  ['Bonjour\u00a0! Que puis-je faire pour vous\u00a0?', 'Hello! What can I do for you?'],
  ['Scénario\u00a0: aucun', 'Scenario: none'],
  ['Scénario\u00a0:', 'Scenario:'],
  ['Écrire à un conseiller', 'Write to an advisor'],
  ['Faire une réclamation', 'Make a complaint'],
  ['Voir mon historique', 'See my history'],
  ['Déclarer ma retraite', 'Declare my retirement'],
  ['Lire le guide de l’épargne', 'Read the savings guide'],
  ['Publicité', 'Advertisement'],
  ['Message d’un tiers', 'Message from a third party'],

  ['Bilan retraite', 'Retirement review'],
  ['Un expert lit votre carrière avec vous.', 'An expert goes through your career with you.'],
  ['Mes informations', 'My details'],
  ['Jour et heure', 'Day and time'],
  ['Relevé de carrière', 'Career statement'],
  ['Récapitulatif', 'Summary'],
  ['Paiement', 'Payment'],
  ['Conditions de vente', 'Terms of sale'],
  ['Payer', 'Pay'],
  ['Modifier mon rendez-vous', 'Change my appointment'],
  ['Changer de créneau', 'Change the time'],
  ['Vérifier la modification', 'Check the change'],
  ['Rendez-vous', 'Appointment'],

  ['Actionnariat salarié', 'Employee shareholding'],
  [
    'Souscrivez par un versement, puis gardez votre bulletin.',
    'Subscribe by making a payment, then keep your form.',
  ],
  ['Verser 102\u00a0€', 'Pay 102 EUR'],
  ['Votre versement est enregistré.', 'Your payment is recorded.'],
  ['Télécharger mon bulletin', 'Download my form'],
  ['Souscrire des actions de votre entreprise.', 'Subscribe to shares of your company.'],

  ['Prendre rendez-vous', 'Book an appointment'],
  [
    'Un conseiller vous rappelle à l’heure que vous choisissez.',
    'An advisor calls you back at the time that you choose.',
  ],
  ['Conseil', 'Advice'],
  ['Votre épargne suivie toute l’année.', 'Your savings looked after all year round.'],
  ['Portail de la retraite', 'Pension portal'],
  ['Votre relevé de carrière et votre âge de départ.', 'Your career statement and your retirement age.'],
  ['Faire un don', 'Make a donation'],
  ['Merci de soutenir une association.', 'Thank you for supporting a charity.'],
  ['Vidéo', 'Video'],
  ['Ici se joue la vidéo.', 'The video plays here.'],
  ['Simulateur d’impôt', 'Tax calculator'],
  ['Ce que votre versement vous fait économiser.', 'What your payment saves you.'],
]);
/**
 * Some phrases contain others, so the longer have to be replaced first. If "Signer" went before
 * "Signer mes documents", the title would become "Sign mes documents" and its own entry would no
 * longer match. In the same way "Scénario : aucun" has to precede "Scénario :", or "aucun" would
 * stay French. Phrases of equal length keep the order of the map, as the sort is stable.
 */
const LONGEST_FIRST = [...ENGLISH].sort(([a], [b]) => b.length - a.length);

/**
 * Replaces plain text throughout the HTML, attributes and inline scripts included; that is how the
 * `lang` attribute and the error message inside the page's script get translated. The match is
 * exact, down to capitals, curly apostrophes and no-break spaces: the label "Paiement" becomes
 * "Payment", while the step name "PAIEMENT" in a button's message stays as it is. A phrase without
 * an entry stays French. Each replacement works on the result of the one before, so a new French
 * key must not occur within an English text that was put in earlier.
 */
export const inEnglish = (html: string): string =>
  LONGEST_FIRST.reduce((text, [french, english]) => text.replaceAll(french, english), html);
