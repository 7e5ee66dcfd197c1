import { Directive, effect, inject, input, TemplateRef, untracked, ViewContainerRef } from '@angular/core';
import { UserProvider } from '@core/context/user-provider';
import type { FeatureCode } from '@core/models/feature-code';

/** Shows its template to employees who hold one of the rights; without any listed, to everybody. */
@Directive({ selector: '[appIsAuthorized]' })
export class IsAuthorized {
  readonly appIsAuthorized = input<readonly FeatureCode[] | null>();

  constructor() {
    const template = inject<TemplateRef<unknown>>(TemplateRef);
    const container = inject(ViewContainerRef);
    const user = inject(UserProvider);
    effect(() => {
      const codes = this.appIsAuthorized();
      untracked(() => {
        container.clear();
        if (!codes?.length || user.isAuthorizedForAnyOf(codes)) container.createEmbeddedView(template);
      });
    });
  }
}
