/*
 * Lays out a translated heading, an optional edit button, projected content and a list of label
 * and value rows. It only renders what it is given: callers choose and order the rows, and a click
 * on the button leaves through `edit`. An empty value isn't hidden but replaced by a warning, so
 * callers must leave out a row that may rightly be absent.
 */
import { Component, input, output } from '@angular/core';
import { LayerType, Shadow } from '@design-system/feedback/shadow';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * One entry of the card. `label` is a translation key, while `value` is shown as it stands and so
 * has to be translated and formatted beforehand.
 */
export interface PersonalDetailRow {
  label?: string;
  /** Shown as text, with its line breaks. An empty one is marked as missing. */
  value: string;
  /**
   * Also marks the text as French for the browser and screen readers, so it suits names of places
   * and address lines, not translated sentences.
   */
  isUppercase?: boolean;
}

/** A card of the personal details: a heading, projected notices, then the rows. */
@Component({
  selector: 'app-personal-detail-card',
  imports: [Heading, Icon, Shadow, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-shadow [layerType]="canEdit() ? layers.LIGHT : layers.VERY_LIGHT">
      <section class="px-4 pt-2 pb-1">
        <div class="flex min-h-12 items-center justify-between gap-2">
          <app-heading class="min-w-0 [&>*]:m-0 [&>*]:text-lg" variant="h2">{{
            heading() | translate
          }}</app-heading>
          @if (canEdit()) {
            <button
              type="button"
              class="-mr-3 grid size-12 flex-none place-items-center rounded-full text-primary-600"
              [attr.aria-label]="
                'component.profile.personal-detail.edit' | translate: { name: heading() | translate }
              "
              (click)="edit.emit()"
            >
              <app-icon name="edit" />
            </button>
          }
        </div>
        <div class="grid grid-cols-1 gap-3 py-2 empty:hidden"><ng-content /></div>
        <ul class="m-0 list-none divide-y divide-(--app-line) p-0">
          @for (row of rows(); track $index) {
            <li class="py-3">
              @if (row.label) {
                <p class="soft text-sm">{{ row.label | translate }}</p>
              }
              @if (row.value) {
                <p
                  class="font-semibold whitespace-pre-line"
                  [class.uppercase]="row.isUppercase"
                  [attr.lang]="row.isUppercase ? 'fr' : null"
                  [textContent]="row.value"
                ></p>
              } @else {
                <p class="flex items-center gap-1.5 font-semibold text-warning-700">
                  <app-icon name="warning" size="sm" />
                  {{ 'component.profile.personal-detail.birth-detail.toFill' | translate }}
                </p>
              }
            </li>
          }
        </ul>
      </section>
    </app-shadow>
  `,
})
export class PersonalDetailCard {
  readonly heading = input.required<string>();
  readonly rows = input.required<readonly PersonalDetailRow[]>();
  /**
   * Editable unless told otherwise: the birth card passes nothing and gets its button this way.
   * When false, the button goes and the shadow becomes lighter.
   */
  readonly canEdit = input(true);
  readonly edit = output();

  /**
   * Templates can't see imports, so the enum is exposed as a field.
   */
  protected readonly layers = LayerType;
}
