import { Component, inject, input, signal } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { StyleProvider } from '@core/context/style-provider';
import { ContextUnit } from '@core/models/context-unit';
import { Shadow } from '@design-system/feedback/shadow';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Donut } from '@widgets/charts/donut';
import type { DonutModel } from '@widgets/charts/donut-model';
import type { SavingOriginChange } from '../models/origin-tabs';
import type { SavingOriginDetail } from '../models/saving-origin';
import { SavingOriginDetailComponent } from './saving-origin-detail';
import { SavingOriginGraph } from './saving-origin-graph';

/** The origins below a small ring with the share of the one in view; on desktops, below the ring of all. */
@Component({
  selector: 'app-saving-origin-detail-container',
  imports: [Donut, SavingOriginDetailComponent, SavingOriginGraph, Shadow],
  host: { class: 'block' },
  template: `
    <app-shadow variant="xs">
      <div class="grid grid-cols-1 gap-3 p-4">
        @if (media.isDesktop()) {
          <app-saving-origin-graph
            [savingOriginDetail]="savingOriginDetail()"
            [maxWidth]="donutMaxWidth()"
            [showTitle]="showTitle()"
            [showCaptions]="showCaptions()"
            [showMiddleLibelle]="showMiddleLibelle()"
            [displayLayer]="false"
          />
        } @else {
          <app-donut class="[&_p]:text-xl [&_p]:font-bold [&_p]:text-grey-900" [donut]="donut()" />
        }
        <app-saving-origin-detail
          [savingOriginDetail]="savingOriginDetail()"
          [hasPer]="hasPer()"
          [showToggleGroups]="showToggleGroups()"
          (originChange)="originChangedHandler($event)"
        />
      </div>
    </app-shadow>
  `,
})
export class SavingOriginDetailContainer {
  readonly savingOriginDetail = input<SavingOriginDetail | null>();
  readonly hasPer = input<boolean>();
  readonly showToggleGroups = input(true);
  /** This and the next three are for the ring of desktops. */
  readonly donutMaxWidth = input<string>();
  readonly showTitle = input(true);
  readonly showCaptions = input(true);
  readonly showMiddleLibelle = input(false);

  private readonly styles = inject(StyleProvider);
  private readonly unit = inject(ContextUnitPipe);
  protected readonly media = inject(MediaProvider);

  protected readonly donut = signal<DonutModel | undefined>(undefined);

  protected originChangedHandler({ percent, color }: SavingOriginChange): void {
    this.donut.set({
      datas: [
        { amount: percent, color, order: 1 },
        { amount: 100 - percent, color: this.styles.readAccentPaletteProperty(300) ?? undefined },
      ],
      showCaptions: false,
      donutCaptionsPosition: 'BOTTOM',
      widthMobile: 94,
      typeUnit: ContextUnit.PERCENT,
      showMiddleLibelle: true,
      middleLibelle: this.unit.transform(percent, ContextUnit.PERCENT, '', '1.0-1'),
    });
  }
}
