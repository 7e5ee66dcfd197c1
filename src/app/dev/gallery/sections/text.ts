/*
 * Lays out headings, paragraphs and icons in their variants, weights, colours and sizes. The class
 * only holds lists, and the template loops over them, nesting two loops where a grid of
 * combinations is wanted. A new entry in a list therefore adds a whole row or column of samples.
 * Long words, accented letters and an amount that must not wrap are written straight into the
 * template.
 */
import { Component } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { GalleryState } from '../state';

@Component({
  imports: [GalleryState, Heading, Icon, Paragraph],
  template: `
    <app-gallery-state name="app-heading h1 to h4" surface="white">
      <app-heading variant="h1">Votre épargne</app-heading>
      <app-heading variant="h2">Plan d’épargne retraite</app-heading>
      <app-heading variant="h3" color="primary">Mes disponibilités</app-heading>
      <app-heading variant="h4" align="center"
        >2 opérations en cours <app-icon name="info" size="sm"
      /></app-heading>
    </app-gallery-state>

    <app-gallery-state name="app-paragraph p1 to p3, regular, medium, bold, italic" surface="white">
      @for (variant of variants; track variant) {
        @for (weight of weights; track weight) {
          <app-paragraph [variant]="variant" [weight]="weight"
            >Bloqué 5 ans minimum<sup>1</sup> <app-icon name="lock" />
          </app-paragraph>
        }
        <app-paragraph [variant]="variant" [italic]="true">Oszczędności, příspěvek, değişiklik</app-paragraph>
      }
    </app-gallery-state>

    <app-gallery-state name="noWrap, and a word as long as the line">
      <app-paragraph [noWrap]="true">1 234 567,89 €</app-paragraph>
      <app-paragraph>Munkavállalóirészvénytulajdonosiprogramjárulékfizetésikötelezettség</app-paragraph>
    </app-gallery-state>

    <app-gallery-state name="colours" surface="white">
      <div class="grid grid-cols-2">
        @for (color of colors; track color) {
          <app-paragraph [color]="color" weight="medium">{{ color }}</app-paragraph>
        }
      </div>
    </app-gallery-state>
    <app-gallery-state name="white" surface="brand">
      <app-paragraph color="white">white</app-paragraph>
    </app-gallery-state>

    <app-gallery-state name="app-icon xs to xl, registered and from the font" surface="white">
      @for (icon of icons; track icon) {
        <div class="flex flex-wrap items-center gap-3">
          @for (size of sizes; track size) {
            <app-icon color="primary" [name]="icon" [size]="size" />
          }
        </div>
      }
    </app-gallery-state>
  `,
})
export default class TextSection {
  /**
   * Each variant is shown in the three weights and once in italics, which makes twelve paragraphs.
   * The const assertion keeps the entries as literal types, where a plain array would widen them
   * to string.
   */
  protected readonly variants = ['p1', 'p2', 'p3'] as const;
  protected readonly weights = ['regular', 'medium', 'bold'] as const;
  /**
   * Every icon is drawn in all five sizes, so the three icons give fifteen samples.
   */
  protected readonly sizes = ['xs', 'sm', 'md', 'lg', 'xl'] as const;
  /**
   * The first name has a prefix before its colon and the other two are plain, which covers both
   * sources named in the heading of the group.
   */
  protected readonly icons = ['tq5:eligiblesaving', 'notifications', 'arrow_backward'];
  /**
   * Each entry serves as the colour and as the text of its own sample. White is left out because
   * this group lies on a white surface, and it has a group of its own on the brand surface.
   */
  protected readonly colors = [
    'primary',
    'secondary',
    'tertiary',
    'darkgrey',
    'grey',
    'purple',
    'blue',
    'success',
    'warning',
    'error',
    'info',
    'green',
    'red',
  ] as const;
}
