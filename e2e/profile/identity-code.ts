import type { App } from '../support/app';

/** The local identity service shows the code that it would have sent. */
export async function confirmCode({ identity }: App): Promise<void> {
  const hint = await identity.getByText(/votre code est/).innerText();
  await identity.getByLabel('Code reçu par SMS').fill(/\d{6}/.exec(hint)?.[0] ?? '');
  await identity.getByRole('button', { name: 'Confirmer' }).click();
}

export const cancelCode = ({ identity }: App): Promise<void> =>
  identity.getByRole('button', { name: 'Annuler' }).click();
