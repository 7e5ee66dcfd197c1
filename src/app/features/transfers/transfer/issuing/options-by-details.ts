import { ContextUnit } from '@core/models/context-unit';
import type { OptionsByAvailabilityDateVM, OptionsByCompartmentVM } from '../../models/transfer-options';

/** The parts of a plan's options that share a compartment, or a day of availability. */
export type OptionsByDetails = OptionsByCompartmentVM | OptionsByAvailabilityDateVM;

export const getOptionsByAvailability = (group?: OptionsByDetails): OptionsByAvailabilityDateVM | null =>
  group && 'isAvailable' in group ? group : null;

export const getOptionsByCompartment = (group?: OptionsByDetails): OptionsByCompartmentVM | null =>
  group && 'compartmentType' in group ? group : null;

export const savingIn = (unit: ContextUnit, { amount, shares }: { amount: number; shares?: number }) =>
  unit === ContextUnit.EUR ? amount : shares;
