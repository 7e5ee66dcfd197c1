import { NgTemplateOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import { TraceAction } from '@core/analytics/directives/trace-action';
import type { Trace } from '@core/analytics/trace';
import { clickByKey } from '../directives/click-by-key';
import { Icon } from '../text/icon';
import { Paragraph, ParagraphVariant, ParagraphWeight } from '../text/paragraph';
import type { TextAlignKey } from '../text/text-align';

/** A link or, without an address, a button that looks like one: pages listen to its click. */
@Component({
  selector: 'app-link',
  imports: [Icon, NgTemplateOutlet, Paragraph, TraceAction],
  // An inline-block leaves the blanks at its ends out, and does not take over the line by itself.
  styles: `
    span {
      text-decoration: inherit;
    }
    /* The icon stays beside a text that wraps. */
    .with-icon {
      display: inline-flex;
      align-items: flex-end;
      max-width: 100%;
    }
    .with-icon > :first-child {
      min-width: 0;
    }
  `,
  template: `
    <ng-template #anchor>
      <a
        class="tq5-component-link-native cursor-pointer"
        [class.easy-target]="!inline()"
        [class.with-icon]="!inline() && icon()"
        rel="noopener"
        [attr.href]="href() || null"
        [target]="target()"
        [attr.role]="href() ? null : 'button'"
        [attr.tabindex]="href() ? null : 0"
        [appTraceAction]="trace()"
        (click)="cancelWithoutAddress($event)"
        (keydown.enter)="press($event)"
        (keydown.space)="press($event)"
        ><span [class]="inline() ? '' : 'inline-block max-w-full'"><ng-content /></span>
        @if (icon(); as icon) {
          <span><app-icon class="ml-1" size="xs" [name]="icon" /></span>
        }
      </a>
    </ng-template>
    @if (inline()) {
      <ng-container [ngTemplateOutlet]="anchor" />
    } @else {
      <app-paragraph [variant]="variant()" [weight]="weight()" [align]="align()" [noWrap]="noWrap()">
        <ng-container [ngTemplateOutlet]="anchor" />
      </app-paragraph>
    }
  `,
})
export class Link {
  readonly href = input<string | null>();
  readonly target = input('_self');
  readonly variant = input<ParagraphVariant>('p2');
  readonly weight = input<ParagraphWeight>('medium');
  readonly align = input<TextAlignKey>('left');
  readonly noWrap = input(false);
  readonly icon = input<string>();
  /** Within a running text. */
  readonly inline = input(false);
  readonly trace = input<Trace | null>();

  protected press(event: Event): void {
    if (!this.href()) clickByKey(event);
  }

  /** As a button it must not also act on a label or a link around it. */
  protected cancelWithoutAddress(click: Event): void {
    if (!this.href()) click.preventDefault();
  }
}
