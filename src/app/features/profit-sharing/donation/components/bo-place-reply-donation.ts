/*
 * Lets the user choose a donation mode by tab and a charity in a list, and keeps the entry in a
 * `BoDonationForm`. Changes in that form flow out through the two outputs, as validity and as a
 * total. The parent reads those and calls `validateControls` to write the entry to the reply
 * through the facade. Only the active tab renders its lines, since both modes share the same
 * controls.
 */
import { Component, computed, effect, inject, input, type OnInit, output, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { fromControl } from '@design-system/inputs/from-control';
import { Tab } from '@design-system/tabs/tab';
import { Tabs } from '@design-system/tabs/tabs';
import { BoFacade } from '../../data/bo-facade';
import type { BoPlaceCharity, BoPlaceProduct } from '../../models/bo-place';
import type { BoAmount, BoPlaceReply } from '../../models/bo-reply';
import { DonationType } from '../../models/bo-values';
import { BoPlaceTracer } from '../../placement/data/bo-place-tracer';
import type { BoPlaceReplyForm } from '../../placement/models/bo-place-reply-form';
import { BoDonationForm } from '../data/bo-donation-form';
import { BoDonationAssociation } from './bo-donation-association';
import { BoDonationAssociationDetail } from './bo-donation-association-detail';

/** A gift to one charity: a free amount, or the solidary rounding. Nothing reaches the reply before `validateControls`. */
@Component({
  selector: 'app-bo-place-reply-donation',
  imports: [BoDonationAssociation, ContextUnitPipe, Tab, Tabs, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let donation = form();
    <app-tabs
      class="[&_[role=tab]]:py-2 [&_[role=tab]]:text-sm tall:*:first:sticky *:first:top-0 *:first:z-10"
      [fitted]="true"
      [selectedIndex]="donation.donationType()"
      (changeTab)="changeTab($event)"
    >
      @for (mode of modes; track mode.type) {
        <app-tab
          [label]="
            mode.label
              | translate
                : {
                    solidaryAmount: amountText(donation.solidaryRoundedAmount | contextUnit),
                    remainingBonus: amountText(donation.remainingBonus | contextUnit),
                  }
          "
        >
          @if (mode.type === donation.donationType()) {
            <div class="page-column grid gap-3 py-4">
              @for (line of donation.lines; track line.charity.id) {
                <app-bo-donation-association
                  [title]="line.charity.label"
                  [description]="line.charity.summary"
                  [control]="line.control"
                  [readOnly]="donation.readonly"
                  [selected]="line.charity === donation.selectedDonation()"
                  (selectCharity)="donation.select(line)"
                  (moreInfoClick)="showDetail(line.charity)"
                />
              }
            </div>
          }
        </app-tab>
      }
    </app-tabs>
  `,
})
export class BoPlaceReplyDonation implements BoPlaceReplyForm, OnInit {
  readonly boAmount = input<BoAmount>();
  readonly product = input.required<BoPlaceProduct>();
  readonly reply = input<BoPlaceReply>();
  /** Whether the entry is valid and differs from the reply. */
  readonly formStatusChange = output<boolean>();
  /**
   * Covers the other products of the reply as well, not just the donation.
   */
  readonly totalEnteredChange = output<number>();

  private readonly dialogs = inject(DialogHelper);
  private readonly facade = inject(BoFacade);
  private readonly tracer = inject(BoPlaceTracer);

  /**
   * The template binds `donationType()` as the selected index and `changeTab` looks the index up
   * here, so the position of each entry must equal the value of its type.
   */
  protected readonly modes = [
    { type: DonationType.FREE, label: 'component.transaction.bo.donation.place.type-free-mobile' },
    {
      type: DonationType.SOLIDARY_ROUNDED,
      label: 'component.transaction.bo.donation.place.type-solidary-mobile',
    },
  ];
  /** Built once: nothing that arrives later may replace what is typed. */
  protected readonly form = computed(() =>
    untracked(() => new BoDonationForm(this.product(), this.reply(), this.boAmount())),
  );
  /**
   * `isChanged` and `totalEntered` read plain control values, which signals do not track, so they
   * are evaluated in this projection of the group. The group sits behind a computed because `form`
   * reads the required input `product`, which is not set yet while the fields are initialised.
   */
  private readonly entry = fromControl(
    computed(() => this.form().group),
    ({ valid }) => ({ canContinue: valid && this.form().isChanged, total: this.form().totalEntered }),
  );

  /**
   * The first run reports the state on opening, so the parent need not wait for a keystroke.
   */
  constructor() {
    effect(() => {
      this.formStatusChange.emit(this.entry().canContinue);
      this.totalEnteredChange.emit(this.entry().total);
    });
  }

  ngOnInit(): void {
    this.tracer.traceFundsView('dons - repartition');
  }

  /**
   * An invalid entry is neither stored nor traced. With no amount entered, `charities` is an empty
   * list, which is how an earlier gift is withdrawn.
   */
  validateControls(): void {
    const form = this.form();
    if (form.group.invalid) return;
    const donationType = form.donationType();
    this.facade.updateReplyProduct(this.product(), { charities: form.replyCharities, donationType });
    this.tracer.traceFundsValidation(donationType);
  }

  /** A tab's label wraps, and must not do so inside an amount. */
  protected amountText(amount: string): string {
    // For example, the spaces in "1 234 EUR" become no-break spaces, so the line can only break
    // around the amount.
    return amount.replaceAll(' ', '\u00a0');
  }

  /**
   * An index outside `modes` is ignored. Changing the mode also clears the amounts, through
   * `changeType`.
   */
  protected changeTab(index: number): void {
    const mode = this.modes[index];
    if (mode) this.form().changeType(mode.type);
  }

  protected showDetail(charity: BoPlaceCharity): void {
    this.dialogs.showClosableFullScreenDialog({
      component: BoDonationAssociationDetail,
      title: charity.label,
      datas: { charity },
    });
  }
}
