/*
 * Shares one list of compositions between the company view and the retirement view, each drawn by
 * the same plan component. Computed filters cut the list by product family, and the `type`
 * parameter of the address picks the tab that opens first. Events of the inner views are passed up
 * unchanged, so that the page above decides where they lead.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { SavingCompositionViewModel } from '../../composition/builders/saving-composition-view-model';
import type { SavingCompositionVm } from '../../composition/models/saving-composition';
import { mobileTitleOf, SavingDetailModel, SavingDetailType } from '../../models/saving-detail';
import { PlanView } from './plan-view';

/** The company plans and the retirement plans in two tabs; only one of them, without tabs. */
@Component({
  selector: 'app-saving-detail-tab-mobile',
  imports: [PlanView, Tab, Tabs, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let company = savingDetailCompany();
    @let retired = savingDetailRetired();
    @if (company && retired) {
      <app-tabs [fitted]="true" [selectedIndex]="opensOnRetired ? 1 : 0">
        <app-tab [label]="mobileTitleOf(company) | translate">
          <app-plan-view
            [view]="company"
            [compositions]="companyCompositions()"
            (showFunds)="showFunds.emit($event)"
            (showEstimate)="showEstimate.emit()"
          />
        </app-tab>
        <app-tab [label]="mobileTitleOf(retired) | translate">
          <app-plan-view
            [view]="retired"
            [compositions]="retiredCompositions()"
            (showFunds)="showFunds.emit($event)"
            (showEstimate)="showEstimate.emit()"
          />
        </app-tab>
      </app-tabs>
    } @else if (company ?? retired; as view) {
      <!-- The address chooses the cards, whichever view exists. -->
      <app-plan-view
        [view]="view"
        [compositions]="opensOnRetired ? retiredCompositions() : companyCompositions()"
        (showFunds)="showFunds.emit($event)"
        (showEstimate)="showEstimate.emit()"
      />
    }
  `,
})
export class SavingDetailTabMobile {
  readonly allCompositions = input.required<readonly SavingCompositionVm[]>();
  /**
   * Null and undefined both mean that there is no such view. With neither view the template
   * renders nothing, so the parent has to cover the empty case.
   */
  readonly savingDetailCompany = input<SavingDetailModel | null>();
  readonly savingDetailRetired = input<SavingDetailModel | null>();
  readonly showFunds = output<SavingCompositionVm>();
  readonly showEstimate = output();

  private readonly builder = inject(SavingCompositionViewModel);

  /**
   * A template reaches only members of its class, hence this alias of the imported function.
   */
  protected readonly mobileTitleOf = mobileTitleOf;
  /**
   * Read once from the snapshot, so a later change of the parameter on a living component has no
   * effect. A missing or different value means the company side, tab 0.
   */
  protected readonly opensOnRetired =
    inject(ActivatedRoute).snapshot.paramMap.get('type') === SavingDetailType.RETIRED;
  protected readonly companyCompositions = computed(() =>
    this.builder.filterByProductFamily('PEE', this.allCompositions()),
  );
  /**
   * The filter runs first so that the grouping by agreement receives the retirement compositions
   * alone. Company compositions skip the grouping and stay as the filter returns them.
   */
  protected readonly retiredCompositions = computed(() =>
    this.builder.groupCompositionPERByAgreementLabel(
      this.builder.filterByProductFamily('PER', this.allCompositions()),
    ),
  );
}
