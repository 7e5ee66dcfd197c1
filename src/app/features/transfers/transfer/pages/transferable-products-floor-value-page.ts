/*
 * Lets the employee enter floor values for the options being sold, or skip them. The form
 * component reports its values through an event into the `floorValues` signal, which also decides
 * whether the validate button is enabled. Validating and skipping meet in `onGoToNextStep`, which
 * gives the values to the facade and opens the choice of the receiving product. Validating first
 * has the values with a warning confirmed one after the other.
 */
import { Component, inject, signal } from '@angular/core';
import { EventBus } from '@core/events/event-bus';
import { escapeHtml } from '@core/helpers/escape-html';
import { PageStack } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { TransferableProductsRoute } from '@core/navigation/routes/transferable-products-route';
import { ButtonConfig } from '@design-system/buttons/button-config';
import { Texts } from '@design-system/formatters/texts';
import { PageLayout } from '@design-system/page/page-layout';
import { TransferableOptionFactory } from '../../builders/transferable-option-factory';
import type { OptionFloorValue } from '../builders/floor-values-form';
import { TransferableProductsFloorValueComponent } from '../components/transferable-products-floor-value-component';
import { TransferableProductsFacade } from '../data/transferable-products-facade';
import { TRANSFER_STEPS, TransferableProductsStep } from '../models/transferable-products-step';

const WARNING = 'component.transferable-products.floor-value.warning-tooltip';

@Component({
  selector: 'app-transferable-products-floor-value-page',
  imports: [PageLayout, TransferableProductsFloorValueComponent],
  template: `
    <app-page-layout
      [steps]="steps"
      [currentStep]="currentStep"
      [primaryAction]="validateButton"
      [secondaryAction]="skipButton"
    >
      <app-transferable-products-floor-value-component
        (floorValuesChanged)="floorValues.set($event)"
        (aboutClick)="onAboutLinkClick()"
        (documentationClick)="onDocumentationLinkClick()"
      />
    </app-page-layout>
  `,
})
export class TransferableProductsFloorValuePage {
  private readonly bus = inject(EventBus);
  private readonly facade = inject(TransferableProductsFacade);
  private readonly pages = inject(PageStack);
  private readonly texts = inject(Texts);

  protected readonly steps = TRANSFER_STEPS;
  protected readonly currentStep = TransferableProductsStep.CHOICE;
  protected readonly floorValues = signal<readonly OptionFloorValue[]>([]);
  protected readonly validateButton = new ButtonConfig({
    label: 'component.common.i-valid',
    // An empty list blocks this button, so going on without a floor value takes the skip button.
    disabled: () => !this.floorValues().length,
    onClick: () => void this.onSubmitFloorValues(),
  });
  protected readonly skipButton = new ButtonConfig({
    label: 'component.common.i-skip-step',
    variant: 'outline',
    dataTestId: 'skip-button',
    // An empty list and not a missing call: the facade then receives an empty map in place of
    // values.
    onClick: () => this.onGoToNextStep([]),
  });

  protected onAboutLinkClick(): void {
    void this.pages.forward(TransferableProductsRoute.FLOOR_VALUE_ABOUT_FULL);
  }

  protected onDocumentationLinkClick(): void {
    void this.pages.forward(HelpRoute.HELP_DOCUMENTATION_LINK);
  }

  /**
   * Asks one question at a time, in the order of the list. If the first and third of three values
   * carry a warning, the third is asked about after the first was confirmed, and a refusal returns
   * before anything reaches the facade. The signal is read once at the start, so the values that
   * were confirmed are the ones handed over.
   */
  private async onSubmitFloorValues(): Promise<void> {
    const floorValues = this.floorValues();
    for (const { warning, optionLabel } of floorValues)
      if (warning && !(await this.openWarningDialog(optionLabel))) return;
    this.onGoToNextStep(floorValues);
  }

  private openWarningDialog(label: string): Promise<boolean> {
    // The label is escaped because it becomes part of the popup's message, where characters such
    // as `<` or `&` could count as markup.
    const params = { factor: TransferableOptionFactory.FLOOR_VALUE_WARN_FACTOR, label: escapeHtml(label) };
    // Turns the popup's two callbacks into one answer that can be awaited. As long as neither is
    // called, the promise stays open and the page stays on this step.
    return new Promise((answer) =>
      this.bus.publish('MOBILE_CONFIRMATION_POPUP', {
        message: this.texts.get(`${WARNING}.content`, params),
        confirmButtonKey: `${WARNING}.confirm`,
        cancelButtonKey: 'component.common.cancel',
        onConfirm: () => answer(true),
        onCancel: () => answer(false),
      }),
    );
  }

  /**
   * The map is keyed by option, so if an option came twice its last value would count. The facade
   * is told before the move, so the next page starts with the new values.
   */
  private onGoToNextStep(floorValues: readonly OptionFloorValue[]): void {
    this.facade.setOptionFloorValues(new Map(floorValues.map(({ optionId, value }) => [optionId, value])));
    void this.pages.forward(TransferableProductsRoute.RECEIVING_PRODUCT_CHOICE_FULL);
  }
}
