/*
 * Draws one notice box with an optional icon, title and text. The kind comes from `type` or,
 * failing that, from `alertType`, and both the colours and the default icon are looked up from
 * that one kind, so they change together. Title and text go through the translate pipe first, and
 * projected content shows only while `additionalContent` is set.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from '../text/icon';
import { Paragraph } from '../text/paragraph';
import { AlertType } from './alert-type';

export type AlertKind = 'info' | 'success' | 'warning' | 'error';

/**
 * VALID is the one key whose kind is not simply its lower-case form: it becomes success.
 */
const LEGACY_TYPE_MAP: Readonly<Record<AlertType, AlertKind>> = {
  ERROR: 'error',
  WARNING: 'warning',
  VALID: 'success',
  INFO: 'info',
};

const ICON_MAP: Readonly<Record<AlertKind, string>> = {
  info: 'info',
  success: 'check_circle',
  warning: 'warning',
  error: 'report_problem',
};

const colorMap: Readonly<Record<AlertKind, string>> = {
  info: 'bg-info-200 border-l-info-700 text-info-700',
  success: 'bg-success-200 border-l-success-700 text-success-700',
  warning: 'bg-warning-200 border-l-warning-700 text-warning-700',
  error: 'bg-error-200 border-l-error-700 text-error-700',
};

/** One notice, composed by the page. */
@Component({
  selector: 'app-alert',
  imports: [ExternalLinks, Icon, Paragraph, TranslatePipe],
  host: { class: 'block', '[attr.title]': 'null' },
  template: `
    <div class="alert" role="alert" [class]="colors()">
      @if (shownIcon(); as icon) {
        <app-icon [name]="icon" />
      }
      <div class="min-w-0 flex-1">
        @if (title(); as title) {
          <app-paragraph color="darkgrey" weight="bold"
            ><span [appExternalLinks]="title | translate"></span
          ></app-paragraph>
        }
        @if (text(); as text) {
          <app-paragraph color="darkgrey"><span [appExternalLinks]="text | translate"></span></app-paragraph>
        }
        @if (additionalContent()) {
          <ng-content />
        }
      </div>
    </div>
  `,
})
export class AlertComponent {
  readonly type = input<AlertKind>();
  /** Used when there is no `type`. */
  readonly alertType = input<AlertType>();
  /** Defaults to the type's icon; an empty string for none. */
  readonly icon = input<string>();
  /**
   * The host binding sets the native title attribute to null, so these words do not also appear as
   * the browser's tooltip.
   */
  readonly title = input<string>();
  /** Has no effect: the title line follows `title` alone. */
  readonly hasTitle = input(false);
  readonly text = input<string>();
  readonly additionalContent = input(false);

  /**
   * `type` wins over `alertType`. With neither, this is undefined, and the box gets no colour
   * classes and no default icon. For example, VALID alone gives success, and from there the
   * success colours and check_circle.
   */
  private readonly shownType = computed(() => {
    const alertType = this.alertType();
    return this.type() ?? (alertType && LEGACY_TYPE_MAP[alertType]);
  });
  protected readonly colors = computed(() => {
    const type = this.shownType();
    return type && colorMap[type];
  });
  /**
   * Only null or undefined falls back to the map. With `||` instead, the default icon would come
   * back for a caller who asked for none.
   */
  protected readonly shownIcon = computed(() => {
    const type = this.shownType();
    return this.icon() ?? (type && ICON_MAP[type]);
  });
}
