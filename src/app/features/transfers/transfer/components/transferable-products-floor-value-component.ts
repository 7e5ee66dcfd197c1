/*
 * Offers a floor value card for the selected issuing options that allow one, and reports what is
 * typed to the parent. The options are read once and shape the form; the cards edit its controls,
 * and `floorValuesChanged` reads options and form together after each status change. The two links
 * are left to the parent, which receives their clicks as outputs.
 */
import { Component, inject, input, output, signal } from '@angular/core';
import { outputFromObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { asapScheduler, map, observeOn, startWith } from 'rxjs';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Link } from '@design-system/links/link';
import { FocusContent } from '@design-system/navigation-cards/focus-content';
import type { PerformancePeriod } from '@features/funds/public';
import { createFloorValuesForm, readFloorValues } from '../builders/floor-values-form';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { FloorValueCard } from './floor-value-card';

const TEXTS = 'component.transferable-products.floor-value';

/**
 * Controls are looked up by `option.id`, while cards are tracked by `selectionId`. An option for
 * which the form has no control gets no card.
 */
@Component({
  selector: 'app-transferable-products-floor-value-component',
  imports: [ExternalLinks, FloorValueCard, FocusContent, Link, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <p class="px-1" [appExternalLinks]="'${TEXTS}.intro' | translate"></p>
    <app-link class="px-1" icon="tq5:link" (click)="aboutClick.emit()">{{
      '${TEXTS}.about' | translate
    }}</app-link>
    @for (option of options; track option.selectionId) {
      @if (controlGroup.controls[option.id]; as control) {
        <app-floor-value-card [option]="option" [control]="control" [(period)]="performancePeriod" />
      }
    }
    <app-focus-content class="mt-3" title="component.common.good-to-know">
      <p>{{ '${TEXTS}.notice.saved' | translate }}</p>
      <p>{{ '${TEXTS}.notice.extra-charge' | translate }}</p>
      <p>
        {{ '${TEXTS}.notice.pricing' | translate }}
        <app-link
          icon="tq5:link"
          target="_blank"
          [inline]="true"
          [href]="documentationLink()"
          (click)="documentationClick.emit()"
          >{{ 'page.about.documentation' | translate }}</app-link
        >
      </p>
    </app-focus-content>
  `,
})
export class TransferableProductsFloorValueComponent {
  /** Those selected when the page opened: a later change must not throw away what is typed. */
  protected readonly options = toSignal(inject(TransferableProductsFacade).selectedIssuingOptions$, {
    requireSync: true,
  })().filter(({ forbiddenFloorValue }) => !forbiddenFloorValue);
  /**
   * Must come after `options` and before `floorValuesChanged`: fields are initialized in the order
   * written, and each of the three uses the one before.
   */
  protected readonly controlGroup = createFloorValuesForm(this.options);
  /**
   * One period for the whole page: the cards bind to it both ways, so a change in one shows in the
   * others.
   */
  protected readonly performancePeriod = signal<PerformancePeriod>('one');

  readonly documentationLink = input<string>();
  readonly aboutClick = output();
  readonly documentationClick = output();
  /**
   * `startWith` reports the untouched form too, so the parent has a reading before the first edit.
   */
  readonly floorValuesChanged = outputFromObservable(
    this.controlGroup.statusChanges.pipe(
      startWith(null),
      map(() => readFloorValues(this.options, this.controlGroup)),
      // The first value would otherwise reach the page while it is being drawn.
      observeOn(asapScheduler),
    ),
  );
}
