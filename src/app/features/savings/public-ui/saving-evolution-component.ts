/*
 * Chooses between three drawings of the savings history: the small card, the mobile chart and the
 * wide chart. `EvolutionView` turns the detail into the graph model that all three read, and holds
 * the chosen plan filter. While the detail is absent, the full display shows a ghost chart, or
 * nothing on a mobile screen.
 */
import { Component, inject, input, type OnChanges, output } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { Shadow } from '@design-system/feedback/shadow';
import { EvolutionControls } from '../evolution/components/evolution-controls';
import { SavingEvolutionGraphCardComponent } from '../evolution/components/saving-evolution-graph-card-component';
import { SavingEvolutionGraphComponent } from '../evolution/components/saving-evolution-graph-component';
import { SavingEvolutionGraphMobileComponent } from '../evolution/components/saving-evolution-graph-mobile-component';
import { EvolutionView } from '../evolution/data/evolution-view';
import type { SavingEvolutionDetail } from '../evolution/models/saving-evolution';

/** The history of the savings: a small card, or the full chart with its plan and period. */
@Component({
  selector: 'app-saving-evolution-component',
  imports: [
    EvolutionControls,
    MatIcon,
    SavingEvolutionGraphCardComponent,
    SavingEvolutionGraphComponent,
    SavingEvolutionGraphMobileComponent,
    Shadow,
    TranslatePipe,
  ],
  providers: [EvolutionView],
  host: { class: 'block' },
  template: `
    @if (cardDisplay()) {
      <app-saving-evolution-graph-card-component
        [graphModel]="view.graphModel()"
        [showMovement]="showMovement()"
        (cardClick)="cardClick.emit()"
      />
    } @else {
      @if (!media.isAppMobile()) {
        <h2 class="tq5-component-heading">{{ 'component.saving-evolution.title' | translate }}</h2>
      }
      <app-shadow [layerType]="media.isMobile() ? 'FLAT' : 'VERY_LIGHT'">
        <div class="grid grid-cols-1 gap-6 p-4 pb-1">
          @if (savingEvolutionDetail()) {
            <!-- Deferred, so that the card on the home page loads no date picker. -->
            @defer (on immediate) {
              <app-evolution-controls />
            }
            @if (!view.graphModel().length) {
              <p class="soft text-center" role="status">
                {{ 'component.saving-evolution.empty' | translate }}
              </p>
            }
            @if (media.isMobile() || media.isAppMobile()) {
              <app-saving-evolution-graph-mobile-component
                [graphModel]="view.graphModel()"
                [showMovement]="showMovement()"
                [filterProductCode]="view.filterOptionSelected()"
              />
            } @else {
              <app-saving-evolution-graph-component
                [graphModel]="view.graphModel()"
                [filterProductCode]="view.filterOptionSelected()"
              />
            }
          } @else if (!media.isMobile()) {
            <mat-icon class="h-50! w-full!" svgIcon="tq5:ghost-web-chart" />
          }
        </div>
      </app-shadow>
    }
  `,
})
export class SavingEvolutionComponent implements OnChanges {
  /** Absent while it loads. */
  readonly savingEvolutionDetail = input<SavingEvolutionDetail>();
  /**
   * True gives the card alone, without heading, controls or empty message.
   */
  readonly cardDisplay = input(false);
  /**
   * Reaches the card and the mobile chart; the wide chart does not take it.
   */
  readonly showMovement = input(true);
  /**
   * Comes from the small card only, so the full chart never emits it.
   */
  readonly cardClick = output();

  protected readonly media = inject(MediaProvider);
  /**
   * Provided by this component, so each instance on a page has a filter and a model of its own,
   * and children that inject it share this one.
   */
  protected readonly view = inject(EvolutionView);

  /**
   * Angular calls this before the first rendering and again whenever a bound input changes, so the
   * view has its data before the template reads the graph model.
   */
  ngOnChanges(): void {
    // A change of `cardDisplay` or `showMovement` comes through here too, so `initialise` can be
    // given the same detail again. It is also called with undefined while the history loads, and
    // must cope with that.
    this.view.initialise(this.savingEvolutionDetail());
  }
}
