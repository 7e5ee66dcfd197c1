/*
 * Runs the first page of the flow: it loads the interrogation and then its options, shows a card
 * for each day type, and tells its host whether the chosen days can be submitted. The state lives
 * in `CetFacade`: a card's change goes to it through `computeTotalToTransfer`, and the page reads
 * the total back from `totalToTransfer$`. Cards, product names and validity all derive from
 * `options`, which stays undefined until the load is ready. `isValidForm` and `submitLabel` are
 * public for the host that draws the submit button.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { combineLatest, filter, Observable, switchMap, take, tap } from 'rxjs';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { escapeHtml } from '@core/helpers/escape-html';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { ContextNumberPipe } from '@design-system/formatters/context-number-pipe';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { CetTexts } from '../../builders/cet-texts';
import { CetFacade } from '../../data/cet-facade';
import { CetMessagesFacade } from '../../data/cet-messages-facade';
import type { CetDayQuantityCard, CetFamilyDaysLimit } from '../../models/cet';
import { CetTotalTransferCard } from '../cet-total-transfer-card';
import { CetDescription } from './cet-description';
import { DayQuantityCard } from './day-quantity-card';

/** Where the interrogation stands, and the days to transfer. */
@Component({
  selector: 'app-cet-home-component',
  imports: [
    AlertComponent,
    CetDescription,
    CetTotalTransferCard,
    CmsMessages,
    ContextNumberPipe,
    CountKeyPipe,
    DayQuantityCard,
    ExternalLinks,
    LoadState,
    NavigationCard,
    TranslatePipe,
  ],
  templateUrl: './cet-home-component.html',
})
export class CetHomeComponent {
  readonly goToDescription = output();

  private readonly facade = inject(CetFacade);
  private readonly cetMessagesFacade = inject(CetMessagesFacade);
  private readonly texts = inject(CetTexts);
  private readonly bus = inject(EventBus);
  /**
   * Read once, when the component is created. It only chooses and fills the deletion alert.
   */
  private readonly userEmail = inject(UserProvider).getUserData()?.emails?.[0]?.value;
  protected readonly media = inject(MediaProvider);

  protected readonly messages = toSignal(this.cetMessagesFacade.getMessages('EC_EP_OP_DMDTRFJTF_02'));
  protected readonly interrogation = toSignal(this.facade.cetInterrogation$);
  /**
   * `requireSync` makes Angular throw at creation if the facade has no total to give at once. In
   * return the signal is never undefined.
   */
  protected readonly totalToTransfer = toSignal(this.facade.totalToTransfer$, { requireSync: true });
  protected readonly deletionAlert = signal<string | undefined>(undefined);
  protected readonly load = loadOnVisit(() => this.loadOptions());
  private readonly heldOptions = toSignal(this.facade.cetInterrogationOptions$);
  /** Until the load has ended, those held may be the recorded reply's, which have no cards. */
  protected readonly options = computed(() =>
    this.load.status() === 'ready' ? this.heldOptions() : undefined,
  );

  protected readonly descriptionCard = {
    isDisplayed: true,
    useTile: true,
    icon: 'help',
    label: 'component.cet.home.description.title',
  };
  /**
   * A day type without a card is dropped, and before the load has ended the list is empty.
   */
  protected readonly cards = computed(() =>
    (this.options()?.investableDaysTypes ?? []).flatMap(({ id, card }) =>
      card ? { id, card: this.modifyDayQuantityCard(card) } : [],
    ),
  );
  protected readonly productsFamily = computed(() =>
    this.getLibelleOfProductFamilies(this.options()?.additionalInformation ?? []),
  );
  /**
   * No `allRemainingDaysToInvest` means no limit. With a limit of 4, a total of 4 days passes and
   * 4.5 does not.
   */
  protected readonly isInvestable = computed(
    () => (this.totalToTransfer().days ?? 0) <= (this.options()?.allRemainingDaysToInvest ?? Infinity),
  );

