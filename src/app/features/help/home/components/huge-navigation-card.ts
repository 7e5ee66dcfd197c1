/*
 * Draws one help card as a section with an icon, texts and a button, and emits the card when the
 * button is clicked. The type of the card sets the layout, and optional fields fall back from the
 * wide version to the plain one. Nothing is drawn while the card is missing or not displayed.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { HelpCardType, HelpMenuCard } from '../models/help-menu-card';

/** A help card for wide screens, with a button of its own. No page of the phone app shows it. */
@Component({
  selector: 'app-huge-navigation-card',
  imports: [Button, ExternalLinks, Heading, Icon, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let shown = card();
    @if (shown && shown.isDisplayed) {
      @let isLarge = shown.type === types.LARGE_ICON;
      <section
        class="tq5-theme-layer-xs flex h-full flex-wrap gap-4 p-6"
        [class]="shown.type === types.COLUMN ? 'flex-col' : 'items-center'"
      >
        <span class="ring-icon relative" [class.size-24]="isLarge">
          <app-icon
            [size]="isLarge ? 'xl' : 'md'"
            [name]="shown.hugeSvgIcon ?? shown.svgIcon ?? shown.hugeIcon ?? shown.icon"
          />
          @if (shown.badge; as badge) {
            <span class="count absolute -top-1 -right-1 bg-primary-600">{{ badge.value }}</span>
          }
        </span>
        <div class="max-w-full min-w-0 grow" [class.basis-48]="shown.type !== types.COLUMN">
          @if (shown.htmlContent; as html) {
            <div [appExternalLinks]="html"></div>
          } @else {
            <app-heading class="[&>*]:mb-1" variant="h3">
              {{ shown.hugeLabel ?? shown.label ?? '' | translate }}
            </app-heading>
            <app-paragraph color="grey">{{
              shown.hugeSuffix ?? shown.suffix ?? '' | translate
            }}</app-paragraph>
            @if (isLarge && shown.largeContent) {
              <app-paragraph class="mt-2 max-sm:hidden">{{ shown.largeContent | translate }}</app-paragraph>
            }
          }
        </div>
        <app-button
          class="max-w-full"
          iconPlace="right"
          [label]="shown.actionLabel"
          [icon]="shown.actionIcon"
          [variant]="shown.actionRaised ? 'solid' : 'outline'"
          (click)="actionClick.emit(shown)"
        />
      </section>
    }
  `,
})
export class HugeNavigationCard {
  /**
   * Not required, so the template checks for undefined before reading isDisplayed. For the icon,
   * svgIcon comes before hugeIcon, so a card with both and no hugeSvgIcon shows svgIcon. The
   * fallbacks skip only null and undefined: an empty hugeLabel would still hide the label.
   */
  readonly card = input<HelpMenuCard>();
  /**
   * Carries the whole card, so the parent can take both the link and the trace from it; neither is
   * used here.
   */
  readonly actionClick = output<HelpMenuCard>();

  /**
   * A template sees the members of its class but not the constants of the module, so the values
   * are exposed here. LARGE_ICON enlarges the icon and allows largeContent, and COLUMN stacks the
   * parts.
   */
  protected readonly types = HelpCardType;
}
