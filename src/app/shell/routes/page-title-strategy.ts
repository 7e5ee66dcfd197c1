import { effect, inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Title } from '@angular/platform-browser';
import { RouterStateSnapshot, TitleStrategy } from '@angular/router';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { TranslateService } from '@ngx-translate/core';

/** Names the window after the page's header, also one that the page sets later, and then the brand. */
@Injectable()
export class PageTitleStrategy extends TitleStrategy {
  /** Nothing before the first navigation, which waits for the texts. */
  private readonly route = signal<{ title?: string } | undefined>(undefined);

  constructor() {
    super();
    const breadcrumb = toSignal(inject(BreadcrumbStore).getBreadcrumb());
    const title = inject(Title);
    const translate = inject(TranslateService);
    effect(() => {
      const route = this.route();
      if (!route) return;
      const keys = [breadcrumb()?.label, 'component.common.velmora'];
      const names = keys.flatMap((key) => (key ? String(translate.instant(key)) : []));
      title.setTitle(route.title ?? names.join(' – '));
    });
  }

  updateTitle(state: RouterStateSnapshot): void {
    this.route.set({ title: this.buildTitle(state) });
  }
}
