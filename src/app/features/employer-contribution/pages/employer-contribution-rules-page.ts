/*
 * Frames the rules component in a full-width page layout; the content and its logic lie in that
 * component.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { RulesComponent } from '../components/rules-component';

@Component({
  selector: 'app-employer-contribution-rules-page',
  imports: [PageLayout, RulesComponent],
  template: `<app-page-layout [fullWidth]="true"
    ><app-employer-contribution-rules-component
  /></app-page-layout>`,
})
export class EmployerContributionRulesPage {}
