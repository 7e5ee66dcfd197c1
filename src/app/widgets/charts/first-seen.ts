import { DestroyRef, Directive, ElementRef, inject } from '@angular/core';

/** Gives its host the class "seen" once it is on screen: charts grow then, and only then. */
@Directive()
export class FirstSeen {
  constructor() {
    const host = inject<ElementRef<Element>>(ElementRef).nativeElement;
    const see = (): void => host.classList.add('seen');
    if (!('IntersectionObserver' in window)) {
      see();
      return;
    }
    const observer = new IntersectionObserver((entries) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
      see();
      observer.disconnect();
    });
    observer.observe(host);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }
}
