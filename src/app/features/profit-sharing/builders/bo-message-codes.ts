import { FeatureCode } from '@core/models/feature-code';
import type { FeatureCodeGroup } from '@features/content/public';

/** The page of the reply in force, the choice and placement pages, the ending, the start page, the recap. */
export type BoMessageStep = 'ENCOURS' | 'REPONSE' | 'SYNTHESE' | 'JEREPONDS' | 'RECAP';

/** The code under which the CMS messages of a step are stored. */
export const boMessageCode = (step: BoMessageStep, mandatory: boolean): FeatureCode =>
  FeatureCode[`EC_EP_OP_${mandatory ? 'BORSP' : 'BOINT'}_${step}`];

/** The two pages on which a reply is entered also show the messages about the whole feature. */
export function boMessageGroups(mandatory: boolean): FeatureCodeGroup[] {
  const wider = [FeatureCode.EP_OP_BO, mandatory ? FeatureCode.EP_OP_BORSP : FeatureCode.EP_OP_BOINT];
  return [
    [boMessageCode('ENCOURS', mandatory), ...wider],
    [boMessageCode('REPONSE', mandatory)],
    [boMessageCode('SYNTHESE', mandatory)],
    [boMessageCode('JEREPONDS', mandatory), ...wider],
    [boMessageCode('RECAP', mandatory)],
  ];
}
