/*
 * Puts the call center's number in the page layout; the component inside loads it itself.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpPhoneComponent } from '../components/help-phone-component';

@Component({
  selector: 'app-help-phone-page',
  imports: [HelpPhoneComponent, PageLayout],
  template: '<app-page-layout><app-help-phone-component /></app-page-layout>',
})
export class HelpPhonePage {}
