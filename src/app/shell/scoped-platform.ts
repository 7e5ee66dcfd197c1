/*
 * Constructs Ionic's `Platform` while `addEventListener` on the document and its window is
 * replaced, so that listeners added during construction carry an abort signal. The replacement
 * goes as soon as the constructor returns or throws. When the injector is destroyed, the signal
 * aborts and the browser removes those listeners.
 */
import { DestroyRef, DOCUMENT, inject, NgZone, Provider } from '@angular/core';
import { Platform } from '@ionic/angular/platform';

/** Ionic's Platform never removes its document and window listeners: tie them to the application's life. */
export function provideScopedIonicPlatform(): Provider {
  return {
    provide: Platform,
    useFactory: () => {
      const doc = inject(DOCUMENT);
      const zone = inject(NgZone);
      const abort = new AbortController();
      inject(DestroyRef).onDestroy(() => {
        abort.abort();
      });
      const targets: EventTarget[] = doc.defaultView ? [doc, doc.defaultView] : [doc];
      const saved = targets.map((target) => Object.getOwnPropertyDescriptor(target, 'addEventListener'));
      for (const target of targets) {
        // Bound before the property is replaced: the wrapper would otherwise call itself.
        const add = target.addEventListener.bind(target);
        Object.defineProperty(target, 'addEventListener', {
          configurable: true,
          writable: true,
          value: (type: string, listener: EventListener, options?: boolean | AddEventListenerOptions) => {
            // A boolean becomes an object that can hold the signal: `true` gives `{ capture: true
            // }`.
            const given = typeof options === 'object' ? options : { capture: !!options };
            add(type, listener, { ...given, signal: abort.signal });
          },
        });
      }
      try {
        return new Platform(doc, zone);
      } finally {
        targets.forEach((target, i) => {
          // Uncovers the inherited method again; an own one found earlier is restored from
          // `saved`.
          delete (target as Partial<EventTarget>).addEventListener;
          const own = saved[i];
          if (own) Object.defineProperty(target, 'addEventListener', own);
        });
      }
    },
  };
}
