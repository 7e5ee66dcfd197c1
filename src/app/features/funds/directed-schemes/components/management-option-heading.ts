/*
 * Wraps projected text in a heading that is one level lower on mobile, h3 instead of h2.
 */
import { Component, inject } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { Heading } from '@design-system/text/heading';

/** The title of a group of management modes. */
@Component({
  selector: 'app-management-option-heading',
  imports: [Heading],
  host: { class: 'block' },
  template: `<app-heading class="[&>*]:my-0" [variant]="media.isMobile() ? 'h3' : 'h2'"
    ><ng-content
  /></app-heading>`,
})
export class ManagementOptionHeading {
  /**
   * Read in the template, so the level is evaluated there and not fixed at creation.
   */
  protected readonly media = inject(MediaProvider);
}
