/*
 * Shows the details of the savings options on a page of their own. They are read from the shared
 * facade and not requested here, so options() stays undefined until cetInterrogationOptions$
 * emits.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageLayout } from '@design-system/page/page-layout';
import { CetDescription } from '../components/days/cet-description';
import { CetFacade } from '../data/cet-facade';

@Component({
  selector: 'app-cet-home-description-page',
  imports: [CetDescription, PageLayout],
  template: '<app-page-layout><app-cet-description [options]="options()" /></app-page-layout>',
})
export class CetHomeDescriptionPage {
  protected readonly options = toSignal(inject(CetFacade).cetInterrogationOptions$);
}
