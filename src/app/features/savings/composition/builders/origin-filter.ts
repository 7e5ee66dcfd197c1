import { AmountHelper } from '@core/helpers/amount-helper';
import { totalOf } from '../../builders/plans';
import type { CompartmentVm, ProductVm, SavingsVm } from '../../models/savings';

const euros = (value = 0) => AmountHelper.initAmount('EUR', value);

/** The plans that hold money of one origin (a compartment type), each with only that money. */
export function filterSavingByOrigin(saving: SavingsVm, origin: string): SavingsVm {
  const items = saving.items.flatMap((plan): ProductVm[] => {
    const compartments = plan.compartments.flatMap((compartment) => filterCompartment(compartment, origin));
    if (!compartments.length) return [];
    return [
      {
        ...plan,
        compartments,
        amount: euros(totalOf(compartments)),
        gainsOrLossesAmount: euros(),
        lockedInAmount: undefined,
        taxesAmount: undefined,
      },
    ];
  });
  return { items, additionalInformation: { amount: euros(totalOf(items)), gainsOrLossesAmount: euros() } };
}

function filterCompartment(compartment: CompartmentVm, origin: string): CompartmentVm[] {
  const { type, subCompartments: all } = compartment;
  if (!all.length) return type === origin ? [compartment] : [];
  // The origin options offer a compartment with a single sub-compartment under the compartment's own type.
  const subCompartments =
    all.length === 1 && type === origin ? all : all.filter((part) => part.type === origin);
  if (!subCompartments.length) return [];
  return [{ ...compartment, subCompartments, amount: euros(totalOf(subCompartments)) }];
}
