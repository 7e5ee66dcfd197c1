/*
 * Explains where to change the management of compulsory payments and links to the insurer's mail,
 * documents or transfer page. On init it asks the contract facade to load the contracts; the
 * result comes back through a shared stream and is accepted only if it matches the selected
 * product. The accepted payment then feeds the mail subject, the prefilled mail and the transfer
 * link. Until one matches the block stays empty, and in the phone app it appears for the account
 * manager BRV alone.
 */
import { Component, computed, DestroyRef, inject, input, OnInit } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { AppEnvironment } from '@core/config/app-environment';
import { MediaProvider } from '@core/context/media-provider';
import { mailLink } from '@core/helpers/mail-link';
import { DocumentRow } from '@design-system/links/document-row';
import { Link } from '@design-system/links/link';
import { Heading } from '@design-system/text/heading';
import { PartnerContractFacade } from '@features/employee/public';
import { TranslatePipe } from '@ngx-translate/core';
import { FundTexts } from '../../../builders/fund-texts';
import { DirectedSchemeTracer } from '../../data/directed-scheme-tracer';
import type { SchemeProductVm } from '../../models/directed-scheme';

const BLOCK = 'component.directed-scheme-compulsary-payment';

/** How to change the management of the compulsory payments, which only the insurer can do. */
@Component({
  selector: 'app-directed-scheme-compulsory-payment-component',
  imports: [DocumentRow, Heading, Link, TranslatePipe],
  host: { class: 'block rounded-lg bg-primary-A200 p-4 text-sm empty:hidden' },
  template: `
    @let payment = compulsaryPayment();
    @let isBrevalt = payment?.accountManagerCode === 'BRV';
    @if (payment && (isBrevalt || !isAppMobile)) {
      <app-heading class="[&>*]:mt-0 [&>*]:mb-2 [&>*]:text-lg" variant="h2" color="primary">
        {{ key + '.title' | translate }}
      </app-heading>
      @if (isBrevalt) {
        <p>{{ key + '.brevalt.document-info' | translate }}</p>
        @if (payment.adhesionDocument; as document) {
          <app-document
            class="my-2 font-semibold"
            [document]="document"
            [fromApi]="true"
            (downloadEvent)="onDownloadFile($event)"
          />
        }
        <p>
          {{ key + '.brevalt.modification-info' | translate }}
          <app-link
            [inline]="true"
            [href]="brevaltPrefilledMailTo()"
            (click)="tracer.action('C3_CONTACT_MAIL_BV_ACTION', traceParams())"
            >{{ brevaltEmail }}</app-link>.
        </p>
        <p class="mt-2">
          {{ key + '.brevalt.email-info' | translate }}<br />
          <strong class="select-all">{{ mailSubject() }}</strong>
        </p>
        @if (payment.managementModeUpdateDocument; as document) {
          <app-document
            class="mt-2 font-semibold"
            [document]="document"
            (traceActionEvent)="tracer.action('C3_DOWNLOAD', documentTraceParams($event))"
          />
        }
      } @else {
        <p>
          {{ key + '.brq.link-info-1' | translate }}
          <app-link
            [inline]="true"
            [href]="brqTransferIframeLink()"
            (click)="tracer.action('C3_BRQ_MANAGEMENT_ACTION', traceParams())"
            >{{ key + '.brq.link-info-2' | translate }}</app-link>.
        </p>
      }
    }
  `,
})
export class DirectedSchemeCompulsoryPaymentComponent implements OnInit {
  /**
   * The product decides both what is loaded and which loaded payment is accepted.
   */
  readonly selectedSchemeProduct = input.required<SchemeProductVm>();

  private readonly contracts = inject(PartnerContractFacade);
  private readonly pdfs = inject(PdfDownloads);
  private readonly texts = inject(FundTexts);
  private readonly destroyRef = inject(DestroyRef);
  protected readonly tracer = inject(DirectedSchemeTracer);

  protected readonly key = BLOCK;
  /**
   * Read once as a plain value, because it is not expected to change while the component lives.
   */
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  /**
   * Used twice, as the visible link text and as the recipient of the prefilled mail, so the two
   * cannot differ.
   */
  protected readonly brevaltEmail =
    AppEnvironment.config.partner.brevalt.emails.directedSchemeCompulsoryPayment;
  /**
   * Common to the traces of this block; document traces add the name of the document.
   */
  protected readonly traceParams = computed(() => this.selectedSchemeProduct().traceParams);

  /**
   * Unfiltered state of the facade; the template must go through compulsaryPayment instead.
   */
  private readonly heldPayment = toSignal(this.contracts.partnerCompulsaryPayment$);
  /** The one held may be that of an earlier product, or name another contract. */
  protected readonly compulsaryPayment = computed(() => {
    const payment = this.heldPayment();
    const { isInsurance, code, partnerContractId } = this.selectedSchemeProduct();
    // Code and contract both have to agree. A held payment for PERO under contract C1 is rejected
    // when the selected product is PERO under C2, and a product outside insurance never gets one.
    return isInsurance && payment?.productCode === code && payment.contractReference === partnerContractId
      ? payment
      : null;
  });
  /**
   * Empty while no payment matches. The template renders nothing in that state, so the links built
   * from an empty reference are not shown.
   */
  private readonly contractReference = computed(() => this.compulsaryPayment()?.contractReference ?? '');

  /**
   * For contract C1 this gives "C1 - " followed by the translated subject. It is also displayed as
   * selectable text, for users who write the mail by hand.
   */
  protected readonly mailSubject = computed(
    () => `${this.contractReference()} - ${this.texts.get(`${BLOCK}.brevalt.email-subject`)}`,
  );
  /**
   * Reuses mailSubject, so the link and the subject shown on screen stay identical.
   */
  protected readonly brevaltPrefilledMailTo = computed(() =>
    mailLink(this.brevaltEmail, this.mailSubject(), this.texts.get(`${BLOCK}.brevalt.email-body`)),
  );
  /**
   * The reference is appended to the configured address as is, so it has to be encoded: a slash in
   * it would otherwise be read as part of the path.
   */
  protected readonly brqTransferIframeLink = computed(
    () => AppEnvironment.config.links.brqTransferIframe + encodeURIComponent(this.contractReference()),
  );

  /**
   * The required input has no value yet in the constructor, so loading waits for this hook.
   */
  ngOnInit(): void {
    this.contracts.loadPartnerContractsWithDocuments(this.selectedSchemeProduct());
  }

  /**
   * Serves the adhesion document, whose address must first be resolved through the API. The
   * management mode document takes another path: its row only reports the action to trace.
   */
  protected onDownloadFile(label: string): void {
    const link = this.compulsaryPayment()?.adhesionDocument?.urlDocument;
    // Without an address the method stops before tracing, so no download is recorded that could
    // not start.
    if (!link) return;
    this.tracer.view('C3_DOWNLOAD', this.documentTraceParams(label));
    this.pdfs
      .resolve(this.contracts.getFileURL(link))
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((url) => this.pdfs.open(url, label));
  }

  /**
   * Spreads into a new object, so the trace parameters held by the product are not altered.
   */
  protected documentTraceParams(documentName: string) {
    return { ...this.traceParams(), documentName };
  }
}
