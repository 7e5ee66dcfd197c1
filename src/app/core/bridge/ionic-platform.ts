/*
 * Answers most of the `PhonePlatform` port from Ionic's `Platform`, and leaves `isNative`, `isIos`
 * and `isAndroid` abstract for the subclass.
 */
import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { PhonePlatform } from './ports';

/** Wraps Ionic's `Platform`; subclasses only set the platform flags. */
export abstract class IonicPlatform extends PhonePlatform {
  /**
   * Must stay above `pause$`, whose initialiser already reads it.
   */
  private readonly platform = inject(Platform);
  readonly pause$ = this.platform.pause.asObservable();

  isTablet(): boolean {
    return this.platform.is('tablet');
  }

  async ready(): Promise<void> {
    await this.platform.ready();
  }

  onBackButton(priority: number, answer: (next: () => void) => void): () => void {
    const watch = this.platform.backButton.subscribeWithPriority(priority, answer);
    return () => watch.unsubscribe();
  }
}
