/*
 * Declares the four alert types under one name, for use both as values and as a type.
 */
import { ValueOf, valueSet } from '@core/models/value-set';

export const AlertType = valueSet('ERROR', 'WARNING', 'VALID', 'INFO');
export type AlertType = ValueOf<typeof AlertType>;
