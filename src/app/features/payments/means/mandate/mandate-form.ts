/*
 * Collects the IBAN and BIC of a mandate together with the customer's consent, and turns them into
 * mandate data for the page that hosts it. The starting values come from the mandate in progress,
 * or from a newly built one if there is none. The host reads isFormValid and messages to drive its
 * footer, then calls checkUserAccepted and getFormValues when the customer goes on. Nothing is
 * saved here: the host owns that step.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { CmsMessages } from '@design-system/alerts/cms-messages';
import { Card } from '@design-system/cards/card';
import { ExternalLinks } from '@design-system/directives/external-links';
import { Tooltip } from '@design-system/feedback/tooltip';
import { printIban } from '@design-system/formatters/iban-formatter-pipe';
import { BankValidators } from '@design-system/forms/bank-validators';
import { ControlError } from '@design-system/inputs/control-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { MandateFormViewModel } from '../../builders/mandate-form-view-model';
import { InvestmentFacade } from '../../data/investment-facade';
import { InvestmentMessageFacade } from '../../data/investment-message-facade';
import type { MandateFormData } from '../../models/payment-mode';
import { ConsentBox } from '../../consent/consent-box';

/**
 * Inserted into the template string when the class is defined, so the template holds complete
 * translation keys.
 */
const TEXTS = 'component.investment.payment-option.mandate-form';

/** The account of a new mandate, or the new account of an existing one. */
@Component({
  selector: 'app-mandate-form',
  imports: [Card, CmsMessages, ControlError, ExternalLinks, Input, ConsentBox, Tooltip, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <app-cms-messages class="empty:hidden" [contributionAlerts]="messages()" [spacing]="true" />
    <app-card>
      <div class="card-text grid grid-cols-1 gap-5">
        <div class="field">
          <div class="label">
            <span id="mandate-iban">{{ '${TEXTS}.fields.iban.name' | translate }}</span>
            <app-tooltip [content]="'${TEXTS}.fields.iban.tooltip-content' | translate" />
          </div>
          <app-input
            type="iban"
            ariaLabelledby="mandate-iban"
            autocomplete="off"
            dataTestId="iban"
            [control]="ibanFormControl"
            [placeHolder]="'${TEXTS}.fields.iban.placeholder' | translate"
          >
            <app-control-error
              [control]="ibanFormControl"
              [texts]="{ iban: '${TEXTS}.errors.iban', required: '${TEXTS}.errors.required' }"
            />
          </app-input>
        </div>
        <app-input
          label="${TEXTS}.fields.bic.name"
          autocomplete="off"
          dataTestId="bic"
          [control]="bicFormControl"
          [uppercase]="true"
          [placeHolder]="'${TEXTS}.fields.bic.placeholder' | translate"
        >
          <app-control-error [control]="bicFormControl" [texts]="{ bic: '${TEXTS}.errors.bic' }" />
          <app-control-error [control]="bicFormControl" [texts]="{ required: '${TEXTS}.errors.required' }" />
        </app-input>
      </div>
    </app-card>
    <div
      class="cms-text soft tq5-theme-p2 px-1"
      [appExternalLinks]="'${TEXTS}.legal-explanation' | translate"
    ></div>
    <app-consent-box
      label="${TEXTS}.fields.legal-checkbox"
      missingText="component.investment.notifications.create-mandate-confirm"
    />
  `,
})
export class MandateForm {
  /**
   * Read once, when the form is created; later changes of the state do not reach the fields. The
   * initialisers below depend on it, so it has to stay first.
   */
  private readonly state = inject(InvestmentFacade).getStateSnapshot();
  /**
   * A mandate in progress wins, so a customer who comes back from the recap finds the account
   * already entered.
   */
  private readonly mandate = this.state.mandateWip ?? inject(MandateFormViewModel).buildMandateFormData();
  private readonly consent = viewChild.required(ConsentBox);

  /**
   * Any type other than 'ONE_TIME', and a missing investment method too, selects the
   * 'MANDATE_SELECTION_REG' messages.
   */
  readonly messages = toSignal(
    inject(InvestmentMessageFacade).getMessages(
      this.state.investmentMethod?.type === 'ONE_TIME' ? 'MANDATE_SELECTION' : 'MANDATE_SELECTION_REG',
    ),
  );
  /**
   * The country prefix 'FR' is offered only if the IBAN is null or undefined; an empty string is
   * kept as it is.
   */
  protected readonly ibanFormControl = new FormControl(printIban(this.mandate.iban ?? 'FR'), [
    Validators.required,
    BankValidators.ibanValidator,
  ]);
  protected readonly bicFormControl = new FormControl(this.mandate.bic ?? '', [
    Validators.required,
    BankValidators.bicValidator(),
  ]);

  /**
   * The group exists only to combine the validity of the two controls into one signal.
   */
  readonly isFormValid = fromControl(
    signal(new FormGroup({ iban: this.ibanFormControl, bic: this.bicFormControl })),
    ({ valid }) => valid,
  );

  /**
   * The consent box is a required view child, so this can be called only once the view has been
   * created.
   */
  checkUserAccepted(): boolean {
    return this.consent().checkUserAccepted();
  }

  /**
   * Returns undefined while a field is invalid. Otherwise the mandate's other fields, such as its
   * id, are carried over by the spread and the account fields are replaced.
   */
  getFormValues(): MandateFormData | undefined {
    if (!this.isFormValid()) return undefined;
    // The slices expect no space within the first four characters. 'FR14 2004 1010' gives the
    // country 'FR', the key '14' and the bban '20041010', while iban itself keeps its spaces.
    const iban = this.ibanFormControl.value ?? '';
    return {
      ...this.mandate,
      iban,
      ibanContryCode: iban.slice(0, 2),
      ibanKey: iban.slice(2, 4),
      bban: iban.slice(4).replaceAll(' ', ''),
      bic: this.bicFormControl.value?.toUpperCase(),
      userAccepted: this.checkUserAccepted(),
    };
  }
}
