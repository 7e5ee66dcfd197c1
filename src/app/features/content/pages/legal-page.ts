/*
 * Puts the legal notices component into the page layout and adds no state or logic of its own.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { LegalNoticesComponent } from '../components/legal-notices-component';

@Component({
  selector: 'app-legal-page',
  imports: [LegalNoticesComponent, PageLayout],
  template: '<app-page-layout><app-legal-notices-component /></app-page-layout>',
})
export class LegalPage {}