  /**
   * Needs loaded options, no blocking message, a total above nothing and within the limit. Zero
   * days and a missing total both count as nothing chosen.
   */
  readonly isValidForm = computed(
    () =>
      !!this.options() &&
      !this.messages()?.isBlocking &&
      !!this.totalToTransfer().days &&
      this.isInvestable(),
  );
  /**
   * Uses the total's own unit, so the label follows the total whether it is in days or in money.
   */
  readonly submitLabel = computed(() => {
    const { amount, unit } = this.totalToTransfer();
    return this.texts.get('home.submit', { amount: this.texts.amount(amount, unit) });
  });

  constructor() {
    // Called before the messages and the deletion date are dealt with, each time the component is
    // created but not on later visits to the same instance.
    this.facade.discardChange();
    this.cetMessagesFacade.initMessages();
    // `take(1)` reads the date once per visit, so the reset below can't come back through this
    // subscription.
    onEachVisit(() => this.facade.deletionDate$.pipe(take(1))).subscribe((date) => {
      const key = this.userEmail ? 'home.deletion-alert' : 'home.deletion-alert-no-email';
      // A visit without a date clears the alert of the visit before. The values are escaped
      // because the text may be shown as HTML, and the leading space separates the address from
      // the word before it.
      this.deletionAlert.set(
        date && this.texts.get(key, escapeHtml({ date, email: ` ${this.userEmail ?? ''}` })),
      );
      this.facade.resetDeletionDate();
    });
  }

  /**
   * Adds nothing up itself: it hands the days of one type to the facade.
   */
  protected computeTotalToTransfer(daysTypeId: string, days: number): void {
    this.facade.updateDaysToTransfer(daysTypeId, days);
  }

  /**
   * Returns a copy, so the card held by the facade isn't changed. Called from `cards`, it is run
   * again when the options change.
   */
  private modifyDayQuantityCard(card: CetDayQuantityCard): CetDayQuantityCard {
    return {
      ...card,
      isDesktop: this.media.isDesktop(),
      isPossibleToInvest: this.options()?.isPossibleToInvest,
    };
  }

  /** Whoever enters here is making a reply, even if another page has left modify mode on. */
  private loadOptions(): Observable<unknown> {
    const { facade } = this;
    // Set before the interrogation is asked for, so that the load starts out of modify mode.
    facade.updateModifyMode(false);
    facade.initInterrogation();
    // The steps are strictly in sequence: the options are requested only once the interrogation is
    // done, and they are read only once their own request is done. Each `take(1)` stops a later
    // signal from starting the chain again. When there are no options, the final `filter` lets the
    // stream complete without a value.
    return facade.initInterrogationDone$.pipe(
      take(1),
      tap(() => facade.initInterrogationOptions()),
      switchMap(() => facade.initInterrogationOptionsDone$.pipe(take(1))),
      switchMap(() => combineLatest([facade.cetInterrogationOptions$, facade.isStatusUnsure$]).pipe(take(1))),
      tap(([options, isStatusUnsure]) => {
        // Only what is recorded is missing: the page stays, and offers to try again.
        if (!options && !isStatusUnsure) this.bus.publish('ERROR_DATA_UNAVAILABLE_EVENT');
      }),
      filter(([options]) => !!options),
    );
  }

  /**
   * Gives the names for the investment alert, always PEE before PER whatever the order of the
   * limits. ART83 counts as PER, so limits for ART83 and PER give one name, and those for ART83
   * and PEE give both, joined by the `home.and` text.
   */
  private getLibelleOfProductFamilies(limits: readonly CetFamilyDaysLimit[]): string {
    const names = [
      ...(limits.some(({ family }) => family === 'PEE') ? ['PEE'] : []),
      ...(limits.some(({ family }) => family === 'PER' || family === 'ART83') ? ['PER'] : []),
    ];
    // No known family leaves an empty string, which `||` replaces with a general wording.
    return names.join(` ${this.texts.get('home.and')} `) || this.texts.get('home.investAlert.products');
  }
}
