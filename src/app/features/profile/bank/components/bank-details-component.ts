/*
 * Shows the recorded bank account read-only, with an edit button or the reason why there is none.
 * The rows, the warnings and the lock text are derived from the facade's record and from whether
 * the user can receive a code. Warnings and lock both look at the same check that shows the
 * button, so the three agree. A click only emits an output, and the parent does the navigation.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserProvider } from '@core/context/user-provider';
import { Alerts } from '@design-system/alerts/alerts';
import { Shadow } from '@design-system/feedback/shadow';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { map } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { BANK_SAVED, injectProfileNotice } from '../../data/profile-notice';
import { buildBankDetailRows } from '../builders/bank-detail-rows';

const TEXTS = 'component.profile.bank-details';

/** The recorded account, masked. */
@Component({
  selector: 'app-bank-details-component',
  imports: [Alerts, Heading, Icon, Shadow, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-alerts class="mb-4 empty:hidden" [alerts]="alert()" />
    @if (details()) {
      <app-shadow layerType="LIGHT">
        <div class="flex min-h-16 items-center gap-2 pt-1 pr-2 pl-4">
          <app-heading class="min-w-0 flex-1 [&>*]:my-0" variant="h3">
            {{ 'page.profile.bank-detail.breadcrumb' | translate }}
          </app-heading>
          @if (canUpdateBankDetails()) {
            <button
              type="button"
              class="grid size-12 flex-none place-items-center rounded-full text-primary-600"
              data-testid="go-to-update-bank-details-button"
              [attr.aria-label]="'${TEXTS}.edit' | translate"
              (click)="updateBankDetails.emit()"
            >
              <app-icon name="edit" />
            </button>
          }
        </div>
        @if (rows().length) {
          <dl class="m-0 px-4 pb-1">
            @for (row of rows(); track row.label) {
              <div class="border-t border-(--app-line) py-3">
                <dt class="soft text-sm">{{ row.label | translate }}</dt>
                <dd
                  class="m-0 font-semibold wrap-anywhere whitespace-pre-line"
                  [textContent]="row.isPlace ? row.value.toUpperCase() : row.value"
                ></dd>
              </div>
            }
          </dl>
        }
        @for (warning of warnings(); track warning) {
          <p class="mx-4 my-0 flex gap-3 border-t border-(--app-line) py-4">
            <app-icon class="text-warning-700" name="warning" />
            <span class="min-w-0">{{ warning | translate }}</span>
          </p>
        }
        @if (lock(); as lock) {
          <p class="soft mx-4 my-0 flex gap-3 border-t border-(--app-line) py-4">
            <app-icon name="lock" />
            <span class="min-w-0">{{ '${TEXTS}.locked.' + lock | translate }}</span>
          </p>
        }
      </app-shadow>
    }
  `,
})
export class BankDetailsComponent {
  readonly updateBankDetails = output();

  private readonly facade = inject(ProfileFacade);
  private readonly user = inject(UserProvider);
  /** A change is confirmed by a code sent to the employee's mobile phone. */
  private readonly canReceiveCode = toSignal(
    this.user.profileWarnings$.pipe(
      map(() => this.user.hasMobileNumber() && !this.user.hasOtpMobilePosted()),
    ),
  );

  /**
   * Undefined until the facade emits a record; until then the template shows the notice at most.
   */
  protected readonly details = toSignal(this.facade.bankDetails$);
  protected readonly rows = computed(() => {
    const details = this.details();
    return details ? buildBankDetailRows(details) : [];
  });
  /**
   * The status must be exactly NO_REQUEST and a code must be receivable. Before the profile
   * warnings have emitted, canReceiveCode() is undefined, so the button stays away rather than
   * appearing too early.
   */
  protected readonly canUpdateBankDetails = computed(
    () => this.details()?.changeRequest.status === 'NO_REQUEST' && this.canReceiveCode(),
  );
  /**
   * Only a record of type UNKNOWN gets warnings; a missing record gives an empty list. The second
   * text joins the first when the edit button is absent.
   */
  protected readonly warnings = computed(() => {
    if (this.details()?.type !== 'UNKNOWN') return [];
    return [`${TEXTS}.no-data`, ...(this.canUpdateBankDetails() ? [] : [`${TEXTS}.no-phone-number-data`])];
  });
  /** Why a recorded account has no edit button. */
  protected readonly lock = computed(() => {
    // Without rows there is nothing to lock, and with an edit button nothing to explain. The order
    // of the next checks matters: ONGOING wins over a missing mobile number, and 'unknown' is left
    // for another status when a code could be received. The result ends a translation key, so a
    // new value needs its own text.
    if (!this.rows().length || this.canUpdateBankDetails()) return undefined;
    if (this.details()?.changeRequest.status === 'ONGOING') return 'change-ongoing';
    return this.canReceiveCode() ? 'unknown' : 'no-mobile';
  });
  /**
   * The update page records its success under the same constant, so the confirmation appears here.
   */
  protected readonly alert = injectProfileNotice(BANK_SAVED);
}
