/*
 * Draws one option as a card and reports what is pressed on it, without changing anything itself.
 * The saving, the date and the evolution chart all sit inside the block for the retirement date,
 * so an option without a date, such as free management, shows the card alone. Choices and date
 * requests go up to the parent as the whole scheme, and their effect comes back through the
 * inputs.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { DirectedSchemeVm } from '../models/directed-scheme';
import { DirectedSchemeEvolutionComponent } from './evolution/directed-scheme-evolution-component';
import { ManagementOptionCard } from './management-option-card';

/** One scheme of the keeper, or free management. */
@Component({
  selector: 'app-directed-scheme-item-component',
  imports: [
    ContextUnitPipe,
    DirectedSchemeEvolutionComponent,
    Icon,
    LocalDateFormatPipe,
    ManagementOptionCard,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    @let scheme = directedScheme();
    @let isMobile = media.isMobile();
    <app-management-option-card
      [option]="scheme"
      [isRadio]="isSelectable()"
      (selected)="selected.emit(scheme)"
    >
      @if (scheme.retirementDate; as date) {
        <dl class="rows mt-2 border-t border-(--app-line) pt-1.5">
          @if (isMobile || scheme.amount) {
            <div>
              <dt>
                {{
                  (isMobile ? 'component.common.saving' : 'component.directed-scheme-update.saving')
                    | translate
                }}
              </dt>
              <dd class="amount">{{ scheme.amount | contextUnit }}</dd>
            </div>
          }
          <div>
            <dt>
              {{
                'component.directed-scheme-update.retirement-date' + (isMobile ? '-mobile' : '') | translate
              }}
            </dt>
            <dd>
              <button
                type="button"
                class="link -my-3 py-3 font-semibold disabled:cursor-default disabled:text-grey-400"
                aria-haspopup="dialog"
                [disabled]="!allowRetirementDateUpdate()"
                (click)="updateRetirementDate.emit(scheme)"
              >
                <span class="sr-only">{{
                  'component.directed-scheme-update.retirement-date-update.open'
                    | translate: { scheme: scheme.label }
                }}</span>
                <span [class.tq5-component-link-native]="allowRetirementDateUpdate()">{{
                  date | localDateFormat
                }}</span>
                <app-icon name="create" size="sm" />
              </button>
            </dd>
          </div>
        </dl>
        @if (scheme.breakdownBoard) {
          @if (isMobile) {
            <details class="group mt-3 -mb-4 border-t border-(--app-line)">
              <summary class="flex min-h-12 cursor-pointer list-none items-center justify-between gap-2">
                <span class="min-w-0">{{
                  'component.directed-scheme-update.show-distribution' | translate
                }}</span>
                <app-icon class="group-open:rotate-180" name="keyboard_arrow_down" color="primary" />
              </summary>
              <app-directed-scheme-evolution-component class="pb-3" [scheme]="scheme" />
            </details>
          } @else {
            <app-directed-scheme-evolution-component
              class="mt-3 border-t border-(--app-line) pt-3"
              [scheme]="scheme"
            />
          }
        }
      }
    </app-management-option-card>
  `,
})
export class DirectedSchemeItemComponent {
  /**
   * The breakdown board is drawn only when the scheme has a retirement date as well.
   */
  readonly directedScheme = input.required<DirectedSchemeVm>();
  /**
   * Makes the card a radio button. It also governs the date button: when false, the date can be
   * changed at once; when true, only once the scheme is subscribed.
   */
  readonly isSelectable = input(false);
  /**
   * The card does not mark itself as chosen. The parent has to pass a scheme with `subscribed`
   * set, which also unlocks the date button.
   */
  readonly selected = output<DirectedSchemeVm>();
  /**
   * Asks for a new date without carrying one; the parent opens the dialog. A disabled button emits
   * nothing.
   */
  readonly updateRetirementDate = output<DirectedSchemeVm>();

  /**
   * A small screen shows the saving even when it is 0 and folds the chart away, while a large one
   * hides a zero saving and leaves the chart open.
   */
  protected readonly media = inject(MediaProvider);
  /** A scheme that can be chosen has to be chosen first. */
  protected readonly allowRetirementDateUpdate = computed(
    () => !this.isSelectable() || this.directedScheme().subscribed,
  );
}
