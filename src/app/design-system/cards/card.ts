/*
 * Frames projected content and, when interactive, makes the frame focusable and lets Enter and
 * Space act as a click. After rendering it looks for controls inside itself and picks the frame's
 * role accordingly. The look is joined from the entries of `CardStyleMaps`.
 */
import { afterEveryRender, Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { clickByKey } from '../directives/click-by-key';
import { CardBackground, CardLeftBorder, CardShadow, CardStyleMaps } from './card-style-maps';

/**
 * The `> *` steps over the frame itself, which has a `tabindex` when interactive. Without it the
 * frame would match and the role would end up as `link` for every interactive card.
 */
const INNER_CONTROL = ':scope > * :is(a, button, input, summary, [tabindex])';

/** A frame with a header, a content and a footer. Pages listen to the click of an interactive one. */
@Component({
  selector: 'app-card',
  host: { class: 'block' },
  template: `
    <div
      class="tq5-component-card h-full"
      [class]="look()"
      [attr.role]="interactive() ? role() : null"
      [attr.tabindex]="interactive() ? 0 : null"
      (keydown.enter)="press($event)"
      (keydown.space)="press($event)"
    >
      <ng-content select="app-card-header" />
      <div class="tq5-component-card-content"><ng-content /></div>
      <ng-content select="app-card-footer" />
    </div>
  `,
})
export class Card {
  readonly backgroundColor = input<CardBackground>('white');
  readonly interactive = input(false);
  readonly leftBorder = input<CardLeftBorder>();
  readonly shadow = input<CardShadow>('xs');

  /** Screen readers hide whatever stands inside a button, but not inside a link. */
  protected readonly role = signal<'button' | 'link'>('button');
  protected readonly press = clickByKey;
  protected readonly look = computed(() => {
    const leftBorder = this.leftBorder();
    return [
      CardStyleMaps.backgroundColor[this.backgroundColor()],
      this.interactive() ? 'interactive cursor-pointer' : '',
      leftBorder ? CardStyleMaps.leftBorder[leftBorder] : '',
      CardStyleMaps.shadow[this.shadow()],
    ].join(' ');
  });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Runs after each render because projected controls can come and go. Setting the same role
    // again notifies nobody, so this settles instead of rendering forever.
    afterEveryRender(() => {
      if (this.interactive()) this.role.set(host.querySelector(INNER_CONTROL) ? 'link' : 'button');
    });
  }
}
