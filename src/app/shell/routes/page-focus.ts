import { Directive, DOCUMENT, ElementRef, inject } from '@angular/core';

const HEADER_TITLE = 'app-page-breadcrumb:not([hidden]) [role=heading]';
const CURRENT_PAGE = ':scope > .ion-page:not(.ion-page-hidden, .ion-page-invisible)';
const DIALOG = 'dialog[open], .cdk-overlay-container';

/**
 * Moves the focus to the title of each page that opens, so that a screen reader announces it. The page that leaves is
 * not read any more while it slides away.
 */
@Directive({ selector: 'ion-router-outlet', host: { '(activate)': 'focusPage()' } })
export class PageFocus {
  private readonly document = inject(DOCUMENT);
  private readonly outlet = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    // Ionic tells only the page itself. It hides it from screen readers when the animation has ended.
    const hide = ({ target }: Event) => (target as HTMLElement).setAttribute('aria-hidden', 'true');
    this.outlet.addEventListener('ionViewWillLeave', hide, { capture: true });
  }

  protected focusPage(): void {
    // The side menu traps the focus until it has slid out.
    const menu = this.document.querySelector('ion-menu.show-menu');
    if (menu) menu.addEventListener('ionDidClose', () => setTimeout(() => this.moveFocus()), { once: true });
    else this.moveFocus();
  }

  private moveFocus(): void {
    const page = this.outlet.querySelector<HTMLElement>(CURRENT_PAGE);
    const focused = this.document.activeElement as HTMLElement | null;
    if (!page || page.contains(focused) || focused?.closest(DIALOG)) return;

    const title = this.document.querySelector<HTMLElement>(HEADER_TITLE) ?? page.querySelector('h1') ?? page;
    // The header's title outlives the page: focused already, it would not be read again.
    focused?.blur();
    title.tabIndex = -1;
    title.classList.add('page-focus');
    title.focus({ preventScroll: true });
  }
}
