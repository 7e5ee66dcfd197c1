import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { Tooltip } from '@design-system/feedback/tooltip';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import { homeCardTrace, webChartTrace } from '../../builders/chart-traces';
import { SavingFacade } from '../../data/saving-facade';
import { originCaptions, type OriginEntry } from '../builders/origin-entries';
import { SavingOriginDetailViewModel } from '../builders/saving-origin-detail-view-model';
import { baseOriginKey } from '../models/origin-tabs';

/** Any other family has no text, and would show as a key. */
const NAMED_FAMILIES = ['ABD', 'INT', 'RSB', 'VVO', 'VOB', 'REV'];

/** The origins with their amounts, each above its sub-origins. */
@Component({
  selector: 'app-saving-origin-caption',
  imports: [ContextUnitPipe, Icon, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <ul class="grid grid-cols-1 gap-2">
      @for (entry of captions(); track entry.libelle) {
        <li class="caption flex-wrap gap-y-0">
          @if (entry.subDatas.length) {
            <app-icon class="-mx-px self-center" size="xs" name="tq5:icon_node_epargne" />
          } @else {
            <span class="tq5-donuts-caption-color" [style.--c]="entry.color"></span>
          }
          <span class="min-w-0 flex-[1_1_40%] wrap-anywhere">
            {{ labelOf(entry) | translate }}
            @if (entry.libelle === 'EMPLOYEE_SAVINGS') {
              <span class="inline-block">
                @if (family(); as family) {
                  ({{ family | translate }}...)
                }
                <app-tooltip
                  content="component.saving-origin-detail.origin.tooltip"
                  [trace]="tapTrace"
                  (mouseenter)="traceHover()"
                />
              </span>
            }
          </span>
          <span class="amount ml-auto">{{ entry.amount | contextUnit }}</span>
        </li>
        @for (part of entry.subDatas; track part.libelle) {
          <li class="caption soft flex-wrap gap-y-0 pl-5.5">
            <span class="tq5-donuts-caption-color" [style.--c]="part.color"></span>
            <span class="min-w-0 flex-[1_1_40%] wrap-anywhere">{{ labelOf(part) | translate }}</span>
            <span class="ml-auto whitespace-nowrap">{{ part.amount | contextUnit }}</span>
          </li>
        }
      }
    </ul>
  `,
})
export class SavingOriginCaption {
  readonly datas = input.required<readonly OriginEntry[]>();
  readonly hasPer = input<boolean>();
  /** The first one is named beside the employee savings. */
  readonly epargneSalarialeOriginFamilies = input<readonly string[]>([]);

  private readonly bus = inject(EventBus);
  private readonly isAppMobile = inject(MediaProvider).isAppMobile();
  private readonly origins = inject(SavingOriginDetailViewModel);
  private readonly savings = inject(SavingFacade);

  protected readonly tapTrace = this.isAppMobile
    ? homeCardTrace('origine epargne en detail - infobulle')
    : null;
  protected readonly captions = computed(() => originCaptions(this.datas()));
  protected readonly family = computed(() => {
    const [first] = this.epargneSalarialeOriginFamilies();
    return first && NAMED_FAMILIES.includes(first) ? `${baseOriginKey}-family-donut.${first}` : undefined;
  });

  protected labelOf({ libelle }: OriginEntry): string {
    const suffix = this.origins.calculateOriginLabel(libelle, this.hasPer(), this.savings.getHasOldVersion());
    return `${baseOriginKey}.${suffix}`;
  }

  protected traceHover(): void {
    if (this.isAppMobile) return;
    const trace = webChartTrace('origin epargne en detail - infobulle', this.savings.getCurrentTab());
    this.bus.publish('ACTION', trace);
  }
}
