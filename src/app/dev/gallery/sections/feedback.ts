/*
 * Gathers the feedback pieces of the design system: tooltips and their sheets, shadows, empty and
 * load states, a retry alert and spinners. The tooltip samples are declared once as fields and
 * used twice, behind the tooltip icons and in the stills that draw the sheets in place. The load
 * states are driven by three observables that behave differently, so no server is needed to see
 * them.
 */
import { Component } from '@angular/core';
import { loadOnVisit } from '@core/page/load-on-visit';
import { EmptyState } from '@design-system/feedback/empty-state';
import { LoadState } from '@design-system/feedback/load-state';
import { RetryAlert } from '@design-system/feedback/retry-alert';
import { LayerType, Shadow } from '@design-system/feedback/shadow';
import { Spinner } from '@design-system/feedback/spinner';
import { Tooltip } from '@design-system/feedback/tooltip';
import { TooltipContent, TooltipData } from '@design-system/feedback/tooltip-content';
import { TooltipText } from '@design-system/feedback/tooltip-text';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { EMPTY, NEVER, of } from 'rxjs';
import { GalleryState } from '../state';
import { GalleryStill } from '../still';

/**
 * One tooltip is given no content input, just projected text, to show the case with nothing to
 * explain. The sheets and loads are tracked by identity, which holds because their arrays are
 * built once, as fields.
 */
@Component({
  imports: [
    EmptyState,
    GalleryState,
    GalleryStill,
    Heading,
    LoadState,
    Paragraph,
    RetryAlert,
    Shadow,
    Spinner,
    Tooltip,
    TooltipText,
  ],
  template: `
    <app-gallery-state name="app-tooltip: text, list, labelled values" surface="white">
      <app-heading variant="h3">Mes disponibilités <app-tooltip [content]="explanation" /></app-heading>
      <app-paragraph>
        Abondement brut estimé <app-tooltip title="Abondement" type="LIST" [content]="list" />
      </app-paragraph>
      <app-paragraph variant="p2">
        Épargne nette estimée
        <app-tooltip title="Épargne nette estimée" type="KEY_VALUE_ARRAY" [content]="rows" />
      </app-paragraph>
      <app-paragraph>Rien à expliquer <app-tooltip>: ceci ne se voit pas</app-tooltip></app-paragraph>
    </app-gallery-state>

    <app-gallery-state name="the sheets of the three">
      <div class="grid items-start gap-3 md:grid-cols-2">
        @for (data of sheets; track data) {
          <app-gallery-still look="explanation" [component]="sheet" [data]="data" />
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-tooltip-text" surface="white">
      <div class="w-52 max-w-full">
        <app-tooltip-text text="Durée minimale de placement recommandée" [content]="explanation" />
        <app-tooltip-text class="block" text="Gesamte Altersvorsorgeaufwendungen" [content]="explanation" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-shadow: five levels and three names">
      <div class="grid grid-cols-[repeat(auto-fill,minmax(8rem,1fr))] gap-5">
        @for (level of levels; track level) {
          <app-shadow [layerType]="level"
            ><p class="p-4 text-center text-sm">{{ level }}</p></app-shadow
          >
        }
        @for (variant of variants; track variant) {
          <app-shadow [variant]="variant" [interactive]="true">
            <p class="p-4 text-center text-sm">{{ variant }}</p>
          </app-shadow>
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-empty-state" surface="white">
      <app-empty-state title="Aucune opération" text="Vos versements et vos transferts apparaîtront ici." />
    </app-gallery-state>

    <app-gallery-state name="app-load-state: loading, empty, failed">
      <div class="grid items-start gap-6 md:grid-cols-3">
        @for (load of loads; track load) {
          <app-load-state
            [load]="load"
            emptyTitle="Aucun document"
            emptyText="Vos relevés apparaîtront ici."
          />
        }
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-retry-alert, for a part of a page">
      <app-retry-alert title="Coordonnées bancaires" />
    </app-gallery-state>

    <app-gallery-state name="app-spinner md and xl" surface="white">
      <div class="flex items-center gap-4"><app-spinner size="md" /><app-spinner /></div>
    </app-gallery-state>
  `,
})
export default class FeedbackSection {
  /**
   * The order matches the caption. NEVER neither emits nor completes, so its state stays loading;
   * of([]) answers at once with an empty list; EMPTY completes without any value, which is the
   * case captioned as failed.
   */
  protected readonly loads = [NEVER, of([]), EMPTY].map((answer) => loadOnVisit(() => answer));
  /**
   * Follows the enum, whereas the caption's count of five levels is plain text to be updated along
   * with it.
   */
  protected readonly levels = Object.values(LayerType);
  /**
   * Without as const the type would widen to string[], and the names would lose the literal types
   * that a strict template check compares with the variant input.
   */
  protected readonly variants = ['xs', 'sm', 'md'] as const;
  /**
   * Contains markup, so the bold depends on HTML rendering. It serves the heading's tooltip, both
   * text tooltips and the first sheet.
   */
  protected readonly explanation =
    'C’est ce que vous recevriez si vous retiriez toute votre épargne <b>aujourd’hui</b>, une fois les prélèvements sociaux et l’impôt déduits.';
  /**
   * A header with its items, the shape that goes with type LIST.
   */
  protected readonly list = {
    listHeader: 'Votre entreprise complète :',
    items: ['vos versements', 'votre intéressement'],
  };
  /**
   * The amounts are ready-made strings: nothing here formats them or adds them up. This shape goes
   * with type KEY_VALUE_ARRAY.
   */
  protected readonly rows = [
    { key: 'Épargne totale', value: '48 920,57 €' },
    { key: 'Prélèvements sociaux', value: '-1 067,12 €' },
    { key: 'Épargne nette', value: '45 812,90 €' },
  ];
  /**
   * The class itself, not an instance, for the still to create. A template sees only members of
   * its component, so the import has to be exposed as a field.
   */
  protected readonly sheet = TooltipContent;
  /**
   * Must come after explanation, list and rows, which it reads while the fields are being
   * initialised. Omit drops close, so these samples need not supply it. Each type has to go with
   * the shape of its content, as in the tooltips of the template.
   */
  protected readonly sheets: readonly Omit<TooltipData, 'close'>[] = [
    { type: 'TEXT', title: 'Mes disponibilités', content: this.explanation },
    { type: 'LIST', title: 'Abondement', content: this.list },
    { type: 'KEY_VALUE_ARRAY', title: 'Épargne nette estimée', content: this.rows },
  ];
}
