/*
 * Stacks the progress title above the progress bar and passes its two inputs on to the title; the
 * bar takes none and reads its own data.
 */
import { Component, input } from '@angular/core';
import { ActionPlanProgressMinimalist } from '../../components/action-plan-progress-minimalist';
import { ActionPlanProgressBar } from './action-plan-progress-bar';

@Component({
  selector: 'app-retirement-planning-action-plan-progress',
  imports: [ActionPlanProgressBar, ActionPlanProgressMinimalist],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <app-action-plan-progress-minimalist
      data-testid="title"
      [editable]="editable()"
      [trackMode]="trackMode()"
    />
    <app-action-plan-progress-bar data-testid="bar" />
  `,
})
export class RetirementPlanningActionPlanProgress {
  /**
   * Editable unless the parent says otherwise, as the tracking view does.
   */
  readonly editable = input(true);
  readonly trackMode = input(false);
}
