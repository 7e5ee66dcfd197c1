/** A sample employee of the local keeper; its sign-in page says what each is good for. */
export interface Employee {
  name: string;
  firstName: string;
  /** Of the first account. */
  id: string;
  /** A message of the keeper opens right after the sign-in. */
  hasMessage?: boolean;
  /** The home page asks for consents, opens the regulatory checks and announces unread answers. */
  hasQuestions?: boolean;
  /** The home page invites to give to the company's foundation. */
  hasFoundation?: boolean;
  /** Only gets past the sign-in while the keeper's switch `letEverybodyIn` is on. */
  isBlocked?: boolean;
}

export const CAMILLE: Employee = { name: 'camille', firstName: 'Camille', id: '1204-5678-90' };
export const INES: Employee = { name: 'ines', firstName: 'Inès', id: '3307-4410-12', hasMessage: true };
export const NOE: Employee = { name: 'noe', firstName: 'Noé', id: '1204-9001-01' };
export const GEORGES: Employee = {
  name: 'georges',
  firstName: 'Georges',
  id: '2210-0007-33',
  hasFoundation: true,
};
export const HUGO: Employee = { name: 'hugo', firstName: 'Hugo', id: '3307-2093-55' };
export const LUCIE: Employee = { name: 'lucie', firstName: 'Lucie', id: '2210-0152-20', hasQuestions: true };
export const BRUNO: Employee = { name: 'bruno', firstName: 'Bruno', id: '1204-3120-44', isBlocked: true };
export const PAUL: Employee = { name: 'paul', firstName: 'Paul', id: '1204-7777-07', isBlocked: true };

export const EMPLOYEES = [CAMILLE, INES, NOE, GEORGES, HUGO, LUCIE, BRUNO, PAUL];
