/*
 * Loads the countries, then the identity documents accepted in the one selected, and passes the
 * chosen document to the KYC facade. The country starts from the user's address and follows the
 * text of the field: once the text names a known country, countryId changes and the documents are
 * loaded again. Each load preselects its first document, unless the employee has chosen one in the
 * meantime. Choosing a card stores the document before the host page is told to open the upload.
 */
import { Component, computed, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { UserProvider } from '@core/context/user-provider';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { Tooltip } from '@design-system/feedback/tooltip';
import { FieldError } from '@design-system/inputs/field-error';
import { fromControl, isToCorrect } from '@design-system/inputs/from-control';
import { SuggestionField } from '@design-system/inputs/suggestion-field';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import type { IdentityDocumentOption } from '@features/reference/public';
import { TranslatePipe } from '@ngx-translate/core';
import { Observable, of, tap } from 'rxjs';
import { KycFacade } from '../data/kyc-facade';

const TEXTS = 'component.kyc.identity-verification';

/**
 * A type that isn't listed here gets the icon 'id_card' in choices.
 */
const ICONS: Readonly<Record<string, string>> = { PASSPORT: 'public', RESIDENCE_PERMIT: 'badge' };

/** Asks for the country of residence, and for one of the identity documents accepted there. */
@Component({
  selector: 'app-identity-verification-component',
  imports: [
    FieldError,
    Heading,
    LoadState,
    NavigationCard,
    Paragraph,
    SuggestionField,
    Tooltip,
    TranslatePipe,
  ],
  host: { class: 'block' },
  template: `
    <app-load-state [load]="countries">
      <div class="field">
        <div class="label">
          <span id="residence-country">{{ '${TEXTS}.residence-country' | translate }}</span>
          <app-tooltip title="${TEXTS}.residence-country" content="${TEXTS}.residence-country-tooltip" />
        </div>
      </div>
      <app-suggestion-field
        ariaLabelledby="residence-country"
        [control]="country"
        [suggestions]="suggestions()"
        [filter]="true"
        [highlightFirst]="true"
        [clearable]="true"
        (typed)="country.markAsTouched()"
      >
        @if (isCountryMissing()) {
          <app-field-error>{{ '${TEXTS}.residence-country-update-error' | translate }}</app-field-error>
        }
      </app-suggestion-field>

      <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
        '${TEXTS}.document-type' | translate
      }}</app-heading>
      @if (countryId()) {
        <app-load-state
          emptyTitle="${TEXTS}.no-document-title"
          emptyText="${TEXTS}.no-document-text"
          [load]="identityDocuments"
        >
          <div class="grid gap-3">
            @for (choice of choices(); track choice.document.type) {
              <app-navigation-card [card]="choice.card" (navClick)="choose(choice.document)" />
            }
          </div>
        </app-load-state>
      } @else {
        <app-paragraph color="grey">{{ '${TEXTS}.choose-country' | translate }}</app-paragraph>
      }
    </app-load-state>
  `,
})
export class IdentityVerificationComponent {
  readonly goToIdentityDocumentUpload = output();

  private readonly kyc = inject(KycFacade);
  private readonly addressCountry = inject(UserProvider).getUserData()?.address?.country;
  /** A list that arrives while the upload page is opening must not replace the employee's choice. */
  private hasChosen = false;

  /**
   * Holds the label the employee sees, not the id. Without an address it starts empty, and so
   * invalid.
   */
  protected readonly country = new FormControl(this.addressCountry?.label ?? '', (control) =>
    Validators.required(control),
  );
  /**
   * The field marks the control as touched on typing, so that the error needn't wait for the focus
   * to leave the field.
   */
  protected readonly isCountryMissing = fromControl(signal(this.country), isToCorrect);
  /** Of the last country that the field has named. */
  protected readonly countryId = signal(this.addressCountry?.id);
  protected readonly countries = loadOnVisit(() => this.kyc.loadCountries());
  /**
   * Stays undefined until the countries have arrived.
   */
  protected readonly suggestions = computed(() =>
    this.countries.value()?.map(({ id, label }) => ({ value: id, label })),
  );
  protected readonly identityDocuments = loadOnVisit(() => this.loadDocuments());
  /**
   * Joins each document to its card, so that a click can hand the whole document to choose(). A
   * PASSPORT gets the icon 'public', for example.
   */
  protected readonly choices = computed(() =>
    (this.identityDocuments.value() ?? []).map((document) => ({
      document,
      card: { isDisplayed: true, label: document.label, icon: ICONS[document.type] ?? 'id_card' },
    })),
  );

  constructor() {
    // Runs for typing, picking a suggestion and clearing alike, since all of them change the
    // control's value.
    this.country.valueChanges.pipe(takeUntilDestroyed()).subscribe((text) => {
      // The whole label must match, in any case: for a country labelled France, "fran" finds
      // nothing and "france" does. Half-typed or cleared text therefore keeps the last country and
      // its documents.
      const named = this.countries.value()?.find(({ label }) => label.toLowerCase() === text?.toLowerCase());
      if (!named) return;
      // Set before the reload, because loadDocuments() reads countryId when it runs.
      this.countryId.set(named.id);
      void this.identityDocuments.reload();
    });
  }

  /**
   * Stores the document before emitting, as the upload page takes it from the facade. The flag
   * goes first, so that a list still on its way can't overwrite the choice.
   */
  protected choose(document: IdentityDocumentOption): void {
    this.hasChosen = true;
    this.kyc.updateSelectedIdentityDocument(document);
    this.goToIdentityDocumentUpload.emit();
  }

  private loadDocuments(): Observable<IdentityDocumentOption[]> {
    const countryId = this.countryId();
    // Without a country there is nothing to ask for, so this gives an empty list and sends no
    // request. The template shows a hint in its place.
    if (!countryId) return of([]);
    // Each load starts afresh: a choice made among the former country's documents must not stop
    // the new country's first one from being preselected.
    this.hasChosen = false;
    return this.kyc.loadCountryIdentityDocuments(countryId).pipe(
      tap(([first]) => {
        // Tested when the answer arrives, not when the request leaves, so a choice made in between
        // wins. For an empty list, first is undefined and is passed on as such.
        if (!this.hasChosen) this.kyc.updateSelectedIdentityDocument(first);
      }),
    );
  }
}
