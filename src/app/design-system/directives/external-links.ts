import { Directive, input } from '@angular/core';
import { bindHtml } from './bind-html';

/**
 * The one way to show a text as HTML, wherever it comes from: the text is cleaned, and in the phone app its links
 * open pages of the app or, outside of it, the phone's browser.
 */
@Directive({ selector: '[appExternalLinks]', host: { class: 'cms-text' } })
export class ExternalLinks {
  readonly appExternalLinks = input.required<string | number | null | undefined>();

  constructor() {
    bindHtml(() => String(this.appExternalLinks() ?? ''));
  }
}
