/*
 * Shows a header that opens and closes the body below it. The open state lives in the CDK
 * accordion item attached to the host; the template only reads it, for the arrow, the ARIA
 * attributes and the height of the body. Clicks are heard on the host, and those within the header
 * toggle the item. The body stays rendered while closed, but `inert` keeps focus and screen
 * readers out of it.
 */
import { CdkAccordionItem } from '@angular/cdk/accordion';
import { Component, ElementRef, inject, input, viewChild } from '@angular/core';
import { Card } from '../cards/card';
import type { CardLeftBorder, CardShadow } from '../cards/card-style-maps';
import { Icon } from '../text/icon';

/**
 * A card whose body opens below its header, the element marked with the attribute `app-expansion-card-header`.
 * Within a `cdk-accordion` one card closes the others.
 */
@Component({
  selector: 'app-expansion-card',
  imports: [Card, Icon],
  hostDirectives: [{ directive: CdkAccordionItem, inputs: ['expanded'], outputs: ['opened'] }],
  host: { class: 'block', '(click)': 'press($event)' },
  template: `
    <app-card [leftBorder]="leftBorderColor()" [shadow]="shadow()">
      <div #header class="flex cursor-pointer items-center gap-1 pl-2 md:pl-0">
        <div class="min-w-0 flex-1" [id]="item.id + '-header'">
          <ng-content select="[app-expansion-card-header]" />
        </div>
        <button
          type="button"
          class="-my-1 -mr-1 grid size-12 flex-none place-items-center text-primary-600"
          [attr.aria-expanded]="item.expanded"
          [attr.aria-controls]="item.id"
          [attr.aria-labelledby]="item.id + '-header'"
        >
          <app-icon name="keyboard_arrow_down" [class.turned]="item.expanded" />
        </button>
      </div>
      <div class="body" [id]="item.id" [class.open]="item.expanded" [inert]="!item.expanded">
        <div class="min-h-0" [class.overflow-hidden]="!item.expanded">
          <div class="card-text"><ng-content /></div>
        </div>
      </div>
    </app-card>
  `,
  styles: `
    app-icon {
      transition: rotate var(--app-time-move) var(--app-ease);
    }
    .turned {
      rotate: 180deg;
    }
    .body {
      display: grid;
      grid-template-rows: 0fr;
      transition: grid-template-rows var(--app-time-move) var(--app-ease);
    }
    .open {
      grid-template-rows: 1fr;
    }
  `,
})
export class ExpansionCard {
  readonly leftBorderColor = input<CardLeftBorder>();
  /**
   * The type leaves 'none' out, so a caller cannot ask for a card without a shadow.
   */
  readonly shadow = input<Exclude<CardShadow, 'none'>>('xs');
  /**
   * Taken from this very element, where the host directive puts it, so that a card nested in
   * another cannot pick up the outer one's state. Its id also links the button to the header and
   * the body.
   */
  protected readonly item = inject(CdkAccordionItem, { self: true });
  private readonly header = viewChild.required<ElementRef<HTMLElement>>('header');

  /** The whole header is clickable; its button serves keyboards and screen readers. */
  protected press({ target }: Event): void {
    // Clicks in the body bubble up to the host as well; without this test a link or a field in
    // there would close the card. The button needs no handler of its own, since a key press on it
    // fires a click that arrives here, and a second handler would toggle twice.
    if (this.header().nativeElement.contains(target as Node)) this.item.toggle();
  }
}
