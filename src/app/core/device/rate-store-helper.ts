/*
 * Keeps a small record in local storage and decides from it whether to ask for a rating. `init`
 * has to run first: it loads the record, adapts it to the year and the app version, and subscribes
 * to the sign-ins that are counted. `showRateStorePopin` then checks the record and asks through
 * the native prompt or, outside the production app, over the event bus. Both ways end in
 * `rateStoreChoiceCallback`, and changes are saved through `keep`.
 */
import { DestroyRef, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslateService } from '@ngx-translate/core';
import { AppInfo, RatingPrompt, StorePage } from '../bridge/ports';
import { ContextProvider } from '../context/context-provider';
import { EventBus } from '../events/event-bus';
import { DateHelper } from '../helpers/date-helper';
import { LoggerService } from '../logging/logger-service';
import { StorageHelper } from '../storage/storage-helper';
import { StorageKey } from '../storage/storage-key';

/** Stored under the keys that earlier versions of the app used. */
interface RateStoreRecord {
  /** Sign-ins since the record was made. */
  nbrConnexion: number;
  /** Prompts in the year of `lastShowDate`. */
  nbrShowThisYear: number;
  /** The employee has rated the app, or refused for good. */
  performRate: boolean;
  lastShowDate?: string;
  /** The version of the app that the record belongs to. */
  lastShowVersion?: string;
}

/**
 * Shared as a starting value and never changed, since `keep` builds a new object each time.
 */
const FRESH: RateStoreRecord = { nbrConnexion: 0, nbrShowThisYear: 0, performRate: false };
const CONNECTIONS_BEFORE = 3;
const PROMPTS_A_YEAR = 3;
const RATE = 1;
const REFUSE = 3;

/** Knows when an employee may be asked to rate the app: now and then, after something that went well. */
@Injectable({ providedIn: 'root' })
export class RateStoreHelper {
  private readonly app = inject(AppInfo);
  private readonly bus = inject(EventBus);
  private readonly context = inject(ContextProvider);
  private readonly destroyRef = inject(DestroyRef);
  private readonly logger = inject(LoggerService);
  private readonly prompt = inject(RatingPrompt);
  private readonly storePage = inject(StorePage);
  private readonly translate = inject(TranslateService);
  private record = FRESH;

  async init(): Promise<void> {
    // Stored fields win over the defaults, so a record that lacks some of them is still complete
    // afterwards.
    this.keep({
      ...FRESH,
      ...StorageHelper.getJsonLocalStorage<Partial<RateStoreRecord>>(StorageKey.RATE_STORE),
    });
    const { lastShowDate, performRate } = this.record;
    // A new year gives the employee three prompts again: a record with 3 prompts and a last date
    // in 2026 goes back to 0 when loaded in 2027. The sign-in count stays.
    if (lastShowDate && !performRate && !today().isSame(lastShowDate, 'year'))
      this.keep({ nbrShowThisYear: 0 });

    this.bus
      .of('USER_AUTHENTIFIED')
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.keep({ nbrConnexion: this.record.nbrConnexion + 1 }));
    this.bus
      .of('MOCK_RATE_STORE_RETURN')
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((choice) => this.rateStoreChoiceCallback(choice));

    try {
      const { version } = await this.app.getInfo();
      if (this.record.lastShowVersion !== version) {
        // Another version forgets everything, a rating or a refusal included, so three more
        // sign-ins are needed before the next prompt.
        this.record = FRESH;
        this.keep({ lastShowVersion: version });
      }
    } catch (error) {
      // Without a version the record stays as loaded, and asking goes on from there.
      this.logger.error('Cant get application info to determine store rating', error);
    }
  }

  /** Asks when the time has come; does nothing otherwise. */
  showRateStorePopin(): void {
    const { performRate, nbrConnexion, nbrShowThisYear } = this.record;
    if (performRate || nbrConnexion < CONNECTIONS_BEFORE || nbrShowThisYear >= PROMPTS_A_YEAR) return;
    // Counted before the question is put, so a prompt that is dismissed or fails uses up one of
    // the three as well.
    this.keep({ nbrShowThisYear: nbrShowThisYear + 1, lastShowDate: DateHelper.formatYYYYMMDD(today()) });
    if (this.context.isAppMobileProduction()) void this.ask();
    else this.bus.publish('MOCK_RATE_STORE', undefined);
  }

  rateStoreChoiceCallback(choice: unknown): void {
    // Only 1 and 3 are final. Any other value leaves the record alone, and the prompt may return
    // at a later call.
    if (choice === RATE || choice === REFUSE) this.keep({ performRate: true });
  }

  private async ask(): Promise<void> {
    const text = (name: string) => this.translate.instant(`component.rate.${name}`) as string;
    const choice = await this.prompt.prompt({
      title: text('title'),
      message: text('message'),
      rate: text('rate'),
      later: text('later'),
      refuse: text('cancel'),
    });
    // Stored before the store opens, so the choice holds even if opening fails.
    this.rateStoreChoiceCallback(choice);
    if (choice === RATE) await this.storePage.open();
  }

  private keep(changes: Partial<RateStoreRecord>): void {
    this.record = { ...this.record, ...changes };
    StorageHelper.setJsonLocalStorage(StorageKey.RATE_STORE, this.record);
  }
}

const today = () => DateHelper.createDate();
