import createPurifier from 'dompurify';
import { CONSENT_LINK_ID } from './consent-link';

/** The allowed CSS properties: none that can overlay the page, hide text or load a resource. */
const STYLE_PROPERTY =
  /^(color|background(-color)?|font(-[a-z]+)?|text-(align|decoration|indent|transform)|line-height|letter-spacing|white-space|vertical-align|(margin|padding|border)(-[a-z]+)*|(min-|max-)?(width|height)|display|float|clear|list-style(-type)?|table-layout)$/;
const STYLE_VALUE = /^(rgba?\(|hsla?\(|\)|[\w\s.,#%'"!/-])+$/i;
const NEGATIVE_LENGTH = /(^|[\s,(])-[\d.]/;

const cleanStyle = (style: string): string =>
  style
    .split(';')
    .map((declaration) => declaration.split(':').map((part) => part.trim()))
    .filter(
      ([property = '', value = '', ...more]) =>
        more.length === 0 &&
        STYLE_PROPERTY.test(property.toLowerCase()) &&
        STYLE_VALUE.test(value) &&
        !NEGATIVE_LENGTH.test(value),
    )
    .map(([property, value]) => `${property}: ${value}`)
    .join('; ');

/** Only theme classes: with others a text could pose as a part of the app, such as a dialog. */
const cleanClass = (classes: string): string =>
  classes
    .split(/\s+/)
    .filter((name) => name.startsWith('tq5-'))
    .join(' ');

const purifier = createPurifier(window);
purifier.addHook('uponSanitizeAttribute', (element, attribute) => {
  // Other ids could clash with the app's own.
  if (attribute.attrName === 'id')
    attribute.keepAttr = element.tagName === 'A' && attribute.attrValue === CONSENT_LINK_ID;
  if (attribute.attrName === 'style') attribute.attrValue = cleanStyle(attribute.attrValue);
  if (attribute.attrName === 'class') attribute.attrValue = cleanClass(attribute.attrValue);
});

const ALLOWED_TAGS =
  'a abbr b blockquote br caption center code col colgroup dd del div dl dt em figcaption figure font h1 h2 h3 h4 h5 h6 hr i img ins li mark ol p pre q s small span strong sub sup table tbody td tfoot th thead tr u ul'.split(
    ' ',
  );
const ALLOWED_ATTR =
  'align alt bgcolor border cellpadding cellspacing class color colspan dir face height href id lang rowspan scope size src start style target title valign width'.split(
    ' ',
  );

/**
 * Sanitises all HTML from the CMS and the web API. Text, tables, images, links and basic styles stay; scripts, forms,
 * frames and overlays go.
 */
export class HtmlCleaner {
  static clean(html: string | null | undefined): string {
    return purifier.sanitize(html ?? '', {
      ALLOWED_TAGS,
      ALLOWED_ATTR,
      // Anything else that begins with a scheme could open another app.
      ALLOWED_URI_REGEXP: /^(?:https?:|mailto:|tel:|(?![a-z][a-z\d+.-]*:))/i,
      ALLOW_ARIA_ATTR: true,
      ALLOW_DATA_ATTR: false,
    });
  }
}
