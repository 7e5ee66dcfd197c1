/*
 * Shows the button components of the design system in fixed example states, one titled
 * app-gallery-state block per group. The template holds the examples, and the class holds what
 * they read and write. The list of variants feeds three loops in two of the blocks. Three signals
 * keep what a visitor changes: the two toggle groups write their choice back through two-way
 * bindings, and the chip's removed event takes the chip out of the page. The class stores nothing
 * outside itself, so a new instance starts from the same values again.
 */
import { Component, signal } from '@angular/core';
import { Button } from '@design-system/buttons/button';
import { DateButton } from '@design-system/buttons/date-button';
import { DownloadButton } from '@design-system/buttons/download-button';
import { FloatingButton } from '@design-system/buttons/floating-button';
import { RemovableChip } from '@design-system/buttons/removable-chip';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { Icon } from '@design-system/text/icon';
import { GalleryState } from '../state';

/**
 * Buttons with an icon alone pass ariaLabel in place of label, since no visible text is left to
 * name them. The boxes around the floating buttons carry contain-layout because layout containment
 * makes a box the containing block even for fixed descendants; a button fixed to the window would
 * otherwise leave its example. The four date buttons differ in which of date, featureCodes and
 * insurerSpecialDisplay they get, and an empty featureCodes array is a different case from leaving
 * the input out.
 */
@Component({
  imports: [
    Button,
    DateButton,
    DownloadButton,
    FloatingButton,
    GalleryState,
    Icon,
    RemovableChip,
    ToggleButton,
    ToggleButtonGroup,
  ],
  template: `
    <app-gallery-state name="app-button solid, outline, ghost; below each, disabled">
      <div class="grid grid-cols-[repeat(auto-fit,minmax(6.5rem,1fr))] gap-2">
        @for (variant of variants; track variant) {
          <app-button label="component.common.modify" [variant]="variant" />
        }
        @for (variant of variants; track variant) {
          <app-button label="component.common.modify" [variant]="variant" [disabled]="true" />
        }
      </div>
    </app-gallery-state>
    <app-gallery-state name="a label of two lines">
      <div class="grid grid-cols-[repeat(auto-fit,minmax(9rem,1fr))] gap-2">
        <app-button label="Verser <b>500,00 €</b> sur 2 fonds de mon plan" />
        <app-button variant="outline" label="Télécharger mon relevé annuel de compte" />
        <app-button icon="edit" label="Altersvorsorgeaufwendungen ändern" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="icon before, after, alone">
      <div class="flex flex-wrap gap-2">
        <app-button variant="outline" icon="edit" label="component.common.modify" />
        <app-button variant="outline" icon="tq5:link" iconPlace="right" label="component.common.modify" />
        <app-button icon="edit" ariaLabel="component.common.modify" />
        <app-button variant="ghost" icon="autorenew" label="Altersvorsorgeaufwendungen" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="on heartwood" surface="brand">
      <div class="grid grid-cols-[repeat(auto-fit,minmax(9rem,1fr))] gap-2">
        @for (variant of variants; track variant) {
          <app-button label="component.common.modify" [variant]="variant" />
        }
        <app-button label="component.common.modify" [disabled]="true" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-toggle-button-group md and sm, one choice disabled">
      <div class="flex flex-wrap items-center gap-4">
        <app-toggle-button-group aria-label="Affichage" [(value)]="view">
          <app-toggle-button value="fund">Par fonds</app-toggle-button>
          <app-toggle-button value="plan">Par plan</app-toggle-button>
          <app-toggle-button value="list" [disabled]="true"
            ><app-icon name="list" ariaLabel="En liste"
          /></app-toggle-button>
        </app-toggle-button-group>
        <app-toggle-button-group size="sm" aria-label="Période" [(value)]="years">
          @for (option of [1, 3, 5]; track option) {
            <app-toggle-button [value]="option"
              >{{ option }} {{ option > 1 ? 'ans' : 'an' }}</app-toggle-button
            >
          }
        </app-toggle-button-group>
      </div>
    </app-gallery-state>

    <app-gallery-state
      name="app-date-button: a date, none yet, no right to change it, kept by the insurer"
      surface="white"
    >
      <div class="grid gap-3">
        <app-date-button
          directedSchemeId="1"
          label="Départ à la retraite"
          date="2047-09-01"
          [featureCodes]="[]"
        />
        <app-date-button directedSchemeId="1" label="Départ à la retraite" [featureCodes]="[]" />
        <app-date-button directedSchemeId="1" label="Départ à la retraite" date="2047-09-01" />
        <app-date-button directedSchemeId="1" [insurerSpecialDisplay]="true" [featureCodes]="[]" />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-removable-chip">
      @if (hasChip()) {
        <app-removable-chip label="Du 01 janv. 2023 au 31 mars 2023" (removed)="hasChip.set(false)" />
      }
    </app-gallery-state>

    <app-gallery-state name="app-floating-button: closed, open">
      <div class="grid grid-cols-2 gap-3">
        <div class="h-24 rounded-lg bg-white contain-layout">
          <app-floating-button icon="menu" ariaLabel="Actions" [expanded]="false" />
        </div>
        <div class="h-24 rounded-lg bg-white contain-layout">
          <app-floating-button icon="clear" ariaLabel="Actions" [expanded]="true" />
        </div>
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-download-button">
      <div class="grid gap-3">
        <app-download-button label="Relevé annuel 2025" type="PDF" size="120 Ko" />
        <app-download-button
          label="Modification de la clause bénéficiaire de votre plan d’épargne retraite"
        />
      </div>
    </app-gallery-state>
  `,
})
export default class ButtonsSection {
  /**
   * The const assertion keeps the three literal types, where a plain array would widen to string[]
   * and lose the check against the variant input. The first block loops over the list twice, which
   * gives six buttons: three enabled, then the same three disabled.
   */
  protected readonly variants = ['solid', 'outline', 'ghost'] as const;
  /**
   * Has to equal the value of one of the toggles for a choice to be marked at the start. The
   * template binds the signal itself, without calling it, so that the group can write to it.
   */
  protected readonly view = signal('fund');
  protected readonly hasChip = signal(true);
  /**
   * A number, not the text '1': the options come from [1, 3, 5] through a property binding, so
   * they stay numbers. The unit follows the option, giving "1 an" but "3 ans".
   */
  protected readonly years = signal(1);
}
