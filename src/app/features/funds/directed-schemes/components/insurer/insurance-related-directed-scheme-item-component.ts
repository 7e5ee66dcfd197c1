/*
 * Fills the shared option card with what is specific to an insurer's mode: its savings and its
 * document. The card reports a selection without a value, and this component adds the mode before
 * passing it on, so the parent knows which one was chosen. Opening the document is traced here and
 * does not select the mode.
 */
import { Component, inject, input, output } from '@angular/core';
import type { DirectedSchemeTraceParams } from '@core/analytics/catalogue/directed-scheme-traces';
import { MediaProvider } from '@core/context/media-provider';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { DocumentRow } from '@design-system/links/document-row';
import { TranslatePipe } from '@ngx-translate/core';
import { DirectedSchemeTracer } from '../../data/directed-scheme-tracer';
import type { InsuranceRelatedDirectedSchemeVm } from '../../models/directed-scheme';
import { ManagementOptionCard } from '../management-option-card';

/** One management mode of a partner insurer. */
@Component({
  selector: 'app-insurance-related-directed-scheme-item-component',
  imports: [ContextUnitPipe, DocumentRow, ManagementOptionCard, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let mode = insuranceRelatedDirectedScheme();
    <app-management-option-card [option]="mode" [isRadio]="isRadio()" (selected)="selected.emit(mode)">
      @if (mode.amount !== undefined) {
        <dl class="rows mt-2 border-t border-(--app-line) pt-1.5">
          <div>
            <dt>
              {{
                (media.isMobile() ? 'component.common.saving' : 'component.directed-scheme-update.saving')
                  | translate
              }}
            </dt>
            <dd class="amount">{{ mode.amount | contextUnit }}</dd>
          </div>
        </dl>
      }
      @if (mode.document; as document) {
        <app-document
          class="mt-3 -mb-2 border-t border-(--app-line) pt-2"
          [document]="document"
          [showType]="true"
          (traceActionEvent)="tracer.action('PRODUCT_SHEET_DOWNLOAD', traceParams())"
        />
      }
    </app-management-option-card>
  `,
})
export class InsuranceRelatedDirectedSchemeItemComponent {
  /**
   * An amount of 0 is displayed; undefined hides the row. The document section likewise depends on
   * a document being present.
   */
  readonly insuranceRelatedDirectedScheme = input.required<InsuranceRelatedDirectedSchemeVm>();
  /**
   * Handed on to the card. When false there is no radio button, so selected never fires.
   */
  readonly isRadio = input(false);
  /**
   * Optional, so the item can also be used where no product context is at hand for the trace.
   */
  readonly traceParams = input<DirectedSchemeTraceParams>();
  /**
   * Emits the very object received as input, which the parent can give back to the facade.
   */
  readonly selected = output<InsuranceRelatedDirectedSchemeVm>();

  /**
   * Its isMobile is evaluated in the template to choose between the two savings labels.
   */
  protected readonly media = inject(MediaProvider);
  protected readonly tracer = inject(DirectedSchemeTracer);
}
