/*
 * Asks for two consents by check box, lists the personal data concerned and offers the documents
 * to read. Both boxes are bound to one form group, whose validity becomes the isGiven signal for a
 * host to read. Documents are not opened here: a click publishes an event with the file's URL on
 * the bus.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { AppEnvironment } from '@core/config/app-environment';
import { EventBus } from '@core/events/event-bus';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Checkbox } from '@design-system/inputs/checkbox';
import { fromControl } from '@design-system/inputs/from-control';
import { Link } from '@design-system/links/link';
import { ExpansionCard } from '@design-system/navigation-cards/expansion-card';

const TEXTS = 'component.advice.consent-form';
/**
 * The ends of the translation keys under info-details, in the order of display. The loop tracks by
 * these strings, so each must be unique and needs a text.
 */
const PERSONAL_DATA = [
  'civility',
  'birth-info',
  'address',
  'email',
  'phone-number',
  'company-number',
  'account-number',
  'company-name',
];

/** The two consents that the advice partner needs. They are not sent: the signature stands for them. */
@Component({
  selector: 'app-consent-form-component',
  imports: [Checkbox, ExpansionCard, ExternalLinks, Link, TranslatePipe],
  host: { class: 'grid gap-3' },
  template: `
    <h2 class="tq5-component-heading mt-2 mb-0 max-md:text-center">{{ '${TEXTS}.title' | translate }}</h2>
    <p [appExternalLinks]="'${TEXTS}.personal-info' | translate"></p>
    <div>
      <p class="soft mb-1" [appExternalLinks]="'${TEXTS}.documentations.consult' | translate"></p>
      <app-link icon="tq5:link" (click)="openDocument('advicePersonalDataPrivacy')">
        {{ '${TEXTS}.documentations.personal-data-privacy' | translate }}
      </app-link>
    </div>
    <app-checkbox
      class="mt-3"
      variant="p2"
      label="${TEXTS}.transmit-info"
      [outline]="true"
      [control]="formGroup.controls.personalDataTransmission"
    />
    <app-expansion-card>
      <p app-expansion-card-header class="brand font-semibold">
        {{ '${TEXTS}.info-details.title' | translate }}
      </p>
      <ul class="tq5-theme-p2 grid list-disc gap-1 pl-5">
        @for (item of transmittedData(); track item) {
          <li>{{ '${TEXTS}.info-details.' + item | translate }}</li>
        }
      </ul>
    </app-expansion-card>
    <app-checkbox
      class="mt-3"
      variant="p2"
      label="${TEXTS}.read-terms"
      [outline]="true"
      [control]="formGroup.controls.oskivorLetterReading"
    />
    <app-link icon="tq5:link" (click)="openDocument('adviceOskivorLetter')">
      {{ '${TEXTS}.documentations.oskivor-letter' | translate }}
    </app-link>
  `,
})
export class ConsentFormComponent {
  /**
   * Decides the last entry of the data list and nothing else; the consents are the same either
   * way.
   */
  readonly isProfitSharing = input(false);

  private readonly bus = inject(EventBus);

  /**
   * requiredTrue accepts only true. Plain required would let false pass, as it refuses just empty
   * values, and the form would be valid before a box is ticked.
   */
  protected readonly formGroup = new FormGroup({
    personalDataTransmission: new FormControl(false, Validators.requiredTrue),
    oskivorLetterReading: new FormControl(false, Validators.requiredTrue),
  });
  /**
   * True only while both boxes are ticked, and false again when one is cleared. It has to stand
   * after formGroup, which its initializer reads.
   */
  readonly isGiven = fromControl(signal(this.formGroup), ({ valid }) => valid);
  /**
   * Eight fixed entries and one that depends on the context make nine lines, the last being
   * amount-to-be-advised for profit sharing and saving-detail otherwise.
   */
  protected readonly transmittedData = computed(() => [
    ...PERSONAL_DATA,
    this.isProfitSharing() ? 'amount-to-be-advised' : 'saving-detail',
  ]);

  /**
   * The name is a key of the staticFiles configuration, and the parameter type limits it to the
   * two documents offered here. A new document needs an entry in both places.
   */
  protected openDocument(name: 'advicePersonalDataPrivacy' | 'adviceOskivorLetter'): void {
    const path = AppEnvironment.config.staticFiles[name];
    this.bus.publish('DOWNLOAD_FROM_APP_MOBILE', EnvironmentHelper.getStaticFileUrl(path));
  }
}
