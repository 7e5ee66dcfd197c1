/*
 * Wraps the donation explanations in the page layout, so that they can be shown as a page of their
 * own.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { BoDonationMoreComponent } from '../components/bo-donation-more-component';

@Component({
  selector: 'app-bo-donation-info-page',
  imports: [BoDonationMoreComponent, PageLayout],
  template: '<app-page-layout><app-bo-donation-more-component /></app-page-layout>',
})
export class BoDonationInfoPage {}
