import { Injectable } from '@angular/core';
import { TranslateDefaultParser } from '@ngx-translate/core';

/** An absent value writes nothing. The library writes "null", or leaves the placeholder. */
@Injectable()
export class TextParser extends TranslateDefaultParser {
  protected override formatValue(
    ...[value, context]: Parameters<TranslateDefaultParser['formatValue']>
  ): string | undefined {
    return super.formatValue(value ?? '', context);
  }
}
