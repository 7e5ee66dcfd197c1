import { inject, Injectable, type Type } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { waitVisibly } from '@core/page/wait-visibly';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { ProductLabelHelper } from '@widgets/savings/product-label-helper';
import { uniq } from 'es-toolkit';
import { catchError, defer, EMPTY, filter, map, Observable, of, Subject, switchMap, takeUntil } from 'rxjs';
import { FundAlertOpener } from '../alerts/data/fund-alert-opener';
import { FundFacade } from '../data/fund-facade';
import type { FundByFcp } from '../models/fund-by-fcp';
import { FundDetailDocumentViewModel } from '../sheet/builders/fund-detail-document-view-model';
import type { FundDetailModel } from '../sheet/models/fund-detail';
import type { FundDialogData } from '../sheet/models/fund-dialog-data';

/** A fund's own document, or its sheet. */
type Target = { url: string } | { title: string; datas: FundDialogData };

/**
 * Opens the sheet of a fund, and the alert form when the employee asks for it there. Hosts do nothing more. The id 0,
 * a blocked current account, has no sheet and is not stepped through.
 */
@Injectable({ providedIn: 'root' })
export class FundSheetOpener {
  private readonly dialogs = inject(DialogHelper);
  private readonly media = inject(MediaProvider);
  private readonly bus = inject(EventBus);
  private readonly fundFacade = inject(FundFacade);
  private readonly documents = inject(FundDetailDocumentViewModel);
  private readonly requests = new Subject<Observable<Target>>();
  private isOpen = false;

  constructor() {
    const alertForm = inject(FundAlertOpener);
    const pageLeft$ = inject(Router).events.pipe(filter((event) => event instanceof NavigationStart));
    this.requests
      .pipe(
        switchMap((target$) =>
          target$.pipe(
            switchMap((target) => this.prepare(target)),
            waitVisibly(this.bus),
            takeUntil(pageLeft$),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((show) => show());
    this.fundFacade
      .onAlerteCreateOrUpdate()
      .pipe(takeUntilDestroyed())
      .subscribe((option) => alertForm.openForStoredFund(option));
  }

  open(title: string, datas: FundDialogData): void {
    if (datas.fundId) this.requests.next(of({ title, datas }));
  }

  /** For a fund line. A euro fund that has a monthly report opens that instead. */
  openLine(line: FundByFcp, host: Omit<FundDialogData, 'fundId'>): void {
    if (!line.id) return;
    const datas = {
      productLabel: ProductLabelHelper.getFundDetailProductLabel(line),
      ...host,
      fundId: line.id,
    };
    this.requests.next(
      this.documents
        .downloadFundSheet(line)
        .pipe(map((url) => (url ? { url } : { title: line.title, datas }))),
    );
  }

  /** Gives the action that shows the target, once its code has loaded. */
  private prepare(target: Target): Observable<() => void> {
    if ('url' in target) return of(() => this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', target.url));
    return defer(() => import('../sheet/components/fund-dialog')).pipe(
      map(
        ({ FundDialog }) =>
          () =>
            this.showSheet(FundDialog, target.title, target.datas),
      ),
      catchError(() => {
        this.bus.publish('ERROR_POPUP_EVENT');
        return EMPTY;
      }),
    );
  }

  private showSheet(component: Type<unknown>, title: string, datas: FundDialogData): void {
    if (this.isOpen) return;
    this.isOpen = true;
    const fundIds = uniq(datas.fundIds ?? []).filter(Boolean);
    const dialog = {
      component,
      title,
      datas: { ...datas, fundIds },
      hasContentPadding: false,
      looksLikePage: true,
    };
    const closed$ = this.media.isDesktop()
      ? this.dialogs.showSideNavDialog<FundDetailModel>(dialog, { titleMargin: '0 0 0 15px' })
      : this.dialogs.showFundDialog<FundDetailModel>(dialog);
    // Not earlier: while a dialog is open, a navigation only closes it.
    closed$.subscribe((alertSubject) => {
      this.isOpen = false;
      if (!alertSubject) return;
      this.fundFacade.createOrUpdateFromFundDialog(alertSubject);
      datas.createOrUpdateFundAlert?.();
    });
  }
}
