/*
 * Lays out the mandate for a last reading before signature: the customer, the creditor, the
 * employee account and then the bank account, followed by a consent box. Two computed values turn
 * the mandate into blocks with a title and rows, and a single template draws them all. The host
 * page passes the mandate in and asks checkUserAccepted before it signs.
 */
import { Component, computed, inject, input, viewChild } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { Card } from '@design-system/cards/card';
import { Texts } from '@design-system/formatters/texts';
import { Heading } from '@design-system/text/heading';
import type { MandateFormData } from '../../models/payment-mode';
import { ConsentBox } from '../../consent/consent-box';

/**
 * The titles and row labels below are only the ends of keys: the block template joins them to this
 * prefix before it translates them.
 */
const TEXTS = 'component.investment.payment-option.mandate-recap';

/** The mandate about to be signed. */
@Component({
  selector: 'app-mandate-recap-component',
  imports: [Card, Heading, ConsentBox, NgTemplateOutlet, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-4' },
  template: `
    <app-card>
      <div class="card-text">
        <app-heading class="[&>*]:my-0" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
        <p class="soft mb-3">{{ '${TEXTS}.subtitle' | translate }}</p>
        <p class="tq5-theme-p2">{{ '${TEXTS}.explanation' | translate }}</p>
        @for (party of parties(); track party.title) {
          <ng-container *ngTemplateOutlet="block; context: party" />
        }
        <p class="soft tq5-theme-p2 mt-3">{{ '${TEXTS}.mid-explanation' | translate }}</p>
        <ng-container *ngTemplateOutlet="block; context: account()" />
        <hr class="divider my-4" />
        <p class="soft tq5-theme-p2">{{ '${TEXTS}.end-explanation' | translate }}</p>
      </div>
    </app-card>
    <app-consent-box
      label="${TEXTS}.checkbox-label"
      missingText="component.investment.notifications.validate-mandate-confirm"
    />
    <ng-template #block let-title="title" let-rows="rows">
      <hr class="divider my-4" />
      <app-heading class="[&>*]:mb-1" variant="h3">{{ '${TEXTS}.' + title | translate }}</app-heading>
      <dl class="rows">
        @for (row of rows; track row[0]) {
          <div>
            <dt class="basis-auto">{{ '${TEXTS}.' + row[0] | translate }}</dt>
            <dd class="wrap-anywhere">{{ row[1] }}</dd>
          </div>
        }
      </dl>
    </ng-template>
  `,
})
export class MandateRecapComponent {
  readonly mandateForm = input.required<MandateFormData>();

  private readonly texts = inject(Texts);
  /**
   * Required, because the box is in the template unconditionally; it can be read only after the
   * view exists.
   */
  private readonly consent = viewChild.required(ConsentBox);

  /**
   * Each row is a pair of label key and value. The template tracks blocks by title and rows by
   * label key, so titles must differ from one another, and so must the keys within a block.
   */
  protected readonly parties = computed(() => {
    const user = this.mandateForm().userData;
    // The creditor's details come from the translations and not from the mandate: 'first-value' is
    // looked up under creditor-block and put in upper case.
    const creditor = (name: string): string =>
      this.texts.get(`${TEXTS}.creditor-block.${name}`).toUpperCase();
    return [
      {
        title: 'user-block.title',
        rows: [
          ['user-block.last-name', user.lastName],
          ['user-block.first-name', user.firstName],
          ['user-block.address', user.addressLabel],
          ['user-block.zip-code', user.zipCode],
          ['user-block.city', user.city],
          ['user-block.country', user.country],
        ],
      },
      {
        title: 'creditor-block.title',
        rows: [
          ['user-block.address', creditor('first-value')],
          ['creditor-block.creditor-id', creditor('creditor-value')],
        ],
      },
      {
        title: 'my-account-block.title',
        rows: [
          ['my-account-block.company-name', user.companyName],
          ['my-account-block.employee-id', user.employeeId],
        ],
      },
    ];
  });
  /**
   * Kept apart from the parties because the template puts a paragraph between them. It needs the
   * same title and rows properties, which the block template reads from its context.
   */
  protected readonly account = computed(() => ({
    title: 'mandate-form-block.user-title',
    rows: [
      ['mandate-form-block.iban', this.mandateForm().iban],
      ['mandate-form-block.bic', this.mandateForm().bic],
    ],
  }));

  /**
   * Leaves the decision to the consent box, so the host does not need to know how consent is held.
   */
  checkUserAccepted(): boolean {
    return this.consent().checkUserAccepted();
  }
}
