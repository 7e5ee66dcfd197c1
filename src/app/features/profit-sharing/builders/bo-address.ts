import { ProfitSharingResponseRoute } from '@core/navigation/routes/profit-sharing-response-route';

type StepOf<Name> = Name extends `${infer Step}_MANDATORY_FULL` ? Step : never;

/** A page that has one address for profit sharing and one for an incentive. */
export type BoStep = StepOf<keyof typeof ProfitSharingResponseRoute>;

export const boAddress = (step: BoStep, mandatory: boolean): string =>
  ProfitSharingResponseRoute[`${step}_${mandatory ? 'MANDATORY' : 'COMPLEMENTARY'}_FULL`];
