import { DOCUMENT, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

const SURFACES = '.ion-page, .cdk-overlay-container, dialog, ion-menu';

/**
 * Many people tap twice on everything. What the first tap has opened, a page or a sheet, must not take the second one
 * for an answer.
 */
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
    // The phone counts the taps that follow each other in one place.
    if (event.detail > 1 && surface !== this.tapped) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      this.tapped = surface;
    }
  }
}
