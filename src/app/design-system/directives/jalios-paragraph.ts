import { Directive, input } from '@angular/core';
import { bindHtml } from './bind-html';

/** `appExternalLinks` for paragraphs of the CMS, without the line break that it writes between them. */
@Directive({ selector: '[appJaliosParagraph]', host: { class: 'cms-text' } })
export class JaliosParagraph {
  readonly appJaliosParagraph = input.required<string | null | undefined>();

  constructor() {
    bindHtml(() => this.appJaliosParagraph()?.replace(/(<\/p>)\r\n(?=<p)/gi, '$1') || undefined);
  }
}
