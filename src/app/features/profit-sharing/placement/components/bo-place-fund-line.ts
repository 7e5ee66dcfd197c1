/*
 * Shows one line of a product's placement form, in one of two layouts: a fund with its details and
 * a suggested amount, or a directed scheme with its message. The parent supplies the line, its
 * control and any broken rule; the control's value feeds the suggestion. A scheme that isn't
 * displayed yields an empty host, which the host class hides, unless an error is present: then the
 * card holds the alert alone.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { escape } from 'es-toolkit';
import { ContextUnit } from '@core/models/context-unit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Card } from '@design-system/cards/card';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { fromControl } from '@design-system/inputs/from-control';
import type { FundByFcp } from '@features/funds/public';
import { FundAssetsLight } from '@features/funds/public-ui/fund-assets-light';
import { GridAssets } from '@features/funds/public-ui/grid-assets';
import type { BoPlaceFund, BoPlaceProduct } from '../../models/bo-place';
import { isDirectedSchemeDisplayed, suggestShares } from '../builders/bo-fund-entry';
import type { AmountControl } from '../data/bo-fund-form';

/** The card of one fund or directed scheme, with its amount field. A hidden scheme still shows the rule it breaks. */
@Component({
  selector: 'app-bo-place-fund-line',
  imports: [AlertComponent, Card, ContextUnitPipe, FundAssetsLight, GridAssets, TranslatePipe],
  host: { class: 'block empty:hidden' },
  template: `
    @let line = fund();
    @if (isDisplayed() || error()) {
      <app-card>
        @if (error(); as error) {
          <app-alert class="mb-2" type="error" [text]="error" />
        }
        @if (!line.isDirectedScheme) {
          <app-fund-assets-light
            [class]="line.employerContributionClass ?? ''"
            [detail]="line.byFcp"
            [control]="control()"
            [labelForm]="line.employerContributionLabel"
            [showLabelForm]="true"
            [shareValue]="line.shareValue"
            [shareHoldingMax]="line.shareHoldingMaxValue"
            [formUnit]="product().unit"
            [amountUnit]="fundAmountUnit"
            [hideFormInput]="line.hideFormInput"
            [hideFormMessage]="line.hideFormInputMessage"
            (fundClick)="fundClick.emit($event)"
          />
          <div aria-live="polite">
            @if (suggestion(); as near) {
              <p class="card-text tq5-theme-p2 pt-0 font-semibold">
                {{
                  'component.transaction.bo.place.near-amount'
                    | translate: { amount: near.amount | contextUnit, shares: near.shares }
                }}
              </p>
            }
          </div>
        } @else if (isDisplayed()) {
          <app-grid-assets
            [class]="line.employerContributionClass ?? ''"
            [detail]="line.byFcp"
            [showDetails]="false"
            [control]="control()"
            [labelForm]="line.employerContributionLabel"
            [formUnit]="product().unit"
            [amountUnit]="fundAmountUnit"
            [customMessage]="schemeMessage()"
          />
          @if (control().disabled) {
            <p class="card-text soft tq5-theme-p2 pt-0">
              {{ 'component.transaction.bo.place.scheme-first' | translate }}
            </p>
          }
        }
      </app-card>
    }
  `,
})
export class BoPlaceFundLine {
  readonly product = input.required<BoPlaceProduct>();
  readonly fund = input.required<BoPlaceFund>();
  /**
   * Owned by the parent. The template also reads its disabled state, to tell the user of a
   * directed scheme that the scheme has to come first.
   */
  readonly control = input.required<AmountControl>();
  /** The allocation rule that the amount breaks. */
  readonly error = input<string>();
  /**
   * Relayed from the fund layout only; the directed scheme's grid has no click bound to it.
   */
  readonly fundClick = output<FundByFcp>();

  /**
   * Amounts of the fund are shown in euros even when the field takes another unit, which comes
   * separately from the product.
   */
  protected readonly fundAmountUnit = ContextUnit.EUR;
  private readonly value = fromControl(this.control, ({ value }) => value);
  /**
   * An ordinary fund passes at once; only a directed scheme is put to isDirectedSchemeDisplayed,
   * which needs the product as well as the line.
   */
  protected readonly isDisplayed = computed(
    () => !this.fund().isDirectedScheme || isDirectedSchemeDisplayed(this.product(), this.fund()),
  );
  /**
   * Escaped so that characters such as an ampersand or an angle bracket in the label are shown as
   * text and not read as HTML. A missing label becomes an empty message.
   */
  protected readonly schemeMessage = computed(() => escape(this.fund().directedSchemeLabel ?? ''));
  /**
   * Recomputed as the user types. An empty result removes the sentence but not the live region
   * around it, which must stay in the page for screen readers to announce the next suggestion.
   */
  protected readonly suggestion = computed(() =>
    suggestShares(this.fund(), this.value(), this.product().unit),
  );
}
