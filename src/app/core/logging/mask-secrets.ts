const SECRET = 'token|secret|password|proof|saml|iban|bban|bic|accountnumber|card|wealth|income';
const SECRET_FIELD = new RegExp(SECRET, 'i');
const SECRET_QUERY = new RegExp(`([?&][^=&#\\s]*(?:${SECRET})[^=&#\\s]*=)[^&#\\s]+`, 'gi');
const MASK = '***';

/**
 * For `JSON.stringify`: hides tokens, bank details and what an employee declares to own and earn, by the name of
 * their field or of their query parameter.
 */
export const maskSecrets = (field: string, value: unknown): unknown => {
  if (value !== null && SECRET_FIELD.test(field)) return MASK;
  return typeof value === 'string' ? value.replace(SECRET_QUERY, `$1${MASK}`) : value;
};
