/*
 * Shows suggestion fields and text areas in their usual, erroneous and disabled states. One field
 * filters a fixed list, while the postcode field passes typed text through a subject and a
 * debounce to a local search, whose result comes back as a signal. Choosing a town writes the
 * postcode control and the city shown in the heading. Some controls are bound to several fields,
 * so these share one value and one state.
 */
import { afterNextRender, Component, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { FieldError } from '@design-system/inputs/field-error';
import { OnlyDigits } from '@design-system/inputs/only-digits';
import { type Suggestion, SuggestionField } from '@design-system/inputs/suggestion-field';
import { TextArea } from '@design-system/inputs/text-area';
import { debounceTime, map, Subject } from 'rxjs';
import { GalleryState } from '../state';

/**
 * Two postcodes start with 69, so "69" finds two towns and "691" leaves only Villeurbanne.
 */
const TOWNS = [
  { postcode: '69003', city: 'Lyon', context: '69, Rhône' },
  { postcode: '69100', city: 'Villeurbanne', context: '69, Rhône' },
  { postcode: '44000', city: 'Nantes', context: '44, Loire-Atlantique' },
];
type Town = (typeof TOWNS)[number];

/**
 * The check on text comes first because every string starts with an empty one: without it, a
 * cleared field would list all the towns. Matching is on the postcode only, so "Lyon" finds
 * nothing, while "44" gives "44000, Nantes".
 */
const searchTowns = (text: string): Suggestion<Town>[] =>
  TOWNS.filter(({ postcode }) => text && postcode.startsWith(text)).map((town) => ({
    value: town,
    label: `${town.postcode}, ${town.city}`,
    detail: town.context,
  }));

@Component({
  imports: [FieldError, GalleryState, OnlyDigits, SuggestionField, TextArea],
  template: `
    <app-gallery-state name="app-suggestion-field: a list filtered on the device">
      <app-suggestion-field
        label="Pays de résidence"
        [control]="country"
        [suggestions]="countries"
        [filter]="true"
        [highlightFirst]="true"
        [clearable]="true"
      />
    </app-gallery-state>
    <app-gallery-state [name]="'suggestions of a search, appOnlyDigits; town: ' + city()">
      <app-suggestion-field
        appOnlyDigits
        label="Code postal"
        inputMode="numeric"
        [maxDigits]="5"
        [control]="postcode"
        [suggestions]="towns()"
        [writeChoice]="false"
        (typed)="searches.next($event)"
        (chosen)="postcode.setValue($event.postcode, { emitEvent: false }); city.set($event.city)"
      />
    </app-gallery-state>
    <app-gallery-state name="with an error, disabled">
      <div class="grid gap-4">
        <app-suggestion-field label="Ville de naissance" [control]="missing">
          <app-field-error>Indiquez votre ville de naissance.</app-field-error>
        </app-suggestion-field>
        <app-suggestion-field label="Pays de naissance" [control]="fixed" [clearable]="true" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-text-area: empty, grown, with an error, disabled">
      <div class="grid gap-4">
        <app-text-area label="Votre message" placeHolder="Décrivez votre demande" [control]="empty" />
        <app-text-area label="Votre message" [control]="message" />
        <app-text-area label="Votre message" [control]="missing">
          <app-field-error>Écrivez votre message.</app-field-error>
        </app-text-area>
        <app-text-area label="Votre message" [control]="fixed" />
      </div>
    </app-gallery-state>
  `,
})
export default class TextFieldsSection {
  protected readonly countries = ['Allemagne', 'Belgique', 'Espagne', 'Finlande', 'France', 'Irlande'].map(
    (label) => ({ value: label, label }),
  );
  protected readonly country = new FormControl('France');
  /**
   * The template's chosen handler writes the bare postcode here, since writeChoice is off. It
   * passes emitEvent as false, so that valueChanges stays silent for a choice.
   */
  protected readonly postcode = new FormControl('');
  /**
   * Changes only when a town is chosen: typing another postcode afterwards leaves the last city in
   * the heading.
   */
  protected readonly city = signal('none');
  protected readonly searches = new Subject<string>();
  /**
   * Undefined until the first search has passed the debounce, then the result for the latest text
   * once typing has paused for 200 ms. It must stay below searches, because field initialisers run
   * in order, and toSignal ends the subscription with the component.
   */
  protected readonly towns = toSignal(this.searches.pipe(debounceTime(200), map(searchTowns)));

  /**
   * Bound to a suggestion field and to a text area, so text entered in either makes the control
   * valid for both.
   */
  protected readonly missing = new FormControl('', Validators.required);
  protected readonly fixed = new FormControl({ value: 'France', disabled: true });
  protected readonly empty = new FormControl('');
  protected readonly message = new FormControl(
    'Bonjour,\nJ’achète ma résidence principale en juin. Quels documents dois-je vous envoyer ?\nMerci.',
  );

  constructor() {
    // Touches the control without a visit by the user, since errors are commonly held back until
    // then. The callback runs once, after the fields have been rendered.
    afterNextRender(() => this.missing.markAsTouched());
  }
}
