import type { World } from './world';

/** The labels of all switches, by name. The keeper's page lists them. */
export const SWITCHES = new Map<string, string>();

/**
 * Declares a case that the sample employees don't show by themselves, beside the route that reads it:
 *
 *   const declinesCards = defineSwitch('declinesCards', 'Payments: every card is declined');
 *   if (declinesCards(call.world)) …
 *
 * Every world starts with its switches off. Journeys turn one on with `app.switchKeeper('declinesCards')`.
 */
export function defineSwitch(name: string, label: string): (world: World) => boolean {
  if (SWITCHES.has(name)) throw new Error(`There are two switches named "${name}"`);
  SWITCHES.set(name, label);
  return (world) => world.switches.has(name);
}

export const letEverybodyIn = defineSwitch('letEverybodyIn', 'Sign-in: nothing stops Bruno and Paul');
