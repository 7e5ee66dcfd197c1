/*
 * Puts the alert form's help text inside the standard page layout, with no state, inputs or logic
 * of its own.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { FundAlertFormHelp } from '../components/fund-alert-form-help';

@Component({
  selector: 'app-fund-alert-form-help-page',
  imports: [FundAlertFormHelp, PageLayout],
  template: '<app-page-layout><app-fund-alert-form-help class="tq5-theme-layer-xs p-4" /></app-page-layout>',
})
export class FundAlertFormHelpPage {}
