import { Component, computed, inject, input, output } from '@angular/core';
import { MediaProvider } from '@core/context/media-provider';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Button } from '@design-system/buttons/button';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

/** Ends a flow that has succeeded. Holds what the flow has to say and, at the foot, the buttons that lead on from it. */
@Component({
  selector: 'app-page-ending',
  imports: [Button, Icon, TranslatePipe],
  styleUrl: './page-ending.css',
  host: { '[class.web]': '!isApp', '[attr.title]': 'null' },
  template: `
    <div [class]="isApp ? 'tq5-page-ending-component on-brand' : 'column'">
      @if (isApp) {
        <button
          type="button"
          class="close"
          [attr.aria-label]="'component.common.close' | translate"
          (click)="exitAction.emit()"
        >
          <app-icon name="close" />
        </button>
      }
      @if (showTitleAndSuccess()) {
        <img class="mark" alt="" [src]="mark" />
        <h1 class="tq5-component-heading caps">{{ title() || defaultTitle | translate }}</h1>
        @if (subtitle(); as subtitle) {
          <h2>{{ subtitle | translate }}</h2>
        }
      }
      <div class="tq5-page-ending-content"><ng-content /></div>
      <div class="actions">
        <ng-content select="app-button" />
        @if (exitLabel(); as label) {
          <app-button [label]="label" (click)="exitAction.emit()" />
        }
      </div>
    </div>
    @if (!isApp && media.isDesktop()) {
      <img class="illustration" alt="" [src]="illustration()" />
    }
  `,
})
export class PageEnding {
  readonly title = input<string>();
  readonly subtitle = input<string>();
  /** A file of the images folder, shown beside the text on a desktop outside the phone app. */
  readonly imgName = input('Enjoy.jpg');
  readonly showTitleAndSuccess = input(true);
  /** Names where the cross leads, on a button that does the same. */
  readonly exitLabel = input<string>();
  readonly exitAction = output();

  protected readonly media = inject(MediaProvider);
  protected readonly isApp = this.media.isAppMobile();
  protected readonly defaultTitle = this.isApp ? 'page.ending.success' : 'page.ending.greetings';
  protected readonly mark = EnvironmentHelper.getImagesUrl(
    this.isApp ? 'App_Succes_Check.svg' : 'Web_Succes_Check.svg',
  );
  protected readonly illustration = computed(() => EnvironmentHelper.getImagesUrl(this.imgName()));
}
