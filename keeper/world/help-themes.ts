/*
 * Builds the two-level tree of help request themes, with labels in the language that `say` picks.
 * Both levels take their active flag from one shared list of ids.
 */
import type { HelpRequestThemeRecord } from '@core/models/help';
import type { Say } from './cms';

/**
 * Ids of themes and sub-themes stand here together, and nothing passes from parent to child: theme
 * 4 and its sub-theme 41 are both listed, while theme 5 stays active although 51 is not.
 */
const INACTIVE: readonly string[] = ['14', '4', '41', '51'];

const entry = (id: string, label: string) => ({ id, label, active: !INACTIVE.includes(id) });
/**
 * `Object.entries` turns the numeric key 14 into the string '14', which is what lets it match the
 * inactive ids.
 */
const theme = (id: string, label: string, subThemes: Record<string, string>): HelpRequestThemeRecord => ({
  ...entry(id, label),
  subThemes: Object.entries(subThemes).map(([subId, subLabel]) => entry(subId, subLabel)),
});

export const helpThemes = (say: Say): HelpRequestThemeRecord[] => [
  theme('1', say('Mon épargne', 'My savings'), {
    11: say('Un versement', 'A payment'),
    12: say('Un retrait', 'Taking savings out'),
    13: say('Un relevé', 'A statement'),
    14: say('Un chèque', 'A check'),
  }),
  theme('2', say('Mes données', 'My details'), {
    21: say('Mon adresse', 'My address'),
    22: say('Mon compte bancaire', 'My bank account'),
  }),
  theme('3', say('Mon accès', 'My access'), { 31: say('La connexion', 'Signing in') }),
  theme('4', say('Ancien site', 'Former web site'), { 41: say('Mes codes', 'My codes') }),
  theme('5', say('Actionnariat salarié', 'Employee shareholding'), {
    51: say('Offre en cours', 'Current offer'),
  }),
  theme('zepCATC0009e', say('Réclamation', 'Complaint'), { 91: say('Réclamation', 'Complaint') }),
];
