/*
 * Shows the widgets used to place savings: single amounts, the remaining global amount, the
 * placement card and the product list. Fixed products feed the lists, and presses in the first
 * list are written to a signal that its state's name displays. Changes of retirement date take
 * another path: the widgets get an object through DIRECTED_SCHEME_SELECTION whose selectProduct
 * emits a fixed new date on a subject half a second later.
 */
import { Component, signal } from '@angular/core';
import { ContextUnit } from '@core/models/context-unit';
import { Heading } from '@design-system/text/heading';
import {
  DIRECTED_SCHEME_SELECTION,
  DirectedSchemeSelection,
  RetirementDateChange,
} from '@widgets/placement/directed-scheme-selection';
import { ProductAmount } from '@widgets/placement/product-amount';
import { ProductList } from '@widgets/placement/product-list';
import { ProductsGlobalAmount } from '@widgets/placement/products-global-amount';
import { ProductsPlacementCard } from '@widgets/placement/products-placement-card';
import type { ReceivingProduct } from '@widgets/placement/receiving-product';
import { Subject } from 'rxjs';
import { OnDesktop } from '../on-desktop';
import { GalleryState } from '../state';

/**
 * The first product's options add up to its value: 200 + 100 + 0 = 300. Its funds are named in two
 * ways, by label and by fundDetail.title, so both are covered. The second has no options but a
 * directed scheme with a retirement date, and the third is a disabled insurance product.
 */
const products: ReceivingProduct[] = [
  {
    title: 'PEE · Plan d’épargne entreprise',
    value: 300,
    blockingPeriodYears: 5,
    options: [
      { label: 'Quillane Actions Monde', value: 200 },
      { fundDetail: { title: 'Quillane Équilibre Responsable' }, value: 100 },
      { label: 'Quillane Monétaire', value: 0 },
    ],
  },
  {
    title: 'PER · Plan d’épargne retraite',
    displayableCode: 'PER',
    value: 0,
    blockingPeriodRetirement: true,
    options: [],
    directedSchemeId: '1',
    retirementDate: '2047-09-01',
    retirementDateLabel: 'Départ à la retraite',
  },
  {
    title: 'PER assurance',
    value: 0,
    blockingPeriodRetirement: true,
    options: [],
    isInsurance: true,
    insuranceDisplay: true,
    disabled: true,
  },
];

/**
 * A plain Subject keeps no last value, so a widget that subscribes after an emission misses it. It
 * lives at module level and therefore outlasts any one instance of the section.
 */
const retirementDate = new Subject<RetirementDateChange>();
/**
 * The id must equal the directedSchemeId of the PER product above, '1', for the change to refer to
 * a listed product. The date moves from 2047-09-01 to 2050-01-01.
 */
const change = { newRetirementDate: '2050-01-01', specificDirectedSchemeIdToUpdate: '1' };
const directedSchemes: DirectedSchemeSelection = {
  selectedRetirementDate$: retirementDate,
  // Emits after 500 ms instead of during the call, so the caller has returned before the change
  // arrives. Any argument is ignored and the same change is sent every time.
  selectProduct: () => setTimeout(() => retirementDate.next(change), 500),
};

/**
 * The provider sits on the component, so the token resolves to this object for the widgets in its
 * template. Among the global amounts, 0.1 + 0.2 is slightly more than 0.3 in floating point, so
 * the state where all is placed also exercises rounding; 112.5 against a maximum of 100 gives the
 * exceeded state.
 */
@Component({
  imports: [
    GalleryState,
    Heading,
    OnDesktop,
    ProductAmount,
    ProductList,
    ProductsGlobalAmount,
    ProductsPlacementCard,
  ],
  providers: [{ provide: DIRECTED_SCHEME_SELECTION, useValue: directedSchemes }],
  template: `
    <app-gallery-state
      name="app-product-amount: euros, percent and units with euros, explained"
      surface="white"
    >
      <app-product-amount [amount]="1250.5" />
      <app-product-amount [amount]="12.345" [unit]="unit.PERCENT" [conversionRatio]="20" />
      <app-product-amount
        weight="bold"
        color="purple"
        [amount]="38820415.20415"
        [unit]="unit.PART"
        [conversionRatio]="32.73"
      />
      <app-product-amount [amount]="250" tooltip="Avant les prélèvements sociaux." />
    </app-gallery-state>

    <app-gallery-state
      name="app-products-global-amount: to place, with units and maximum, all placed, exceeded, warning"
    >
      <div class="-mx-4 grid gap-3">
        <app-products-global-amount
          [fullWidth]="true"
          label="Reste à placer"
          [maximum]="500"
          [current]="250"
        />
        <app-products-global-amount
          label="Disponible depuis Quillane Équilibre Responsable (PEE)"
          [maximum]="1250"
          [current]="250"
          [conversionMaximum]="38.2"
          [showMaximum]="true"
        />
        <app-products-global-amount
          [fullWidth]="true"
          [mustPlaceAll]="true"
          [maximum]="0.3"
          [current]="0.1 + 0.2"
        />
        <app-products-global-amount
          [fullWidth]="true"
          [maximum]="100"
          [current]="112.5"
          [selectedUnit]="unit.PERCENT"
        />
        <app-products-global-amount
          [fullWidth]="true"
          customWarning="Placez au moins 50,00 € sur chaque fonds que vous choisissez."
        />
      </div>
    </app-gallery-state>

    <app-gallery-state name="app-products-placement-card: off, on">
      <div class="grid gap-2">
        <app-products-placement-card [disabled]="true" />
        <app-products-placement-card />
      </div>
    </app-gallery-state>

    <app-gallery-state appOnDesktop name="app-products-placement-card on a desktop">
      <app-heading variant="h3">Votre choix</app-heading>
      <app-products-placement-card class="max-w-90" [amount]="300" [contributionAmount]="150" />
    </app-gallery-state>

    <app-gallery-state [name]="'app-product-list; last press: ' + pressed()">
      <app-heading variant="h3">Où placer votre épargne ?</app-heading>
      <app-product-list
        [products]="products"
        [employerContribution]="{}"
        (selectProduct)="pressed.set($event.title)"
        (navigateToDirectedScheme)="pressed.set('date of ' + $event)"
      />
    </app-gallery-state>
    <app-gallery-state name="in units, contribution used up">
      <app-product-list
        [products]="products.slice(0, 1)"
        [unit]="unit.PART"
        [conversionRatio]="32.73"
        [employerContribution]="{ maxReached: true }"
      />
    </app-gallery-state>
  `,
})
export default class PlacementSection {
  /**
   * Templates can read class members but not imports, hence this alias for the enum.
   */
  protected readonly unit = ContextUnit;
  /**
   * The same array as the module constant, not a copy. The last state takes slice(0, 1), which
   * leaves just the PEE with its 300.
   */
  protected readonly products = products;
  /**
   * Receives either the title of a selected product or 'date of ' followed by the value emitted
   * for a directed scheme.
   */
  protected readonly pressed = signal('');
}
