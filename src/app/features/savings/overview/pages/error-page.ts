/*
 * Tells the user that a page is unavailable, with a message picked by the address and a button
 * back. Message and back target both come from one route snapshot taken at creation, so a new
 * address on the same instance would change neither.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { PageStack } from '@core/navigation/page-stack';
import type { RouteData } from '@core/navigation/route-data';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { Button } from '@design-system/buttons/button';
import { PageLayout } from '@design-system/page/page-layout';
import { Icon } from '@design-system/text/icon';
import { ErrorRouteParam } from '../models/error-route-param';

/** Says that a page of the savings cannot be shown. The message comes from the address, so it is never markup. */
@Component({
  selector: 'app-error-page',
  imports: [Button, Icon, PageLayout, TranslatePipe],
  template: `
    <app-page-layout>
      <div class="mx-auto flex max-w-96 flex-col items-center py-8 text-center">
        <h2 class="tq5-component-heading mt-0 mb-2">
          <app-icon class="text-warning-700" name="warning" />
          {{ 'error.page.not-available-title' | translate }}
        </h2>
        <p class="soft max-w-full wrap-anywhere">{{ message }}</p>
        <img class="my-8 w-52 max-w-full" alt="" [src]="image" />
        <app-button class="w-full" label="page.common.back-to-home" (click)="goBack()" />
      </div>
    </app-page-layout>
  `,
})
export class ErrorPage {
  private readonly pages = inject(PageStack);
  private readonly route = inject(ActivatedRoute).snapshot;

  protected readonly image = EnvironmentHelper.getImagesUrl('unavailable.svg');
  /**
   * Must stay below `route`, which `readMessage` uses: fields are initialized in order. `inject`
   * is called here because it needs the injection context of an initializer.
   */
  protected readonly message = this.readMessage(inject(TranslateService));

  protected goBack(): void {
    // A route without a breadcrumb or back link falls back to the savings root.
    const { breadcrumb } = this.route.data as RouteData;
    void this.pages.backTo(breadcrumb?.backRouterLink ?? SavingRoute.ROOT);
  }

  private readMessage(translate: TranslateService): string {
    const key = this.route.paramMap.get(ErrorRouteParam.NAVIGATE_MESSAGE);
    // A key may also name a whole group of texts.
    const text: unknown = key && translate.instant(key);
    // The fallback serves a missing key, an empty text and a group. For instance `error.page`
    // names a group, as `error.page.not-available` lies below it, so its translation is no string
    // and the general message is shown.
    return text && typeof text === 'string' ? text : String(translate.instant('error.page.not-available'));
  }
}
