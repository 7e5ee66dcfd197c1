/*
 * Shows the phone number of the call center as a link that dials it, with the opening hours below.
 * The number comes from the facade, and the empty message takes its place when there is none. The
 * hours depend on the user's intermediary.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { UserProvider } from '@core/context/user-provider';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { heldWhileLoading } from '../../data/held-while-loading';
import { HelpFacade } from '../../data/help-facade';

@Component({
  selector: 'app-help-phone-component',
  imports: [Heading, Icon, LoadState, Paragraph, TranslatePipe],
  template: `
    <app-heading class="[&>*]:mt-1 [&>*]:mb-3" variant="h2">{{
      'component.help.phone-page.title' | translate
    }}</app-heading>
    <app-load-state
      emptyTitle="component.help.phone-page.empty-title"
      emptyText="component.help.phone-page.empty-text"
      [load]="phone"
      [isEmpty]="!phone.value()"
    >
      <div class="tq5-theme-layer-xs flex flex-wrap items-start gap-4 p-4">
        <span class="ring-icon"><app-icon name="tq5:phoneIcon" /></span>
        <div class="min-w-0 flex-[1_1_10rem]">
          <app-paragraph weight="bold">{{ 'component.help.shared-labels.title' | translate }}</app-paragraph>
          <a class="tq5-component-link-native my-2 inline-block text-2xl" [href]="dial()">
            {{ phone.value() }}
          </a>
          <app-paragraph>{{ 'component.help.shared-labels.days' | translate }}</app-paragraph>
          <app-paragraph>{{ 'component.help.shared-labels.complement' | translate }}</app-paragraph>
          <app-paragraph>{{ hours | translate }}</app-paragraph>
        </div>
      </div>
    </app-load-state>
  `,
})
export class HelpPhoneComponent {
  private readonly facade = inject(HelpFacade);

  /**
   * Holds a translation key, not a text, so the template still has to translate it. The choice is
   * made once, at creation.
   */
  protected readonly hours = inject(UserProvider).hasBrevaltIntermediary()
    ? 'component.help.shared-labels.hours-brevalt'
    : 'component.help.shared-labels.hours';
  /**
   * Hands over both the number that the facade already holds and a new load, so the two sources
   * end in one value for the template.
   */
  protected readonly phone = loadOnVisit(() =>
    heldWhileLoading(this.facade.callCenterPhone$, this.facade.loadCallCenterPhone()),
  );
  /**
   * Only the link loses its whitespace: "12 34 56" is displayed as it stands and dialled as
   * `tel:123456`. The `g` flag matters, as without it only the first space would go. Without a
   * number the result is a bare `tel:`.
   */
  protected readonly dial = computed(() => `tel:${this.phone.value()?.replace(/\s/g, '') ?? ''}`);
}
