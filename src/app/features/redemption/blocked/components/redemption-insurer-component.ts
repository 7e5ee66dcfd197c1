/*
 * Tells the user how to reach the insurer, in one of three variants: an email address with a ready
 * subject, a pointer to the life annuity page, or a postal address. The amounts stream supplies
 * the insurer, and the case together with the user's rights helps to select the variant. The same
 * two tests choose the forms offered for download, so the text and the buttons have to be kept in
 * step. Navigation and opening a document are left to the parent through outputs.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { UserProvider } from '@core/context/user-provider';
import { mailLink } from '@core/helpers/mail-link';
import { DownloadButton } from '@design-system/buttons/download-button';
import { Texts } from '@design-system/formatters/texts';
import { Link } from '@design-system/links/link';
import { RedemptionStepTitleComponent } from '../../components/redemption-step-title-component';
import { RedemptionFacade } from '../../data/redemption-facade';

const TEXTS = 'component.redemption.insurer';

/** `key` gives a form's name, and with "-file" its address. */
const FORMS = {
  BRV: [
    { key: `${TEXTS}.BRV.attachments-to-provide`, id: 'brv-attachments-to-provide-download-button' },
    { key: `${TEXTS}.BRV.redemption-form`, id: 'brv-redemption-form-file-download-button' },
  ],
  BRQ: [
    {
      key: `${TEXTS}.BRQ.redemption-acquisition-of-main-residence-form`,
      id: 'brq-redemption-acquisition-of-main-residence-form-file-download-button',
    },
    {
      key: `${TEXTS}.BRQ.redemption-other-cases-form`,
      id: 'brq-redemption-other-cases-form-file-download-button',
    },
  ],
};

/** The app sends no demand to an insurer: this says how to ask it directly. */
@Component({
  selector: 'app-redemption-insurer-component',
  imports: [DownloadButton, Link, RedemptionStepTitleComponent, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    @if (amounts()) {
      @let asterisk = 'component.common.asterisk' | translate;
      <app-redemption-step-title-component
        class="md:hidden"
        [title]="redemptionType() === 'AVAILABLE' ? ('${TEXTS}.title' | translate) : release()?.label"
      />
      <section class="tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4">
        @if (isBrevalt()) {
          <p>
            {{ '${TEXTS}.BRV.intro' | translate }}
            <app-link class="wrap-anywhere" [inline]="true" [href]="mailLink()">{{ email }}</app-link>
          </p>
          <p class="soft tq5-theme-p2">{{ asterisk }} {{ '${TEXTS}.BRV.info' | translate }}</p>
          <p>
            {{ '${TEXTS}.BRV.email-info' | translate }}
            <strong class="block select-all">{{ subject() }}</strong>
          </p>
        } @else if (shouldDisplayBRQRetirement()) {
          <p>{{ '${TEXTS}.BRQ.redemption-retirement' | translate }}</p>
          <app-link
            id="navigate-to-life-annuity-link"
            variant="p1"
            icon="tq5:link"
            (click)="navigateToLifeAnnuityClick.emit()"
            >{{ '${TEXTS}.BRQ.life-annuity-link' | translate }}</app-link
          >
          <p class="soft tq5-theme-p2">{{ asterisk }} {{ '${TEXTS}.BRQ.info' | translate }}</p>
        } @else {
          <p>{{ '${TEXTS}.BRQ.intro' | translate }}</p>
          <p class="soft tq5-theme-p2">{{ asterisk }} {{ '${TEXTS}.BRQ.info' | translate }}</p>
          <address class="font-bold not-italic">
            {{ '${TEXTS}.BRQ.address-1' | translate }}<br />
            {{ '${TEXTS}.BRQ.address-2' | translate }}<br />
            {{ '${TEXTS}.BRQ.address-3' | translate }}
          </address>
        }
      </section>
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        @for (form of forms(); track form.id) {
          @let address = form.key + '-file' | translate;
          <app-download-button
            [id]="form.id"
            [label]="form.key | translate"
            (click)="openDocument.emit(address)"
          />
        }
      </div>
    }
  `,
})
export class RedemptionInsurerComponent {
  /**
   * Carries the translated "-file" text of the clicked form, not its key, so each language can
   * point to its own document.
   */
  readonly openDocument = output<string>();
  readonly navigateToLifeAnnuityClick = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly user = inject(UserProvider);
  private readonly texts = inject(Texts);

  protected readonly amounts = toSignal(this.facade.redeemableSavingsAmounts$);
  protected readonly redemptionType = toSignal(this.facade.redemptionType$);
  protected readonly release = toSignal(this.facade.selectedEarlyRelease$);

  /**
   * Undefined while there are no amounts or they name no insurer. In the first case the template
   * draws nothing; in the second the page falls through to the BRQ variants.
   */
  private readonly insurer = computed(() => this.amounts()?.insurerSavingsAccountManagerCompany);
  protected readonly isBrevalt = computed(() => this.insurer()?.isBrevalt);
  /**
   * Does not look at the insurer, so it can be true for either one. That is why the template and
   * `forms` must test `isBrevalt` first.
   */
  protected readonly shouldDisplayBRQRetirement = computed(
    () => this.release()?.code === 'DEPARTRETRAITE' && this.user.hasLifeAnnuityAuthorization(),
  );
  /**
   * The reference comes straight before the translated ending, with no space added; without a
   * reference the subject is the ending alone.
   */
  protected readonly subject = computed(
    () => (this.insurer()?.contractReference ?? '') + this.texts.get(`${TEXTS}.BRV.email-subject-end`),
  );
  protected readonly email = AppEnvironment.config.partner.brevalt.emails.redemption;
  /**
   * Built from the same `subject` that the page displays for copying, so the link follows when the
   * contract reference changes.
   */
  protected readonly mailLink = computed(() => mailLink(this.email, this.subject()));
  protected readonly forms = computed(() => {
    // Order matters: a retirement case with BRV savings still gets its two forms, while the
    // retirement variant of BRQ offers none, since it shows the life annuity link instead.
    if (this.isBrevalt()) return FORMS.BRV;
    return this.shouldDisplayBRQRetirement() ? [] : FORMS.BRQ;
  });
}
