/*
 * Shows one scheme with its holding and, once a control is bound, the messages, the amount entry
 * and the button for the scheme's date. The base class supplies the fund detail, the control and
 * the labels; without a detail nothing is drawn. This class adds the choice of layer and decides
 * whether the selected product has a date to show. A press on the date button sends that product
 * back to the host, which does the navigating.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import type { DateInput } from '@core/helpers/date-helper';
import { DateButton } from '@design-system/buttons/date-button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LayerType, Shadow } from '@design-system/feedback/shadow';
import { FundAssetsFormLabel } from './fund-assets-form-label';
import { FundFormMessage } from '../lines/components/fund-form-message';
import { FundLineBase } from '../lines/components/fund-line-base';
import { GridAssetsHeader } from '../lines/components/grid-assets-header';
import type { PerformancePeriod } from '../lines/models/performance-period';

/** What the line reads of the plan that the form places into. */
export interface GridAssetsProduct {
  /**
   * Reaches the date button as text, empty when there is no id.
   */
  directedSchemeId?: string | number | null;
  /**
   * Enough by itself for the date button to appear, even without a scheme id.
   */
  isInsurance?: boolean;
  /**
   * Counts only together with isInsurance; the two switch the date button to the insurer's
   * display.
   */
  specialDisplaySubtype?: boolean;
  retirementDate?: DateInput;
  retirementDateLabel?: string;
}

/** The line of a directed scheme in a placement form. The host puts it in an `app-card`. */
@Component({
  selector: 'app-grid-assets',
  imports: [DateButton, ExternalLinks, FundAssetsFormLabel, FundFormMessage, GridAssetsHeader, Shadow],
  host: { class: 'block' },
  template: `
    @if (detail(); as fund) {
      <app-shadow [layerType]="layer()">
        <div class="grid gap-3" [class]="layer() === 'FLAT' ? 'card-text' : 'p-4'">
          <app-grid-assets-header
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
            [amount]="holding()"
            [hideAmount]="hideAmount()"
          />
          @if (control(); as control) {
            @if (customMessage(); as message) {
              <div class="cms-text soft tq5-theme-p2" [appExternalLinks]="message"></div>
            }
            @if (hideFormMessage(); as message) {
              <app-fund-form-message [message]="message" [isError]="hideFormInput()" />
            }
            <app-grid-assets-form-label
              [control]="control"
              [fundTitle]="fund.title"
              [labelForm]="labelForm()"
              [formUnit]="formUnit()"
              [businessDomain]="businessDomain()"
              [hideFormInput]="hideFormInput()"
              [showLabelForm]="!media.isDesktop()"
            />
            @if (productWithDate(); as product) {
              <app-date-button
                class="border-t border-(--app-line) pt-3"
                [directedSchemeId]="'' + (product.directedSchemeId ?? '')"
                [date]="product.retirementDate"
                [label]="product.retirementDateLabel ?? ''"
                [insurerSpecialDisplay]="!!product.isInsurance && !!product.specialDisplaySubtype"
                (navigateToDirectedScheme)="navigateToDirectedSchemeEmitter.emit(product)"
              />
            }
          }
        </div>
      </app-shadow>
    }
  `,
})
export class GridAssets<P extends GridAssetsProduct = GridAssetsProduct> extends FundLineBase {
  /** HTML above the entry; the host escapes the values in it. */
  readonly customMessage = input<string | null | undefined>('');
  readonly hideAmount = input(false);
  /**
   * Left unbound, the layer follows the screen; see layer below.
   */
  readonly layerType = input<LayerType>();
  /** Shows the date of the selected product's scheme, and the way to change it. */
  readonly displayDirectedSchemeUpdateButton = input(false);
  /**
   * Typed by the host's own product, so the event below returns the same type without a cast.
   */
  readonly selectedProduct = input<P | null>();

  // Without effect here: forms bind them as on the full line.
  readonly showDetails = input(true);
  readonly showPerf = input(true);
  readonly showCustomMessage = input(false);
  readonly defaultPerfUnit = input<PerformancePeriod>('one');

  /**
   * Emits the selected product, and only from the date button, which needs a bound control to be
   * on screen.
   */
  readonly navigateToDirectedSchemeEmitter = output<P>();

  /**
   * Also decides on the notes under the entry, which are left out on a desktop.
   */
  protected readonly media = inject(MediaProvider);
  /**
   * A layer bound by the host wins on every screen. The template compares the result with the text
   * FLAT to choose between the card's text style and its own padding, so a change to that enum
   * value would affect the spacing.
   */
  protected readonly layer = computed(
    () => this.layerType() ?? (this.media.isDesktop() ? LayerType.VERY_LIGHT : LayerType.FLAT),
  );
  /**
   * Gives the product itself and not a flag, so that the template can read its date and emit it. A
   * product with no scheme id but with isInsurance set passes; one with neither gives undefined,
   * as does any product while the update button is switched off.
   */
  protected readonly productWithDate = computed(() => {
    const product = this.selectedProduct();
    // A null, zero or empty id counts as no scheme.
    const hasScheme = product?.directedSchemeId || product?.isInsurance;
    return this.displayDirectedSchemeUpdateButton() && hasScheme ? product : undefined;
  });
}
