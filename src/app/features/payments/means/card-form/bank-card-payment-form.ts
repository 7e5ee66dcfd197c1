import { afterRenderEffect, Component, DestroyRef, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type Observable, take } from 'rxjs';
import { Button } from '@design-system/buttons/button';
import { Spinner } from '@design-system/feedback/spinner';
import { SafeResourceUrlPipe } from '@design-system/formatters/safe-resource-url-pipe';
import type { CardFormError } from './card-form-error';
import { type CardFormSettings, KrManager } from './kr-manager';

/** The placeholders into which the card vendor draws its fields: the app never reads a card. It starts once. */
@Component({
  selector: 'app-bank-card-payment-form',
  imports: [Button, SafeResourceUrlPipe, Spinner],
  host: { class: 'block' },
  templateUrl: './bank-card-payment-form.html',
})
export class BankCardPaymentForm {
  readonly urlApi = input<string>();
  /** Has no effect: the script comes through the loader. */
  readonly urlJs = input<string>();
  readonly urlCss = input<string>();
  readonly formToken = input<string | null>();
  readonly publicKey = input<string>();
  readonly lang = input('fr_FR');
  readonly cardNumberLabel = input<string>();
  readonly expirationDateLabel = input<string>();
  readonly securityCodeLabel = input<string>();
  readonly payLabel = input<string>();
  readonly paymentMonth = input<number | null>(null);
  readonly paymentYear = input<number | null>(null);
  readonly allowRunning = input(false);
  readonly formReady = output();
  readonly formError = output<CardFormError>();
  readonly formSubmit = output();
  /** The order was taken, and is neither paid nor unpaid yet. */
  readonly formUndecided = output();

  private readonly manager = inject(KrManager);
  private readonly destroyRef = inject(DestroyRef);

  protected readonly formHidden = signal(true);
  /** From the tap on the pay button to the vendor's answer. */
  readonly inProgress = signal(false);

  constructor() {
    const waiting = afterRenderEffect(() => {
      const [formToken, publicKey, urlApi] = [this.formToken(), this.publicKey(), this.urlApi()];
      if (!formToken) return;
      waiting.destroy();
      // A missing key or endpoint is the loader's to refuse, so that the employee is told.
      this.start({
        formToken,
        publicKey: publicKey ?? '',
        urlApi: urlApi ?? '',
        lang: this.lang(),
        containerId: '#myPaymentForm',
        allowRunning: this.allowRunning(),
        paymentMonth: this.paymentMonth(),
        paymentYear: this.paymentYear(),
      });
    });
  }

  private start(settings: CardFormSettings): void {
    const { manager, destroyRef } = this;
    const on = <T>(stream: Observable<T>, handle: (value: T) => void): void =>
      void stream.pipe(takeUntilDestroyed(destroyRef)).subscribe(handle);
    const finish = (): void => {
      this.inProgress.set(false);
      this.formHidden.set(true);
      manager.destroyKr(settings);
    };

    // The vendor may say it twice.
    on(manager.krFormReady$.pipe(take(1)), () => {
      this.formHidden.set(false);
      this.formReady.emit();
    });
    on(manager.krError$, (error) => {
      this.inProgress.set(false);
      this.formError.emit(error);
    });
    on(manager.krSubmit$, () => {
      finish();
      this.formSubmit.emit();
    });
    on(manager.krUndecided$, () => {
      finish();
      this.formUndecided.emit();
    });
    manager.initKR(settings);
    destroyRef.onDestroy(() => manager.destroyKr(settings));
  }
}
