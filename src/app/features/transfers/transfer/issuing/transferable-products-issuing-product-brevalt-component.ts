/*
 * Tells the employee which forms to send for one plan, and where. The types of the plan's
 * compartments decide which blocks appear: voluntary payments, compulsory contributions, both or
 * neither. The contract id goes into the instructions and into a prepared mail alike. Downloads
 * are handed to the event bus, and the change of directed scheme goes through another feature's
 * facade before the parents are asked to navigate.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import { mailLink } from '@core/helpers/mail-link';
import { DownloadButton } from '@design-system/buttons/download-button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { IsAuthorized } from '@design-system/directives/is-authorized';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { Texts } from '@design-system/formatters/texts';
import { Link } from '@design-system/links/link';
import { DirectedSchemeFacade } from '@features/funds/public';
import { TransferableCompartmentType, type TransferableProductVM } from '../../models/transfer-options';

const TEXTS = 'component.transferable-products.issuing.brevalt';
/**
 * Compartments of these types share one form and one block on the page. Adding a type here also
 * lets its directed scheme subscription count in hasDirectedSchemeSubscribed.
 */
const VOLUNTARY: readonly string[] = [
  TransferableCompartmentType.EMPLOYEE_SAVINGS,
  TransferableCompartmentType.PER_INVESTMENTS,
  TransferableCompartmentType.ALLOWABLE_PAYMENTS,
];

/** A plan at Brevalt is changed by a form that the employee sends to the insurer. */
@Component({
  selector: 'app-transferable-products-issuing-product-brevalt-component',
  imports: [DownloadButton, EscapeHtmlPipe, ExternalLinks, IsAuthorized, Link, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @let productCode = product().displayableCode ?? product().productCode;
    <p class="wrap-anywhere">
      {{ '${TEXTS}.message-mail' | translate: { productCode } }}
      <app-link icon="mail" [inline]="true" [href]="mailLink()">{{ email }}</app-link>
    </p>
    <p [appExternalLinks]="'${TEXTS}.indicate' | translate: (contract() | escapeHtml)"></p>
    @if (hasVoluntaryPayments()) {
      <p class="mt-1 border-t border-(--app-line) pt-4 font-bold">
        {{ '${TEXTS}.transfer-voluntary-payments' | translate }}
      </p>
      @if (hasDirectedSchemeSubscribed()) {
        <p>{{ '${TEXTS}.directed-scheme-mode' | translate: { productCode } }}</p>
      } @else {
        <app-download-button
          class="min-w-0!"
          [label]="'${TEXTS}.button-voluntary-payment-label' | translate"
          (click)="onDownloadDocument('arbitrage_epargne_et_versements_volontaires_brevalt')"
        />
      }
    }
    @if (hasCompulsoryContributions()) {
      <p class="mt-1 border-t border-(--app-line) pt-4 font-bold">
        {{ '${TEXTS}.compulsory-payments' | translate }}
      </p>
      <app-download-button
        class="min-w-0!"
        [label]="'${TEXTS}.button-compulsory-payment-label' | translate"
        (click)="onDownloadDocument('arbitrage_versements_obligatoires_brevalt')"
      />
    }
    <p *appIsAuthorized="['EP_OP_GDS']" class="mt-1 border-t border-(--app-line) pt-4">
      {{ '${TEXTS}.know-your-scheme-mode' | translate }}
      <app-link icon="tq5:link" [inline]="true" (click)="onChangeDirectedSchemeManagement()">{{
        '${TEXTS}.select-your-scheme-mode' | translate
      }}</app-link>
    </p>
  `,
})
export class TransferableProductsIssuingProductBrevaltComponent {
  readonly product = input.required<TransferableProductVM>();
  readonly directedSchemeNavigate = output();

  private readonly bus = inject(EventBus);
  private readonly directedSchemes = inject(DirectedSchemeFacade);
  private readonly texts = inject(Texts);
  /**
   * A plan without compartments counts as an empty list, so neither payment block is shown for it.
   */
  private readonly compartments = computed(() => this.product().compartments ?? []);
  private readonly voluntary = computed(() =>
    this.compartments().filter(({ type }) => VOLUNTARY.includes(type)),
  );

  protected readonly hasVoluntaryPayments = computed(() => this.voluntary().length > 0);
  /**
   * One subscription among the voluntary compartments replaces the download button for them all.
   * With two such compartments and only the second subscribed, the explanation is shown and the
   * form is not offered. A subscription on a compartment of another type has no effect.
   */
  protected readonly hasDirectedSchemeSubscribed = computed(() =>
    this.voluntary().some(({ directedSchemeSubscription }) => directedSchemeSubscription),
  );
  /**
   * Tested on all compartments, apart from the voluntary ones, so a plan that holds both kinds
   * shows both blocks.
   */
  protected readonly hasCompulsoryContributions = computed(() =>
    this.compartments().some(({ type }) => type === TransferableCompartmentType.COMPULSORY_CONTRIBUTIONS),
  );
  /**
   * The parameters for the translated texts. The template escapes them before they enter the
   * instructions, whereas the mail takes them as they are.
   */
  protected readonly contract = computed(() => ({
    partnerContractId: this.product().partnerContractId ?? '',
  }));
  protected readonly email = AppEnvironment.config.partner.brevalt.emails.transfer;
  /**
   * Subject and body are translated with the same contract, so the mail names the plan on screen
   * and follows a change of product.
   */
  protected readonly mailLink = computed(() => {
    const text = (name: string) => this.texts.get(`${TEXTS}.email.${name}`, this.contract());
    return mailLink(this.email, text('subject'), text('body'));
  });

  /**
   * Expects the bare file name: folder and extension are added here. The name is not encoded, so
   * it must already be fit for a URL.
   */
  protected onDownloadDocument(fileName: string): void {
    const { website } = AppEnvironment.config.links;
    this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', `${website}/gl/files/msg_info/${fileName}.pdf`);
  }

  /**
   * The product must be selected before the event is emitted, because the page that opens next has
   * no other word from here of which plan is meant.
   */
  protected onChangeDirectedSchemeManagement(): void {
    const { displayableCode: code, partnerContractId, accountManagerCompanyCode } = this.product();
    // Any company code but KVO counts as insurance, so a BRV plan, the kind this component is
    // shown for, gives true.
    this.directedSchemes.selectProduct({
      code,
      partnerContractId,
      isInsurance: accountManagerCompanyCode !== 'KVO',
    });
    this.directedSchemeNavigate.emit();
  }
}
