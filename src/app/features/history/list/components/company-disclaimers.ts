/*
 * Asks for the employee's partner contracts on creation, reduces them to their distinct companies
 * and draws one translated paragraph for each. The list is a signal fed by the facade's stream, so
 * the paragraphs follow later emissions.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { PartnerContract } from '@core/models/employee-details';
import { Paragraph } from '@design-system/text/paragraph';
import { PartnerContractFacade } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { uniqBy } from 'es-toolkit/array';
import { map } from 'rxjs';

/**
 * Contracts without a company or with the code KVO are dropped, and the first company of each code
 * is kept: KVO, A, A gives one A. The template tracks by code, so the codes have to be distinct.
 */
const partnersOf = (contracts: readonly Partial<PartnerContract>[]) =>
  uniqBy(
    contracts.flatMap(({ accountManagerCompany: company }) =>
      company && company.code !== 'KVO' ? [company] : [],
    ),
    ({ code }) => code,
  );

/** Says, for each partner insurer of the employee, which of its operations the history shows. */
@Component({
  selector: 'app-company-disclaimers',
  imports: [Paragraph, TranslatePipe],
  host: { class: 'grid gap-2 empty:hidden' },
  template: `
    @for (company of accountManagerCompanies(); track company.code) {
      @let operations = 'component.history.company-disclaimer.operations.' + company.code | translate;
      <app-paragraph variant="p2" color="grey" align="center">
        {{
          'component.history.company-disclaimer.label'
            | translate: { company: company.label ?? company.code, operations }
        }}
      </app-paragraph>
    }
  `,
})
export class CompanyDisclaimers {
  private readonly contracts = inject(PartnerContractFacade);

  /**
   * Undefined until the stream first emits; meanwhile the loop draws nothing and the empty host is
   * hidden.
   */
  protected readonly accountManagerCompanies = toSignal(
    this.contracts.employeePartnerContracts$.pipe(map(partnersOf)),
  );

  constructor() {
    this.contracts.loadPartnerContracts();
  }
}
