import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Requests } from '@core/api/requests';
import { EventBus } from '@core/events/event-bus';
import { DownloadButton } from '@design-system/buttons/download-button';
import { Heading } from '@design-system/text/heading';
import { TranslatePipe } from '@ngx-translate/core';
import { finalize } from 'rxjs';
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
  private readonly bus = inject(EventBus);
  private readonly requests = inject(Requests);
  private readonly destroyRef = inject(DestroyRef);

  protected onDownloadDoc(name: string): void {
    this.bus.publish('OPEN_EVENT');
    this.funds
      .getCurrentAdvanceInformationDocumentUrl()
      .pipe(
        finalize(() => this.bus.publish('CLOSE_EVENT')),
        this.requests.reportFailure('notice'),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((url) => {
        if (!url) this.bus.publish('ERROR_POPUP_EVENT');
        else
          this.bus.publish('DOWNLOAD_FROM_API', {
            url,
            fileName: `${name}.pdf`,
            mimeType: 'application/pdf',
          });
      });
  }
}
