/*
 * Shows three fixed sections of translated help on replying, without inputs or state. The contents
 * of the second and third sections go through `appExternalLinks`, whereas the first is plain
 * interpolation, so markup added to its translation would appear as typed characters.
 */
import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';

/**
 * Inserted into the template string when the class is defined. The translation keys are therefore
 * literals inside the template's expressions, which is why they stand in quotes there.
 */
const HELP = 'component.transaction.bo.help';

/** Explains the reply. It has no address: the header's help button opens it in a dialog. */
@Component({
  selector: 'app-bo-help-page',
  imports: [ExternalLinks, Heading, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading variant="h2">{{ '${HELP}.title' | translate }}</app-heading>
    <div class="grid grid-cols-1 gap-7">
      <section>
        <app-heading variant="h3">{{ '${HELP}.section1.title' | translate }}</app-heading>
        <p>{{ '${HELP}.section1.content' | translate }}</p>
      </section>
      <section>
        <app-heading variant="h3">{{ '${HELP}.section2.title' | translate }}</app-heading>
        <div class="cms-text" [appExternalLinks]="'${HELP}.section2.content' | translate"></div>
        <p class="soft tq5-theme-p3 mt-2">{{ '${HELP}.section2.sub-content' | translate }}</p>
      </section>
      <section>
        <app-heading variant="h3">{{ '${HELP}.section3.title' | translate }}</app-heading>
        <div class="cms-text" [appExternalLinks]="'${HELP}.section3.content' | translate"></div>
      </section>
    </div>
  `,
})
export class BoHelpPage {}
