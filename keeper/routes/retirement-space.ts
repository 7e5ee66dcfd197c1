/*
 * Serves the guide, the notice of retirement and the life annuity products. A posted notice goes
 * to `declare` on the same `retirement` object whose `demands` the GET route lists. The annuity
 * products are not stored: each call derives them again from the plans in the employee's ledger.
 */
import type { LifeAnnuityProductRecord, RetirementDemandRequest } from '@core/models/retirement';
import { publicDocument } from '../documents/public-document';
import type { Api, Call } from '../http/api';
import { Failure, malformed } from '../http/failure';
import { day, record, text } from '../http/shape';
import { originOf } from '../identity/page';
import { retirementGuide } from '../world/retirement-guide';

/**
 * Only plans of the family PER are turned into products. The index is counted after that filter,
 * so the first PER plan gets the notice and the options beside the simulation wherever it stands
 * in the ledger, and the later ones get the simulation alone.
 */
const lifeAnnuityProducts = ({ employee, context }: Call): LifeAnnuityProductRecord[] => {
  const document = (code: string, name: string) => ({
    code,
    url: `${originOf(context)}${publicDocument('forms', name)}`,
  });
  const simulation = document('SIMULATION', 'simulation-rente');
  const products: LifeAnnuityProductRecord[] = employee.portfolio.ledger.plans
    .filter(({ family }) => family === 'PER')
    .map((plan, index) => ({
      displayableProductCode: plan.shownCode,
      accountManagerCompany: { code: plan.manager },
      lifeAnnuityManagerCompany: { code: plan.manager === 'KVO' ? 'BRV' : plan.manager },
      partnerContractIds: plan.contract ? [plan.contract] : [],
      documents:
        index === 0
          ? [simulation, document('NOTICE', 'notice-rente-viagere'), document('OPTIONS', 'options-de-rente')]
          : [simulation],
    }));
  if (employee.name !== 'ines') return products;
  // A contract that is not in the ledger, with a document whose code the app has no text for.
  const outside = {
    displayableProductCode: 'Article 83',
    accountManagerCompany: { code: 'BRQ' },
    lifeAnnuityManagerCompany: { code: 'BRQ' },
    partnerContractIds: ['BRQ-40718'],
    documents: [simulation, document('FISCALITE', 'fiscalite-des-rentes')],
  };
  return [...products, outside];
};

/** Beside the retirement plan: the guide, the notice of retirement and the life annuities. */
export const addRetirementSpaceRoutes = (api: Api): void => {
  api.get('contribution.retirementGuides', ({ say, context, world }) =>
    retirementGuide(say, { site: originOf(context), strangers: world.strangersOf(originOf(context)) }),
  );

  api.get('retirement.retirementDemands', ({ employee }) => ({ items: employee.retirement.demands }));
  api.post(
    'retirement.retirementDemands',
    ({ employee, world, body }) => {
      // Days are ISO text, so comparing them as strings orders them as dates: with today at
      // 2026-03-10, 2026-03-11 is refused and today itself passes. The date is checked before the
      // file, so a notice wrong in both is answered for its date, and `declare` runs only when
      // both are right.
      if (body.retirementDate > employee.portfolio.today) throw malformed('"retirementDate" is after today');
      if (!world.files.find(employee, body.fileId)) throw new Failure(400, 'FILE_NOT_FOUND');
      employee.retirement.declare(body);
      return undefined;
    },
    { body: record<Required<RetirementDemandRequest>>({ retirementDate: day, fileId: text }) },
  );

  api.get('retirement.lifeAnnuityProducts', (call) => ({ items: lifeAnnuityProducts(call) }));
};
