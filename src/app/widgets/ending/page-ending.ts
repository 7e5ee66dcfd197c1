import { Component, input, output } from '@angular/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** Ends a flow that has succeeded. Holds what the flow has to say and, at the foot, the buttons that lead on from it. */
@Component({
  selector: 'app-page-ending',
  imports: [Icon, TranslatePipe],
  styleUrl: './page-ending.css',
  template: `
    <div class="tq5-page-ending-component on-brand">
      <button
        type="button"
        class="close"
        [attr.aria-label]="'component.common.close' | translate"
        (click)="exitAction.emit()"
      >
        <app-icon name="close" />
      </button>
      @if (showTitleAndSuccess()) {
        <img class="mark" alt="Success Icon" [src]="mark" />
        <h1 class="tq5-component-heading caps">{{ title() | translate }}</h1>
        @if (subtitle(); as subtitle) {
          <h2 class="tq5-component-heading">{{ subtitle | translate }}</h2>
        }
      }
      <div class="tq5-page-ending-content"><ng-content /></div>
      <div class="actions"><ng-content select="app-button" /></div>
    </div>
  `,
})
export class PageEnding {
  readonly title = input('page.ending.success');
  readonly subtitle = input<string>();
  readonly showTitleAndSuccess = input(true);
  readonly exitAction = output();

  protected readonly mark = EnvironmentHelper.getImagesUrl('App_Succes_Check.svg');
}
