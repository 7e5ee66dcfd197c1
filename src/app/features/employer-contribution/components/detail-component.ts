/*
 * Shows one product line: a title, its progress bar, its simulation box and a control that leads
 * to the contribution rules. The parent hands in the line, and nothing is drawn while it is
 * undefined. The facade decides whether the rules control appears, and the media decides where: a
 * link beside the title, or a button under the simulation on mobile. A click leaves through two
 * outputs, so the parent decides what opening the rules means.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { Button } from '@design-system/buttons/button';
import { Link } from '@design-system/links/link';
import { EmployerContributionFacade } from '../data/employer-contribution-facade';
import type { ProductContribution } from '../models/overview';
import { OverviewProgressBar } from './overview-progress-bar';
import { SimulationComponent } from './simulation-component';

/**
 * Only the stem of a translation key. rulesLabel appends the suffixes, so the full keys are not
 * spelled out here.
 */
const RULES = 'component.employer-contribution.overview.detailed.show-contribution-rules';

/** The block of one product, or of all when they share a ceiling. */
@Component({
  selector: 'app-employer-contribution-detail-component',
  imports: [Button, Link, OverviewProgressBar, SimulationComponent, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (productContribution(); as line) {
      <section class="tq5-theme-layer-xs grid gap-4 p-[16px]">
        <div class="flex flex-wrap items-baseline justify-between gap-x-4">
          <h2 class="tq5-component-heading brand m-0 min-w-0 text-(length:--app-h3) leading-(--app-h3-line)">
            @if (line.hasMutualContribution) {
              {{
                'component.employer-contribution.overview.detailed.title-mutual'
                  | translate: { products: productList() }
              }}
            } @else {
              {{ line.overview.title }}
            }
          </h2>
          @if (rulesAvailable() && !media.isMobile()) {
            <app-link weight="bold" icon="tq5:link" (click)="showRules()">{{
              rulesLabel() | translate
            }}</app-link>
          }
        </div>
        <app-employer-contribution-overview-progress-bar-component [overview]="line.overview" />
        <app-employer-contribution-simulation-component [productContribution]="line" />
        @if (rulesAvailable() && media.isMobile()) {
          <app-button variant="outline" [label]="rulesLabel()" (click)="showRules()" />
        }
      </section>
    }
  `,
})
export class DetailComponent {
  readonly productContribution = input<ProductContribution>();
  /** Names the products of a mutual contribution. */
  readonly productList = input<string>();
  readonly showContributionRules = output<string | undefined>();
  readonly traceActionClick = output();

  protected readonly media = inject(MediaProvider);
  /**
   * Undefined until the facade first emits. The template treats that like false, so the control
   * stays out until then.
   */
  protected readonly rulesAvailable = toSignal(inject(EmployerContributionFacade).rulesAvailable$);
  /**
   * A mutual line on mobile gives the stem plus "-mutual-mobile", a plain line elsewhere the stem
   * plus "-web". Each of the four combinations needs its own translation.
   */
  protected readonly rulesLabel = computed(() => {
    const mutual = this.productContribution()?.hasMutualContribution ? '-mutual' : '';
    return `${RULES}${mutual}-${this.media.isMobile() ? 'mobile' : 'web'}`;
  });

  /**
   * Both the link and the button end here. Listeners get the product code first, then the trace
   * signal, which carries no value.
   */
  protected showRules(): void {
    this.showContributionRules.emit(this.productContribution()?.productCode);
    this.traceActionClick.emit();
  }
}
