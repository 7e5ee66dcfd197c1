/** Names of tokens, bank details and social security numbers, and of what an employee owns and earns. */
const SECRET =
  'token|secret|password|proof|saml|iban|bban|bic|accountnumber|card|socialsecurity|wealth|income|salary|revenue';
/** `text` and `summary` hold what the employee and the keeper write to each other. */
const SECRET_FIELD = new RegExp(`${SECRET}|^(?:text|summary)$`, 'i');
/** `code` is the OAuth authorization code. */
const SECRET_QUERY = new RegExp(`([?&](?:code|[^=&#\\s]*(?:${SECRET})[^=&#\\s]*)=)[^&#\\s]+`, 'gi');
const MASK = '***';

/** Hides secrets in the addresses that a text holds. */
export const maskAddresses = (text: string): string => text.replace(SECRET_QUERY, `$1${MASK}`);

/** For `JSON.stringify`: hides secrets by the name of their field or of their query parameter. */
export const maskSecrets = (field: string, value: unknown): unknown => {
  if (value !== null && SECRET_FIELD.test(field)) return MASK;
  return typeof value === 'string' ? maskAddresses(value) : value;
};
