import { Pipe, PipeTransform } from '@angular/core';
import { escapeHtml, TextParams } from '@core/helpers/escape-html';

/** For the parameters of a text that is shown as HTML: `'key' | translate: ({ name } | escapeHtml)`. */
@Pipe({ name: 'escapeHtml' })
export class EscapeHtmlPipe implements PipeTransform {
  transform(params: TextParams): Record<string, string> {
    return escapeHtml(params);
  }
}
