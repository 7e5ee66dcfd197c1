import type { CmsMessage } from '@core/models/cms';
import type { FeatureCode } from '@core/models/feature-code';
import type { Call } from '../http/api';
import { defineSwitch } from '../world/switches';

const FEATURES: readonly (readonly [code: FeatureCode, name: string])[] = [
  ['LISTEFONDSPROPOSES', 'funds tab'],
  ['EP_OP_RIB', 'change of bank account'],
  ['EP_OP_ADR', 'change of postal address'],
  ['EP_OP_IFU', 'change of tax address'],
  ['EP_OP_DDNA', 'change of birth details'],
  ['EP_OP_ADRMAILRECUP', 'change of rescue e-mail'],
  ['EC_EP_OP_DMDTRF_02', 'new transfers'],
  ['EP_OP_DMD_RMB', 'redemptions'],
  ['EP_GP_CDD', 'early-release cases'],
  ['EP_CO', 'help centre'],
  ['EC_EP_OP_DMDVERS_SAISIE_REG', 'amounts of recurring payments'],
];

const BLOCKS = FEATURES.map(([code, name]) => ({
  code,
  isOn: defineSwitch(`blocks${code}`, `Blocking message: ${name}`),
}));

/** One message for each feature whose switch is on. */
export const blockingMessagesOf = ({ world, say }: Call): CmsMessage[] =>
  BLOCKS.filter(({ isOn }) => isOn(world)).map(({ code }) => ({
    type: 'BLOCKING',
    title: say('Service momentanément fermé', 'Service closed for now'),
    content: say(
      'Nous mettons ce service à jour. Il rouvrira demain à 8\u00a0h.',
      'We are updating this service. It will open again tomorrow at 8 a.m.',
    ),
    features: [code],
  }));
