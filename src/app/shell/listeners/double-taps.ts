import { DOCUMENT, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

const SURFACES = '.ion-page, .cdk-overlay-container, dialog, ion-menu';

/** Drops the second click of a double tap, which would hit the page or sheet that the first one opened. */
@Injectable({ providedIn: 'root' })
export class DoubleTaps {
  private tapped: Element | null = null;

  constructor() {
    fromEvent<MouseEvent>(inject(DOCUMENT), 'click', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe((event) => this.pass(event));
  }

  private pass(event: MouseEvent): void {
    const surface = (event.target as Element).closest(SURFACES);
    // `detail` counts consecutive taps in one place.
    if (event.detail > 1 && surface !== this.tapped) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      this.tapped = surface;
    }
  }
}
