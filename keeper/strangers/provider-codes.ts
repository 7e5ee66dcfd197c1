/** What the employee did at the aggregation provider: linked a manager, or renewed an account's login details. */
export type Grant = { manager: string } | { account: string };

const grants = new Map<string, Grant>();

/** The code holds a "%" that is no percent-escape, as nothing forbids the provider to. */
export function issueCode(grant: Grant): string {
  const code = `${crypto.randomUUID()}%pw`;
  grants.set(code, grant);
  return code;
}

/** A code counts once. */
export function redeemCode(code: string): Grant | undefined {
  const grant = grants.get(code);
  grants.delete(code);
  return grant;
}
