/*
 * Fetches the address of the information document when the button is clicked, then opens it under
 * the button's label. The address request runs under the overlay and the opening comes after it,
 * in the subscriber. Destroying the component in between drops the pending address, and nothing is
 * opened.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PdfDownloads } from '@core/api/pdf-downloads';
import { Requests } from '@core/api/requests';
import { DownloadButton } from '@design-system/buttons/download-button';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { FundFacade } from '../data/fund-facade';

/** Offers the information document on the employee's funds. */
@Component({
  selector: 'app-fund-synthesis-useful-link',
  imports: [DownloadButton, Heading, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let label = 'component.fund.useful-link.label' | translate;
    <app-heading class="[&>*]:mb-1" variant="h3">
      {{ 'component.fund.useful-link.title' | translate }}
    </app-heading>
    <p class="soft mb-4">{{ 'component.fund.useful-link.subtitle' | translate }}</p>
    <app-download-button class="md:max-w-sm" [label]="label" (click)="onDownloadDoc(label)" />
  `,
})
export class FundSynthesisUsefulLink {
  private readonly funds = inject(FundFacade);
  private readonly pdfs = inject(PdfDownloads);
  private readonly requests = inject(Requests);
  /**
   * Passed on explicitly because `takeUntilDestroyed` is called from a click handler, where there
   * is no injection context to find it in.
   */
  private readonly destroyRef = inject(DestroyRef);

  protected onDownloadDoc(name: string): void {
    // The overlay wraps the address request alone. Wrapped around the whole chain, it could close
    // after the download has opened its own, and uncover the page too early.
    const address$ = this.funds.getCurrentAdvanceInformationDocumentUrl().pipe(this.requests.underOverlay());
    this.pdfs
      .resolve(address$)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((url) => this.pdfs.open(url, name));
  }
}
