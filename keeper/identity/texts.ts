export type Language = 'fr' | 'en';

const fr = {
  signIn: {
    title: 'Connectez-vous',
    name: 'Identifiant',
    password: 'Mot de passe',
    show: 'Afficher le mot de passe',
    submit: 'Se connecter',
    wrong: 'Identifiant ou mot de passe incorrect. Vérifiez-les et réessayez.',
    employees: 'Qui voulez-vous être\u00a0?',
    employeesHint: (password: string) =>
      `Ce serveur imite le teneur de comptes. Choisissez une personne\u00a0: son identifiant et le mot de passe ${password} se remplissent.`,
  },
  accounts: {
    title: 'Quel compte ouvrir\u00a0?',
    current: 'Compte ouvert',
    other: 'Changer de personne',
  },
  code: {
    title: 'Confirmez que c’est vous',
    intro: (phone: string) => `Saisissez le code à 6 chiffres envoyé par SMS au ${phone}.`,
    local: (code: string) => `Aucun SMS ne part d’ici\u00a0: votre code est ${code}.`,
    label: 'Code reçu par SMS',
    submit: 'Confirmer',
    wrong: 'Ce code n’est pas le bon. Recopiez les 6 chiffres du SMS.',
  },
  change: {
    cancel: 'Annuler',
    password: {
      title: 'Changer mon mot de passe',
      current: 'Mot de passe actuel',
      wrongCurrent: 'Ce n’est pas votre mot de passe actuel.',
      label: 'Nouveau mot de passe',
      hint: 'Au moins 8 caractères, dont une lettre et un chiffre.',
      wrong: 'Choisissez au moins 8 caractères, dont une lettre et un chiffre.',
      submit: 'Changer le mot de passe',
    },
    question: {
      title: 'Changer ma question secrète',
      label: 'Question',
      options: [
        'Quel était le nom de votre premier animal\u00a0?',
        'Dans quelle ville vos parents se sont-ils rencontrés\u00a0?',
        'Quel métier vouliez-vous faire enfant\u00a0?',
      ],
      answer: 'Réponse',
      wrong: 'Écrivez une réponse d’au moins 3 lettres.',
      submit: 'Changer la question',
    },
    email: {
      title: 'Changer mon e\u2011mail personnel',
      label: 'Nouvel e-mail',
      hint: 'Nous y envoyons vos relevés et vos alertes.',
      wrong: 'Écrivez une adresse complète, comme prenom.nom@exemple.fr.',
      submit: 'Changer l’e-mail',
    },
    phone: {
      title: 'Changer mon numéro de mobile',
      label: 'Nouveau numéro',
      hint: 'Il reçoit les codes qui protègent vos opérations.',
      wrong: 'Écrivez un numéro de mobile français, comme 06 12 34 56 78.',
      submit: 'Changer le numéro',
    },
  },
  done: {
    back: 'Vous pouvez revenir à l’application.',
    signedOut: 'Vous êtes déconnecté.',
    signingIn: 'Connexion en cours',
  },
  exceptionalRelease: {
    title: 'Déblocage exceptionnel',
    text: 'Une mesure temporaire ouvre votre épargne d’entreprise pour acheter des biens ou des services. Gardez vos factures.',
  },
  webSite: {
    title: 'Site web des épargnants',
    text: (menu: string) => `Vous seriez ici dans l’espace web${menu && `, à la page ${menu}`}.`,
  },
  refused: {
    title: 'Cette page ne peut pas s’ouvrir',
    text: 'L’application qui vous envoie ici a fait une demande que nous ne reconnaissons pas. Revenez-y et réessayez.',
  },
};

const en: typeof fr = {
  signIn: {
    title: 'Sign in',
    name: 'User name',
    password: 'Password',
    show: 'Show password',
    submit: 'Sign in',
    wrong: 'Wrong user name or password. Check them and try again.',
    employees: 'Who would you like to be?',
    employeesHint: (password) =>
      `This server stands in for the savings keeper. Pick a person: their user name and the password ${password} are filled in.`,
  },
  accounts: {
    title: 'Which account do you want to open?',
    current: 'Open account',
    other: 'Be somebody else',
  },
  code: {
    title: 'Confirm that it’s you',
    intro: (phone) => `Type the 6-digit code sent by text message to ${phone}.`,
    local: (code) => `No message leaves this machine: your code is ${code}.`,
    label: 'Code received',
    submit: 'Confirm',
    wrong: 'This isn’t the right code. Copy the 6 digits of the message.',
  },
  change: {
    cancel: 'Cancel',
    password: {
      title: 'Change my password',
      current: 'Current password',
      wrongCurrent: 'This isn’t your current password.',
      label: 'New password',
      hint: 'At least 8 characters, with a letter and a digit.',
      wrong: 'Choose at least 8 characters, with a letter and a digit.',
      submit: 'Change password',
    },
    question: {
      title: 'Change my secret question',
      label: 'Question',
      options: [
        'What was your first pet called?',
        'In which town did your parents meet?',
        'What did you want to be as a child?',
      ],
      answer: 'Answer',
      wrong: 'Write an answer of at least 3 letters.',
      submit: 'Change question',
    },
    email: {
      title: 'Change my personal e\u2011mail',
      label: 'New email',
      hint: 'We send your statements and alerts there.',
      wrong: 'Write a full address, such as first.last@example.com.',
      submit: 'Change email',
    },
    phone: {
      title: 'Change my mobile number',
      label: 'New number',
      hint: 'It receives the codes that protect your transactions.',
      wrong: 'Write a French mobile number, such as 06 12 34 56 78.',
      submit: 'Change number',
    },
  },
  done: {
    back: 'You can go back to the app.',
    signedOut: 'You are signed out.',
    signingIn: 'Signing in',
  },
  exceptionalRelease: {
    title: 'Exceptional release',
    text: 'A temporary measure opens your company savings to buy goods or services. Keep your invoices.',
  },
  webSite: {
    title: 'The savers’ web site',
    text: (menu) => `You would be in the web space now${menu && `, on the page ${menu}`}.`,
  },
  refused: {
    title: 'This page can’t be opened',
    text: 'The app that sent you here asked for something we don’t recognise. Go back to it and try again.',
  },
};

export const texts: Record<Language, typeof fr> = { fr, en };
