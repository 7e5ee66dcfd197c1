/*
 * Shows one investment option with its amount field, in one of two layouts: the grid for a
 * directed scheme, the light fund view for the rest. The parent owns the option, the control and
 * the product, and the card passes them down. Typed amounts go through the parent's form control,
 * so no output carries them; the two outputs relay events of the inner components.
 */
import { Component, computed, input, output } from '@angular/core';
import { escapeHtml } from '@core/helpers/escape-html';
import { ContextUnit } from '@core/models/context-unit';
import { Card } from '@design-system/cards/card';
import type { FundByFcp } from '@features/funds/public';
import { FundAssetsLight } from '@features/funds/public-ui/fund-assets-light';
import { GridAssets } from '@features/funds/public-ui/grid-assets';
import type { AmountControl, InvestmentOptionVm, InvestmentProductVm } from '../../models/investment-product';

/** One line of the placement: a fund, the blocked account or a managed allocation. */
@Component({
  selector: 'app-fund-card',
  imports: [Card, FundAssetsLight, GridAssets],
  host: { class: 'block', '[class.tq5-component-investment-product-fund-employer-contrib]': 'labelForm()' },
  template: `
    @let line = investmentOption();
    <app-card>
      @if (line.isDirectedScheme) {
        <app-grid-assets
          [detail]="line.fundDetailByFcp"
          [showDetails]="false"
          [control]="fundFormControl()"
          [labelForm]="labelForm()"
          [formUnit]="euros"
          [amountUnit]="euros"
          [customMessage]="messages().label"
          [hideFormInput]="line.isDirectedSchemeDisabled"
          [hideFormMessage]="messages().disabled"
          [displayDirectedSchemeUpdateButton]="true"
          [selectedProduct]="selectedProduct()"
          (navigateToDirectedSchemeEmitter)="navigateToDirectedSchemeEmitter.emit($event)"
        />
      } @else {
        <app-fund-assets-light
          [detail]="line.fundDetailByFcp"
          [control]="fundFormControl()"
          [labelForm]="labelForm()"
          [showLabelForm]="true"
          [formUnit]="euros"
          [amountUnit]="euros"
          [shareHolding]="line.shareHolding"
          (fundClick)="fundClick.emit($event)"
        />
      }
    </app-card>
  `,
})
export class FundCard {
  readonly investmentOption = input.required<InvestmentOptionVm>();
  readonly fundFormControl = input.required<AmountControl>();
  readonly selectedProduct = input.required<InvestmentProductVm>();
  /**
   * Lets the parent take the employer contribution label away from an option that has one.
   */
  readonly noContribution = input(false);
  readonly fundClick = output<FundByFcp>();
  readonly navigateToDirectedSchemeEmitter = output<InvestmentProductVm>();

  /**
   * A template reaches members of its component, not imported enums, hence this field.
   */
  protected readonly euros = ContextUnit.EUR;
  /**
   * Null unless the option has an employer contribution and `noContribution` is false. The host
   * class is bound to the same value, so the styling and the label come and go together.
   */
  protected readonly labelForm = computed(() =>
    this.investmentOption().employerContribution && !this.noContribution()
      ? 'component.investment.fund-placement.employer-contribution.with'
      : null,
  );
  /**
   * The defaults replace undefined, so a missing text reaches `escapeHtml` as an empty string. The
   * template reads the escaped texts from here, not from the option.
   */
  protected readonly messages = computed(() => {
    const { directedSchemeLabel = '', directedSchemeDisabledMessage = '' } = this.investmentOption();
    return escapeHtml({ label: directedSchemeLabel, disabled: directedSchemeDisabledMessage });
  });
}
