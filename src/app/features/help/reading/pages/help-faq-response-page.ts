/*
 * Is the last level of the FAQ, a page layout around the answer to the selected question.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { HelpFaqResponse } from '../components/help-faq-response';

@Component({
  selector: 'app-help-faq-response-page',
  imports: [HelpFaqResponse, PageLayout],
  template: '<app-page-layout><app-help-faq-response /></app-page-layout>',
})
export class HelpFaqResponsePage {}
