/*
 * Draws savings as a ring with matching captions. Entries are flattened into slices for the ring,
 * and the captions are then built from the same entries and linked to those slice objects. A
 * shared pointed signal ties both together: hovering a caption marks its slice, and the ring can
 * write to the same signal. Because captions look their slices up in the computed ring model, a
 * change of data, palette or unit renews both.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ContextUnit } from '@core/models/context-unit';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Icon } from '@design-system/text/icon';
import type { DonutData, DonutModel } from '@widgets/charts/donut-model';
import { DonutRing } from '@widgets/charts/donut-ring';
import { DONUT_PALETTES, type DonutEntry } from '../models/donut-entry';

/**
 * Diameters handed to the ring; the keys are also the permitted values of the size input.
 */
const DIAMETERS = { md: 96, lg: 152, xl: 196 } as const;

/**
 * A group is replaced by its children and adds no slice of its own. Any other entry is one slice,
 * whatever details it has.
 */
const slicesOf = (entry: DonutEntry) => (entry.type === 'grouped' ? entry.children : [entry]);
/**
 * The rows nested under a caption: children of a group, details of another entry, or an empty
 * list, in which case no inner list is rendered.
 */
const partsOf = (entry: DonutEntry) => (entry.type === 'grouped' ? entry.children : (entry.details ?? []));

/** Savings in their parts. A part may have details, which are no slices, or be a group of slices. */
@Component({
  selector: 'app-donut-component',
  imports: [ContextUnitPipe, DonutRing, Icon, NgTemplateOutlet, ShimmerLoading, TranslatePipe],
  host: {
    class: 'flex items-center justify-center gap-x-6 gap-y-4',
    '[class]': "isRow() ? 'flex-wrap' : 'flex-col'",
  },
  template: `
    <ng-template #row let-caption>
      <div
        class="flex items-baseline gap-2 py-1"
        (pointerenter)="pointed.set(caption.slice)"
        (pointerleave)="pointed.set(undefined)"
      >
        @if (caption.slice; as slice) {
          <span class="tq5-donuts-caption-color self-center" [style.--c]="slice.color"></span>
        } @else if (caption.isGroup) {
          <app-icon class="-mx-px flex-none self-center" name="keyboard_arrow_down" size="xs" />
        }
        <span class="min-w-0 flex-1">{{ caption.label | translate }}</span>
        <b class="amount font-semibold">{{ caption.value | contextUnit: contextUnit() }}</b>
      </div>
    </ng-template>

    <app-donut-ring [donut]="donut()" [diameter]="diameter()" [(pointed)]="pointed" />
    @if (showCaptions()) {
      <ul class="min-w-0 text-sm md:text-base" [class]="isRow() ? 'flex-[1_1_12rem]' : 'w-full'">
        @for (caption of captions(); track $index) {
          <li>
            <ng-container [ngTemplateOutlet]="row" [ngTemplateOutletContext]="{ $implicit: caption }" />
            @if (caption.parts.length) {
              <ul class="pl-5.5">
                @for (part of caption.parts; track $index) {
                  <li>
                    <ng-container [ngTemplateOutlet]="row" [ngTemplateOutletContext]="{ $implicit: part }" />
                  </li>
                }
              </ul>
            }
          </li>
        } @empty {
          <li class="mb-3 h-4"><app-shimmer-loading /></li>
          <li class="h-4 w-3/4"><app-shimmer-loading /></li>
        }
      </ul>
    }
  `,
})
export class DonutComponent {
  readonly size = input<keyof typeof DIAMETERS>('md');
  readonly colors = input<keyof typeof DONUT_PALETTES>('primary');
  /**
   * Turns off the whole list, including its loading placeholders; the ring stays.
   */
  readonly showCaptions = input(true);
  /** Captions stand beside the ring, or below it. */
  readonly alignCaptions = input<'row' | 'column'>('row');
  /**
   * Used for the captions, the tooltips and the ring's own unit, so the three agree.
   */
  readonly contextUnit = input<ContextUnit>(ContextUnit.EUR);
  /** Without entries the captions are still loading. */
  readonly data = input<readonly DonutEntry[] | null>();

  /**
   * Injected because the tooltips are put together as strings in the class, where template pipes
   * can't be used.
   */
  private readonly unitFormat = inject(ContextUnitPipe);

  /**
   * Holds a slice object from the ring model, or undefined. Captions without a slice, such as
   * details and group headings, set it to undefined when hovered.
   */
  protected readonly pointed = signal<DonutData | undefined>(undefined);
  protected readonly isRow = computed(() => this.alignCaptions() === 'row');
  protected readonly diameter = computed(() => DIAMETERS[this.size()]);
  /**
   * Missing data counts as an empty list, so the ring gets a valid model with no slices while the
   * captions show placeholders.
   */
  protected readonly donut = computed((): DonutModel => {
    const palette = DONUT_PALETTES[this.colors()];
    // The index is taken after flattening, so colours run on through groups: a simple entry
    // followed by a group of two uses colours 0, 1 and 2. The modulo starts the palette again once
    // it is used up. The order number falls as the index rises, so the second slice has -1.
    const datas = (this.data() ?? []).flatMap(slicesOf).map(({ label, value }, index): DonutData => ({
      libelle: label,
      amount: value,
      color: palette[index % palette.length],
      order: -index,
      tooltip: `<b>${this.unitFormat.transform(value, this.contextUnit())}</b>`,
    }));
    return { datas, enableTooltip: true, typeUnit: this.contextUnit() };
  });
  /**
   * Exactly one level of a tree may have slices. A plain entry has one and its details don't; a
   * group of 4 and 1 has none itself, but its two children do.
   */
  protected readonly captions = computed(() =>
    (this.data() ?? []).map((entry) => {
      const isGroup = entry.type === 'grouped';
      return {
        ...this.captionOf(entry, !isGroup),
        isGroup,
        parts: partsOf(entry).map((part) => this.captionOf(part, isGroup)),
      };
    }),
  );

  /** Equal entries share the first one's slice. */
  private captionOf({ label, value }: DonutEntry, hasSlice: boolean) {
    // Matched by label and amount, since entries hold no reference to their slice. The flag is
    // still needed: a detail with the same label and amount as a slice would otherwise take on its
    // colour.
    const slice = this.donut().datas.find(({ libelle, amount }) => libelle === label && amount === value);
    return { label, value, slice: hasSlice ? slice : undefined };
  }
}
