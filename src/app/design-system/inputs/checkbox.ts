import { Component, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from '../text/icon';
import { Paragraph, ParagraphVariant, ParagraphWeight } from '../text/paragraph';
import type { TextColorKey } from '../text/text-color';
import { ChoiceLabel } from './choice-label';
import { fromControl } from './from-control';

@Component({
  selector: 'app-checkbox',
  imports: [ChoiceLabel, ExternalLinks, Icon, Paragraph, ReactiveFormsModule, TranslatePipe],
  host: { class: 'block' },
  template: `
    <label appChoiceLabel [class.framed]="outline()" [class]="isLabelHidden() ? 'relative -m-3 p-3' : ''">
      <input
        type="checkbox"
        [formControl]="control()"
        [attr.aria-disabled]="isLocked() || null"
        [attr.data-testid]="dataTestId()"
        (click)="isLocked() ? $event.preventDefault() : null"
      />
      <span class="mark"><app-icon name="check" size="sm" /></span>
      <app-paragraph
        class="min-w-0"
        [class.sr-only]="isLabelHidden()"
        [variant]="variant()"
        [color]="isDisabled() || isLocked() ? 'grey' : color()"
        [weight]="weight()"
      >
        <span [appExternalLinks]="label() | translate"></span>
      </app-paragraph>
    </label>
  `,
})
export class Checkbox {
  readonly control = input.required<FormControl<boolean | null>>();
  /** May hold emphasis and links. */
  readonly label = input.required<string>();
  /** For a page that shows the text itself, so that only the box toggles. Screen readers still get the label. */
  readonly isLabelHidden = input(false);
  readonly variant = input<ParagraphVariant>('p1');
  readonly color = input<TextColorKey>('darkgrey');
  readonly weight = input<ParagraphWeight>('regular');
  readonly outline = input(false);
  readonly dataTestId = input('checkbox');
  /** For a box that sends its change itself: unlike a disabled control, it keeps the focus during the write. */
  readonly isLocked = input(false);

  protected readonly isDisabled = fromControl(this.control, ({ disabled }) => disabled);
}
