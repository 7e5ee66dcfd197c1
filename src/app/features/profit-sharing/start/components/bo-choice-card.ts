/*
 * Draws one way to reply as a card and reports when the employee takes it. The blocks of the
 * template follow the fields of the choice: explanations, gauges and footers appear only where the
 * choice has them. A press on the main button runs `select`, which asks for confirmation first if
 * the choice carries a warning, and then emits. The parent does the navigation, both for the
 * choice and for the tax simulation.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type Observable, of } from 'rxjs';
import { TraceAction } from '@core/analytics/directives/trace-action';
import * as TraceLabels from '@core/analytics/labels';
import { Button } from '@design-system/buttons/button';
import { Card } from '@design-system/cards/card';
import { CardFooter } from '@design-system/cards/card-footer';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import type { InformativeDialogData } from '@design-system/dialogs/informative-dialog-component';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Icon } from '@design-system/text/icon';
import { Donut } from '@widgets/charts/donut';
import type { BoChoice } from '../../models/bo-model';
import { choiceClickTrace } from '../builders/bo-start-traces';

/**
 * Written into the template string as well as into the dialog texts, so it has to stay a constant
 * that can be resolved when the template is compiled.
 */
const CHOICE = 'component.transaction.bo.choice';

/** The filled button is the one that stays on the page. */
const CONTRIBUTION_WARNING: InformativeDialogData = {
  title: `${CHOICE}.receive-all.contribution.dialog.title`,
  content: `${CHOICE}.receive-all.contribution.dialog.content`,
  primaryActionLabel: `${CHOICE}.receive-all.contribution.dialog.i-take`,
  secondaryActionLabel: `${CHOICE}.receive-all.action-label`,
  secondaryActionValidate: true,
  visualUrl: 'assets/images/young_boy_dreams_air.png',
  navigationLog: 'EP_OP_POPIN_ABD',
};

/** One way to reply. A choice holds only the texts and the gauge of its own type. */
@Component({
  selector: 'app-bo-choice-card',
  imports: [Button, Card, CardFooter, Donut, ExternalLinks, Icon, Tooltip, TraceAction, TranslatePipe],
  host: { class: 'block' },
  template: `
    @let choice = boChoice();
    <app-card class="h-full">
      <div class="card-text flex h-full flex-col gap-3">
        <div>
          <h3 class="tq5-component-heading brand m-0">{{ choice.title }}</h3>
          @if (choice.donationAvailable || donationMode()) {
            <p class="soft tq5-theme-p2" [class.invisible]="!choice.donationAvailable">
              {{ 'component.transaction.bo.donation.choice' | translate }}
              <app-icon name="tq5:donation" size="sm" />
            </p>
          }
        </div>

        @if (choice.explanation; as explanation) {
          <p>
            <span [appExternalLinks]="explanation"></span>
            @if (choice.hasEmployerContributionTooltip) {
              <app-tooltip content="${CHOICE}.invest-all.tooltip-content" [trace]="traces().tooltip" />
            }
          </p>
        }
        @if (choice.replyType === 'MIXED') {
          @if (choice.explanationInvest; as explanation) {
            <p [appExternalLinks]="explanation"></p>
          }
          <p class="soft flex items-center gap-3">
            <span class="h-px flex-1 bg-grey-50"></span>
            {{ '${CHOICE}.invest-and-receive.and' | translate }}
            <span class="h-px flex-1 bg-grey-50"></span>
          </p>
          @if (choice.explanationReceive; as explanation) {
            <p [appExternalLinks]="explanation"></p>
          }
        }
        @if (choice.employerContributionAmountDonut; as gauge) {
          <app-donut [donut]="gauge.donut" />
          <p class="tq5-theme-p2 text-center" [appExternalLinks]="choice.totalWithAmount"></p>
        }
        @if (choice.taxAmountDonut; as gauge) {
          <app-donut [donut]="gauge.donut" />
          <div class="flex items-center justify-between gap-2">
            <p class="tq5-theme-p2 min-w-0" [appExternalLinks]="gauge.taxLabel"></p>
            <button
              type="button"
              class="tq5-design-icon-button brand flex-none"
              [attr.aria-label]="'component.transaction.tax-simulation.title-mobile' | translate"
              [appTraceAction]="traces().tax"
              (click)="updateSimulationNavigation.emit()"
            >
              <app-icon name="edit" />
            </button>
          </div>
        }

        <app-button
          class="mt-auto"
          [variant]="isOnlyChoice() ? 'solid' : 'outline'"
          [label]="choice.actionLabel"
          [appTraceAction]="traces().select"
          (click)="select()"
        />
      </div>
      @if (choice.warning; as warning) {
        <app-card-footer backgroundColor="warning">
          <p class="card-text tq5-theme-p2 text-warning-700">{{ warning | translate }}</p>
        </app-card-footer>
      }
      @if (choice.information; as information) {
        <app-card-footer backgroundColor="blue">
          <p class="card-text tq5-theme-p2">{{ information | translate }}</p>
        </app-card-footer>
      }
    </app-card>
  `,
})
export class BoChoiceCard {
  /**
   * `warning` has two effects: it adds the coloured footer and makes `select` open the dialog. The
   * two explanations for investing and receiving are read only when the reply type is MIXED.
   */
  readonly boChoice = input.required<BoChoice>();
  /**
   * Used for the traces alone; nothing in the card's look depends on it.
   */
  readonly mandatory = input.required<boolean>();
  /** Its button is then the page's filled one; of several none stands out. */
  readonly isOnlyChoice = input(false);
  /** Another card has a donation line: this one keeps room for it. */
  readonly donationMode = input(false);
  /**
   * Carries no value: the parent draws one card per choice and knows which reply type this one
   * stands for. It is emitted once the choice is confirmed, not at the press itself.
   */
  readonly boChoiceClick = output();
  /**
   * Emitted by the pencil button beside the tax gauge, so a choice without `taxAmountDonut` never
   * emits it.
   */
  readonly updateSimulationNavigation = output();

  private readonly dialogs = inject(DialogHelper);

  /**
   * Computed rather than built once, because required inputs cannot be read while the component is
   * being constructed. The traces also follow if the parent hands over another choice.
   */
  protected readonly traces = computed(() => {
    // The three traces share this flag, but only `select` tells the reply type; the other two tell
    // a click label.
    const mandatory = this.mandatory();
    return {
      select: choiceClickTrace(mandatory, { replyType: this.boChoice().replyType }),
      tax: choiceClickTrace(mandatory, { clicLabel: TraceLabels.mobile.clic.modifierTauxMarginal }),
      tooltip: choiceClickTrace(mandatory, { clicLabel: TraceLabels.common.choixCarteInfobulle }),
    };
  });

  /**
   * Both ways end in the same subscription, so the condition for emitting stands in one place.
   */
  protected select(): void {
    // Without a warning `of(true)` answers at once and the choice is emitted within the click.
    // With one, nothing is emitted until the dialog answers.
    const answer$: Observable<unknown> = this.boChoice().warning
      ? this.dialogs.showInformativeDialog(CONTRIBUTION_WARNING)
      : of(true);
    answer$.subscribe((goesOn) => {
      // A falsy answer leaves the employee on the page with nothing emitted, and the button can be
      // pressed again.
      if (goesOn) this.boChoiceClick.emit();
    });
  }
}
