/*
 * Shows how to photograph a document: first two groups of good practices, then a grid of pictures
 * that fail, each with a caption and an icon. The content is fixed, and the arrays of the class
 * hold only the last part of each translation key, to which the template adds the common prefix.
 */
import { Component } from '@angular/core';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * Placed into the template string by TypeScript itself, so Angular sees the finished text and the
 * class needs no member for it. For `explanation-picture-color` the template joins
 * `component.kyc.supporting-documents-picture-help.` and the name, and the pipe translates the
 * joined key.
 */
const TEXTS = 'component.kyc.supporting-documents-picture-help';

@Component({
  selector: 'app-supporting-documents-picture-help-component',
  imports: [Heading, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
    <div class="tq5-theme-layer-xs grid gap-3 p-4 md:grid-cols-2 md:gap-6 md:divide-x md:divide-(--app-line)">
      @for (column of practices; track $index) {
        <ul class="grid content-start gap-3 md:first:pr-6">
          @for (practice of column; track practice) {
            <li class="flex gap-3">
              <app-icon name="done" color="success" />
              <span class="min-w-0">{{ '${TEXTS}.' + practice | translate }}</span>
            </li>
          }
        </ul>
      }
    </div>
    <app-heading class="[&>*]:mt-7 [&>*]:mb-3" variant="h2">{{
      '${TEXTS}.title-fail' | translate
    }}</app-heading>
    <ul class="grid gap-3 sm:grid-cols-[repeat(auto-fit,minmax(8rem,1fr))]">
      @for (failure of failures; track failure.icon) {
        <li class="tq5-theme-layer-xs flex flex-col items-center justify-between gap-2 p-3 text-center">
          <b>{{ '${TEXTS}.' + failure.caption | translate }}</b>
          <span
            class="grid h-18 w-28 max-w-full place-items-center rounded-md bg-primary-A200 text-primary-600"
          >
            <app-icon size="xl" [name]="failure.icon" />
          </span>
        </li>
      }
    </ul>
  `,
})
export class SupportingDocumentsPictureHelpComponent {
  /**
   * Each inner array is a column from the `md` width upwards. On narrower screens the second
   * follows below the first.
   */
  protected readonly practices = [
    ['explanation-picture-color', 'explanation-picture-visibility'],
    ['explanation-informations', 'explanation-both-sides'],
  ];
  /**
   * The icon is the tracking key of the loop, so it has to differ between entries.
   */
  protected readonly failures = [
    { caption: 'check-fail-blur', icon: 'tq5:ID_blur' },
    { caption: 'check-fail-crop', icon: 'tq5:ID_crop' },
    { caption: 'check-fail-hide', icon: 'tq5:ID_hide' },
    { caption: 'check-fail-light', icon: 'tq5:ID_light' },
    { caption: 'check-fail-dark', icon: 'tq5:ID_dark' },
  ];
}
