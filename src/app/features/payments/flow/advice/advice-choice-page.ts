import { Component } from '@angular/core';
import { PageLayout } from '@design-system/page/page-layout';
import { AdviceChoiceComponent } from './advice-choice-component';

/** No step of the flow leads here, and where each choice leads is not settled: the outputs stay unbound. */
@Component({
  selector: 'app-voluntary-payment-advice-choice-page',
  imports: [AdviceChoiceComponent, PageLayout],
  template: '<app-page-layout><app-voluntary-payment-advice-choice-component /></app-page-layout>',
})
export class AdviceChoicePage {}
