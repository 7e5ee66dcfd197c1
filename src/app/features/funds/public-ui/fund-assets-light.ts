import { Component } from '@angular/core';
import { FundAssetsFormLabel } from './fund-assets-form-label';
import { FundAssetsLightHeader } from '../lines/components/fund-assets-light-header';
import { FundFormMessage } from '../lines/components/fund-form-message';
import { FundAssetsBase } from '../lines/components/fund-line-base';

/** The compact fund line: name, holding and, with a control, the amount entry. The host puts it in an `app-card`. */
@Component({
  selector: 'app-fund-assets-light',
  imports: [FundAssetsFormLabel, FundAssetsLightHeader, FundFormMessage],
  host: { class: 'card-text grid gap-3 empty:hidden' },
  template: `
    @if (detail(); as fund) {
      <app-fund-assets-light-header
        [fundId]="fund.id"
        [fundPlanStatus]="fund.planStatus"
        [title]="fund.title"
        [subTitle]="fund.subTitle"
        [detailLabel]="headerDetailLabel()"
        [percent]="fund.percent"
        [gainOrLoss]="fund.gainOrLoss"
        [amountUnit]="amountUnit()"
        [amountLabel]="amountLabel()"
        [showGainOrLoss]="showGainOrLoss()"
        [noSimpleInterest]="noSimpleInterest()"
        [amount]="fund.amount"
        [displayHeaderAmount]="displayHeaderAmount()"
        [fundAlertOption]="fund.fundAlertOption"
        [showFundLink]="showFundLink()"
        (fundClick)="fundClick.emit(fund)"
        (createOrUpdateAlert)="createOrUpdateAlert.emit(fund)"
      />
      @if (control(); as control) {
        @if (hideFormMessage(); as message) {
          <app-fund-form-message
            class="border-t border-(--app-line) pt-3"
            [message]="message"
            [isError]="hideFormInput()"
          />
        }
        <app-fund-assets-form-label
          [control]="control"
          [fundTitle]="fund.title"
          [labelForm]="labelForm()"
          [formUnit]="formUnit()"
          [businessDomain]="businessDomain()"
          [hideFormInput]="hideFormInput()"
          [showLabelForm]="showLabelForm()"
          [placeholder]="placeholder()"
          [shareHolding]="shareHolding()"
          [shareValue]="shareValue()"
          [shareHoldingMax]="shareHoldingMax()"
        />
      }
    }
  `,
})
export class FundAssetsLight extends FundAssetsBase {}
