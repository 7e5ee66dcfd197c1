/*
 * Draws the help on alerts from translated texts: an introduction, numbered parts and a legend of
 * icons. The numbers in the translation keys come from the two arrays of the class, and the
 * exported help data pairs the component with its title for whoever opens it.
 */
import { Component } from '@angular/core';
import { HelpDataModel } from '@core/navigation/breadcrumb';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

const HELP = 'component.fund-alert-management.help';

/** How alerts work, and what their three icons mean. */
@Component({
  selector: 'app-fund-alert-form-help',
  imports: [ExternalLinks, Heading, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <p class="font-bold">{{ help + '.first-paragraph' | translate }}</p>
    <p class="mt-2">{{ help + '.second-paragraph' | translate }}</p>
    <p class="mt-2 font-bold">{{ help + '.third-paragraph' | translate }}</p>
    @for (step of steps; track step) {
      <app-heading class="mt-5 [&>*]:mb-1" variant="h3" color="primary">
        {{ help + '.part-' + step + '-title' | translate }}
      </app-heading>
      <div [appExternalLinks]="help + '.part-' + step + '-content' | translate"></div>
    }
    <ul class="mt-5 grid gap-4 rounded-lg bg-primary-A200 p-4">
      @for (icon of icons; track icon) {
        <li class="flex items-center gap-3">
          <app-icon size="lg" color="primary" [name]="icon" />
          <p
            class="min-w-0"
            [appExternalLinks]="help + '.icon-' + ($index + 1) + '-explanation' | translate"
          ></p>
        </li>
      }
    </ul>
  `,
})
export class FundAlertFormHelp {
  protected readonly help = HELP;
  /**
   * Each number is part of two keys: 3 reads `part-3-title` and `part-3-content`. A new step needs
   * both texts.
   */
  protected readonly steps = [1, 2, 3, 4, 5];
  /**
   * The order counts: the icon at index 0 is explained by `icon-1-explanation`, the next by
   * `icon-2-explanation`.
   */
  protected readonly icons = ['tq5:alertCreate', 'tq5:alertUpdate', 'tq5:alertReached'];
}

/**
 * Has to stay below the class, which cannot be read before its declaration has run.
 */
export const FUND_ALERT_HELP = new HelpDataModel(`${HELP}.title`, FundAlertFormHelp);
