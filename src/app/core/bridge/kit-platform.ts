import { inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { PhonePlatform } from './ports';

/** The shell kit hears the phone's own signals; the sides only say which phone it is. */
export abstract class KitPlatform extends PhonePlatform {
  private readonly kit = inject(Platform);
  readonly pause$ = this.kit.pause.asObservable();

  isTablet(): boolean {
    return this.kit.is('tablet');
  }

  async ready(): Promise<void> {
    await this.kit.ready();
  }

  onBackButton(priority: number, answer: (next: () => void) => void): () => void {
    const watch = this.kit.backButton.subscribeWithPriority(priority, answer);
    return () => watch.unsubscribe();
  }
}
