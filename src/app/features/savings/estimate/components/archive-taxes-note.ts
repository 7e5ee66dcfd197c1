import { Component, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Link } from '@design-system/links/link';

/** Says that older gains may bear older rates, with a link to those. */
@Component({
  selector: 'app-archive-taxes-note',
  imports: [Link, TranslatePipe],
  host: { class: 'soft mt-7 block px-1 text-sm' },
  template: `
    {{ 'component.saving-estimate.items.percol-rent.link-to-archive-taxes-message' | translate }}
    <app-link [inline]="true" (click)="linkClick.emit()">{{
      'component.saving-estimate.items.percol-rent.link-to-archive-taxes-text' | translate
    }}</app-link>
  `,
})
export class ArchiveTaxesNote {
  readonly linkClick = output();
}
