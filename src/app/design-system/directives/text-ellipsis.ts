import { afterNextRender, Directive, ElementRef, inject, Injector } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';

/** Keeps a text on one line; what is cut off shows in its title. */
@Directive({ selector: '[appTextEllipsis]', host: { class: 'w-full truncate' } })
export class TextEllipsis {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const injector = inject(Injector);
    const fit = (): unknown => afterNextRender({ read: () => this.fit() }, { injector });
    fit();
    inject(EventBus).of('MEDIA_CHANGE').pipe(takeUntilDestroyed()).subscribe(fit);
  }

  private fit(): void {
    // Otherwise the parent would grow with the text.
    this.host.parentElement?.style.setProperty('min-width', '0');
    if (this.host.scrollWidth > this.host.clientWidth) this.host.title = this.host.textContent.trim();
  }
}
