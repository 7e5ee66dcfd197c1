/*
 * Lists the conditions of the chosen option as check boxes and tells the facade, at each change,
 * whether all are ticked. The boxes are rebuilt from the inputs, so their state lives here and
 * only the overall result leaves.
 */
import { afterRenderEffect, Component, computed, ElementRef, inject, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { escapeHtml } from '@core/helpers/escape-html';
import type { Alert } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { Checkbox } from '@design-system/inputs/checkbox';
import { FundTexts } from '../../builders/fund-texts';
import { DirectedSchemeFacade } from '../data/directed-scheme-facade';
import type { UpdateConditionVm } from '../models/directed-scheme';

/** The consent that a change of management mode needs. A new list or a new error unticks every box. */
@Component({
  selector: 'app-directed-scheme-update-conditions-form-component',
  imports: [Alerts, Checkbox],
  host: { class: 'grid scroll-my-4 gap-3', '(change)': 'report()' },
  template: `
    @if (validationAlerts(); as alerts) {
      <app-alerts [alerts]="alerts" />
    }
    @for (line of lines(); track $index) {
      <app-checkbox [control]="line.box" [label]="line.label" [outline]="true" />
    }
  `,
})
export class DirectedSchemeUpdateConditionsFormComponent {
  readonly conditions = input<readonly UpdateConditionVm[]>();
  readonly validationAlerts = input<Alert>();

  private readonly facade = inject(DirectedSchemeFacade);
  private readonly texts = inject(FundTexts);

  protected readonly lines = computed(() => {
    // Read only to make the list depend on the error: without this call, a new error would leave
    // the old controls in place.
    this.validationAlerts();
    // A check box shows HTML, and an insurer's condition quotes the name of a scheme.
    return (this.conditions() ?? []).map(({ label }) => ({
      label: escapeHtml(this.texts.get(label)),
      box: new FormControl(false),
    }));
  });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Runs after rendering, so the alert is already in the page when the form scrolls into view.
    afterRenderEffect(() => {
      if (this.validationAlerts()) host.scrollIntoView({ behavior: 'smooth', block: 'nearest' });
    });
  }

  protected report(): void {
    // `every` is true for an empty list, but this runs only on a change event, which takes a box
    // to tick.
    this.facade.validateAllUpdateConditions(this.lines().every(({ box }) => box.value));
  }
}
