import { Directive } from '@angular/core';

/** The browser repeats a click on a label as a click on its input. Only that one reaches the page. */
@Directive({ selector: 'label[appChoiceLabel]', host: { class: 'choice', '(click)': 'keepInside($event)' } })
export class ChoiceLabel {
  protected keepInside(event: Event): void {
    if (!(event.target instanceof HTMLInputElement)) event.stopPropagation();
  }
}
