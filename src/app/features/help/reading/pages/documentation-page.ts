/*
 * Puts the documentation in the page layout; the component inside does its own loading and shows
 * its own empty message.
 */
import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { DocumentationComponent } from '../components/documentation-component';

@Component({
  selector: 'app-documentation-page',
  imports: [DocumentationComponent, PageLayout],
  template: '<app-page-layout><app-documentation-component /></app-page-layout>',
})
export class DocumentationPage {}
