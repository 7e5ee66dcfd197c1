/*
 * Shows the investor profile card and, below it, a fixed notice about getting advice. The page
 * holds no state and loads nothing itself: the card reads the profile through its own facade, and
 * draws nothing without a profile type, in which case the notice stands alone.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { CompletedProfileComponent } from '../public-ui/completed-profile-component';

@Component({
  selector: 'app-completed-profile-page',
  imports: [CompletedProfileComponent, PageLayout, Paragraph, TranslatePipe],
  template: `
    <app-page-layout>
      <app-completed-profile-component />
      <div class="on-brand mt-3 grid gap-1 rounded-lg bg-primary-600 p-4 md:p-6">
        <app-paragraph color="white" weight="bold">
          {{ 'component.advice.completed-profile.advice.get-advice' | translate }}
        </app-paragraph>
        <app-paragraph color="white">
          {{ 'component.advice.completed-profile.advice.not-available-on-mobile' | translate }}
        </app-paragraph>
      </div>
    </app-page-layout>
  `,
})
export class CompletedProfilePage {}
