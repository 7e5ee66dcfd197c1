/*
 * Shows an insurer's management modes as one radio group divided into sections, followed by the
 * conditions when the facade asks for them. State lives in the facade: a click travels from the
 * card through the item to notifySelect, which calls the facade, and its streams then bring the
 * new state back as signals. The component keeps no selection of its own, so what is marked as
 * chosen follows from the modes the facade emits.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MediaProvider } from '@core/context/media-provider';
import { TranslatePipe } from '@ngx-translate/core';
import { DirectedSchemeFacade } from '../../data/directed-scheme-facade';
import { DirectedSchemeTracer } from '../../data/directed-scheme-tracer';
import type { InsuranceRelatedDirectedSchemeVm } from '../../models/directed-scheme';
import { DirectedSchemeUpdateConditionsFormComponent } from '../directed-scheme-update-conditions-form-component';
import { ManagementOptionHeading } from '../management-option-heading';
import { InsuranceRelatedDirectedSchemeItemComponent } from './insurance-related-directed-scheme-item-component';

/** The management modes of a plan that a partner insurer holds, as one choice. */
@Component({
  selector: 'app-insurance-related-directed-scheme-update-container-component',
  imports: [
    DirectedSchemeUpdateConditionsFormComponent,
    InsuranceRelatedDirectedSchemeItemComponent,
    ManagementOptionHeading,
    TranslatePipe,
  ],
  host: { class: 'grid gap-7' },
  template: `
    @if (product(); as product) {
      @if (!isAppMobile) {
        <div>
          <p>{{ key + '.info-insurance-1' | translate }}</p>
          <p class="mt-2 italic">{{ key + '.info-insurance-2' | translate }}</p>
        </div>
      }
      <div class="grid gap-7" role="group" [attr.aria-label]="key + '.title' | translate">
        @for (group of groups(); track group.kind) {
          <section class="grid gap-3">
            <div>
              <app-management-option-heading>
                {{ key + '.' + group.kind + '-directed-scheme-title' | translate }}
              </app-management-option-heading>
              @if (group.kind !== 'free-management') {
                <p class="soft">{{ key + '.' + group.kind + '-directed-scheme-subtitle' | translate }}</p>
              }
            </div>
            @for (mode of group.modes; track $index) {
              <app-insurance-related-directed-scheme-item-component
                [insuranceRelatedDirectedScheme]="mode"
                [isRadio]="true"
                [traceParams]="product.traceParams"
                (selected)="notifySelect($event)"
              />
            }
          </section>
        }
      </div>
      @if (showConditions()) {
        <app-directed-scheme-update-conditions-form-component
          [conditions]="chosen()?.updateConditions"
          [validationAlerts]="conditionsError()"
        />
      }
    }
  `,
})
export class InsuranceRelatedDirectedSchemeUpdateContainerComponent {
  private readonly facade = inject(DirectedSchemeFacade);
  private readonly tracer = inject(DirectedSchemeTracer);

  /**
   * Prefix of the translation keys of this screen, completed in the template.
   */
  protected readonly key = 'component.directed-scheme-update';
  /**
   * A plain value taken at creation; the introductory texts are left out in the phone app.
   */
  protected readonly isAppMobile = inject(MediaProvider).isAppMobile();
  /**
   * Undefined until the facade emits a product, and nothing is rendered before that.
   */
  protected readonly product = toSignal(this.facade.selectedProductInsuranceRelatedDirectedSchemes$);
  /**
   * Supplies the conditions to accept. With no mode chosen the form receives undefined.
   */
  protected readonly chosen = toSignal(this.facade.selectedInsuranceRelatedDirectedScheme$);
  /**
   * Kept apart from chosen, because the facade decides when a choice needs consent; a choice alone
   * does not open the form.
   */
  protected readonly showConditions = toSignal(
    this.facade.showInsuranceRelatedDirectedSchemeUpdateConditions$,
  );
  /**
   * Filled by a refused validation, and shown inside the conditions form rather than at the top of
   * the screen.
   */
  protected readonly conditionsError = toSignal(this.facade.updateConditionsValidationErrorAlerts$);

  /**
   * Array order is screen order. With two exclusive modes, no profiled ones and a free one, the
   * result is the exclusive group with 2 modes and the free-management group with 1; the profiled
   * heading disappears with its empty list. Without a product all three are empty and so is the
   * result.
   */
  protected readonly groups = computed(() => {
    const product = this.product();
    const free = product?.freeManagementDirectedScheme;
    return [
      { kind: 'exclusive', modes: product?.exclusiveDirectedScheme ?? [] },
      { kind: 'profiled', modes: product?.profiledDirectedScheme ?? [] },
      { kind: 'free-management', modes: free ? [free] : [] },
    ].filter(({ modes }) => modes.length);
  });

  /**
   * Also runs when the chosen mode is clicked again, since the card listens to clicks.
   */
  protected notifySelect(mode: InsuranceRelatedDirectedSchemeVm): void {
    // The signal may be undefined in type, although the radio buttons exist only while there is a
    // product.
    this.tracer.view('SELECTION_NAVIGATION', this.product()?.traceParams);
    this.facade.selectInsuranceRelatedDirectedScheme(mode);
  }
}
