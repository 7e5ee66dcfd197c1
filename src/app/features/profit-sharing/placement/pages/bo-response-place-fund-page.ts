/*
 * Collects the amounts for the product that was selected beforehand, then returns to the page that
 * spreads the bonus over products. The template picks one of two forms by whether the product has
 * funds. Both are reached through the same `form` reference and report through the same two
 * outputs, which fill `totalEntered` for the gauge and `formValid` for the button. Product and
 * bonus are read once, at construction, so they must be set before this page is created; without
 * them no form is rendered.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { header } from '@core/navigation/page-route';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { ValidateButtonComponent } from '@design-system/buttons/validate-button-component';
import { PageLayout } from '@design-system/page/page-layout';
import { boAddress } from '../../builders/bo-address';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import { BoFacade } from '../../data/bo-facade';
import { BoPlaceReplyDonation } from '../../donation/components/bo-place-reply-donation';
import { BoPlaceGauge } from '../components/bo-place-gauge';
import { BoPlaceReplyFundComponent } from '../components/bo-place-reply-fund';
import type { BoPlaceReplyForm } from '../models/bo-place-reply-form';

/** The amounts of the selected product: per fund of a plan, or per charity. */
@Component({
  selector: 'app-bo-response-place-fund-page',
  imports: [
    BoPlaceGauge,
    BoPlaceReplyDonation,
    BoPlaceReplyFundComponent,
    PageLayout,
    ValidateButtonComponent,
  ],
  template: `
    <app-page-layout
      [stickyHeaderContent]="gauge"
      [stickyFooterContent]="footer"
      [fullWidth]="!product?.funds?.length"
    >
      @let place = boPlace();
      @if (bo && product && place) {
        @if (product.funds.length) {
          <app-bo-place-reply-fund
            #form
            [bo]="bo"
            [product]="product"
            [boPlace]="place"
            [boAmount]="boAmount()"
            [reply]="reply()"
            (formStatusChange)="formValid.set($event)"
            (totalEnteredChange)="totalEntered.set($event)"
          />
        } @else {
          @defer (on immediate) {
            <app-bo-place-reply-donation
              #form
              [product]="product"
              [boAmount]="boAmount()"
              [reply]="reply()"
              (formStatusChange)="formValid.set($event)"
              (totalEnteredChange)="totalEntered.set($event)"
            />
          }
        }
      }
    </app-page-layout>
    <ng-template #gauge>
      <app-bo-place-gauge
        [totalEntered]="totalEntered()"
        [boAmount]="boAmount()"
        [selectedUnit]="product?.unit"
      />
    </ng-template>
    <ng-template #footer>
      @if (replyForm()?.hint?.(); as hint) {
        <p class="tq5-theme-p2 text-center text-error-700">{{ hint }}</p>
      }
      <app-validate-button-component
        label="component.common.i-continue"
        [disabled]="!formValid()"
        (validate)="validate()"
      />
    </ng-template>
  `,
})
export class BoResponsePlaceFundPage {
  private readonly facade = inject(BoFacade);
  private readonly pages = inject(PageStack);
  /**
   * Undefined until a form is rendered, and the donation form comes later because its code is
   * deferred; hence the optional calls here and in the template. Both branches must keep the
   * `#form` name.
   */
  protected readonly replyForm = viewChild<BoPlaceReplyForm>('form');

  protected readonly bo = this.facade.getBo();
  protected readonly product = this.facade.getSelectedProduct();
  protected readonly boPlace = toSignal(this.facade.getBoPlace$);
  protected readonly boAmount = toSignal(this.facade.boAmount$);
  protected readonly reply = toSignal(this.facade.getBoPlaceReply$);
  protected readonly totalEntered = signal(0);
  /**
   * Starts false, so the button stays disabled until the rendered form reports that it is valid.
   */
  protected readonly formValid = signal(false);
  /**
   * Shared by the breadcrumb and `validate()`, so both lead to the same place. A missing bonus
   * counts as not mandatory.
   */
  private readonly backRoute = boAddress('PLACE', !!this.bo?.mandatory);

  constructor() {
    const breadcrumbs = inject(BreadcrumbStore);
    onEachVisit(() => of(header({ title: this.getTitle(), back: this.backRoute }))).subscribe((bar) =>
      breadcrumbs.setBreadcrumb(bar),
    );
  }

  /**
   * The form's own validation runs first, then the employer contribution is recomputed, and the
   * page is left last. No result is checked in between: the disabled button is what holds back an
   * invalid form.
   */
  protected validate(): void {
    this.replyForm()?.validateControls();
    this.facade.updateComputedEmployerContribution();
    void this.pages.backTo(this.backRoute);
  }

  /**
   * Without a product the general title stands in. A product with charities gets the donation
   * title, and a plan is named by its product code.
   */
  private getTitle(): string {
    if (!this.product) return 'component.transaction.bo.title-place-all';
    return this.product.charities.length
      ? 'component.transaction.bo.donation.place.dialog-title'
      : BoPlaceUtils.getDisplayableProductCodeFromBoPlaceProduct(this.product);
  }
}
