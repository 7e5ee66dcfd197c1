/*
 * Shows the form inputs in their various states: empty, filled, in error, read only and disabled.
 * Most states come straight from form controls declared in the class and bound in the template.
 * The social security fields work differently, since they own their controls: the class finds them
 * after the first render and fills them from a list, matched by position.
 */
import { afterNextRender, Component, viewChildren } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import { BankValidators } from '@design-system/forms/bank-validators';
import { Checkbox } from '@design-system/inputs/checkbox';
import { FieldError } from '@design-system/inputs/field-error';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { SocialSecurityNumberInputComponent } from '@design-system/inputs/social-security-number-input-component';
import { Switch } from '@design-system/inputs/switch';
import { GalleryState } from '../state';

/**
 * The first state prints amount.value in its own name, so what the control really holds can be
 * compared with what the field displays while typing.
 */
@Component({
  imports: [
    Checkbox,
    FieldError,
    GalleryState,
    Input,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    SocialSecurityNumberInputComponent,
    Switch,
  ],
  template: `
    <app-gallery-state [name]="'app-input amount: empty, filled; the control holds ' + amount.value">
      <div class="grid grid-cols-[repeat(auto-fit,minmax(9rem,1fr))] gap-3">
        <app-input
          name="empty"
          label="Montant"
          type="amount"
          placeHolder="0"
          suffix="component.common.devise"
        >
          <p class="hint">À partir de 50,00 €</p>
        </app-input>
        <app-input
          name="filled"
          label="Montant"
          type="amount"
          placeHolder="0"
          suffix="component.common.devise"
          [control]="amount"
        />
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-switch: on, off">
      <app-switch class="mb-4" label="Activer la connexion rapide" [checked]="true" />
      <app-switch label="Activer la connexion rapide" />
    </app-gallery-state>
    <app-gallery-state name="app-input: text with an error, password, read only, whole number">
      <div class="grid gap-4">
        <app-input name="iban" label="IBAN" [control]="iban">
          @if (iban.hasError('iban')) {
            <app-field-error>Un IBAN français compte 27 caractères.</app-field-error>
          }
        </app-input>
        <div class="grid grid-cols-[repeat(auto-fit,minmax(9rem,1fr))] gap-3">
          <app-input name="password" label="Mot de passe" type="password" [control]="password" />
          <app-input name="employee" label="Matricule" [control]="employee" [readOnly]="true" />
        </div>
        <app-input
          name="children"
          label="Enfants à charge"
          type="number"
          step="1"
          placeHolder="0"
          [disableHintAndError]="true"
        />
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-radio-button">
      <mat-radio-group class="grid gap-2.5" aria-label="Que faire de ce montant" [formControl]="choice">
        @for (label of choices; track label) {
          <app-radio-button [label]="label" [value]="label" [outline]="true" />
        }
      </mat-radio-group>
    </app-gallery-state>
    <app-gallery-state name="app-radio-button on a dark ground" surface="brand">
      <mat-radio-group class="flex flex-wrap gap-6" aria-label="Plan" [formControl]="plan">
        @for (label of ['PEE', 'PER']; track label) {
          <app-radio-button colorScheme="white" [label]="label" [value]="label" />
        }
      </mat-radio-group>
    </app-gallery-state>
    <app-gallery-state name="app-checkbox: plain, with an outline">
      <div class="grid gap-3">
        <app-checkbox [control]="accepted" [label]="terms" />
        <app-checkbox label="Me prévenir par e-mail" weight="medium" [control]="notified" [outline]="true" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="out of use">
      <div class="grid gap-3">
        <app-input label="Montant" type="amount" suffix="component.common.devise" [control]="fixedAmount" />
        <app-radio-button label="Tout placer" [checked]="true" [disabled]="true" [outline]="true" />
        <app-checkbox label="Me prévenir par e-mail" [control]="fixedAnswer" />
      </div>
    </app-gallery-state>
    <app-gallery-state name="app-social-security-number-input-component: untouched, missing, short, wrong">
      <div class="grid gap-4 md:grid-cols-4">
        @for (number of socialSecurityNumbers; track $index) {
          <app-social-security-number-input-component />
        }
      </div>
    </app-gallery-state>
  `,
})
export default class InputsSection {
  protected readonly amount = new FormControl(1250.5);
  /**
   * The value has 20 characters once the spaces are removed, against the 27 the message asks for.
   * The template shows that message when the validator reports an error under the key 'iban'.
   */
  protected readonly iban = new FormControl('FR76 3000 4000 0312 3456', BankValidators.ibanValidator);
  protected readonly password = new FormControl('velmora29');
  protected readonly employee = new FormControl('004 871');
  /**
   * Each string is at once the label, the value and the track key of its button. The control
   * therefore holds the whole markup of the chosen entry, and two equal entries would clash.
   */
  protected readonly choices = [
    '<b>Tout placer</b><br><span class="tq5-theme-soft">Bloqué 5 ans, sans impôt sur le revenu</span>',
    '<b>Tout recevoir</b><br><span class="tq5-theme-soft">Versé sur votre compte, imposable</span>',
  ];
  /**
   * Starts on the first entry, so that button is selected from the outset. It reads choices and
   * has to stay below it.
   */
  protected readonly choice = new FormControl(this.choices[0]);
  protected readonly plan = new FormControl('PEE', Validators.required);
  /**
   * Holds a link inside the label, to show how the checkbox deals with markup in its text.
   */
  protected readonly terms =
    'J’ai lu les <a href="https://www.velmora.example/fonds">informations clés</a> de chaque fonds choisi';
  protected readonly accepted = new FormControl(true);
  protected readonly notified = new FormControl(false);
  /**
   * Disabling goes through the control's initial state, not through an input on the component. A
   * disabled control still exposes its value but is left out of validation.
   */
  protected readonly fixedAmount = new FormControl({ value: 1250.5, disabled: true });
  protected readonly fixedAnswer = new FormControl({ value: true, disabled: true });

  /**
   * One entry per rendered field, in the order given by the state's name: null leaves the field
   * untouched, the empty string stands for a missing number, '2 99 12' has only 5 digits, and the
   * last has 13 digits but starts with 9.
   */
  protected readonly socialSecurityNumbers = [null, '', '2 99 12', '9 99 99 99 999 999'];
  /**
   * The query returns the fields in template order, which is what lets an index here point to the
   * matching entry of socialSecurityNumbers. Another field of this type placed earlier in the
   * template would shift every pair.
   */
  private readonly socialSecurityFields = viewChildren(SocialSecurityNumberInputComponent);

  constructor() {
    // The control is marked as touched by hand, as if the reader had already left the field,
    // because nobody has focused it yet.
    this.iban.markAsTouched();
    // The fields do not exist while the constructor runs, so the query would be empty there. The
    // callback runs once, after the next render, when all of them are in place.
    afterNextRender(() => {
      for (const [index, { ssnControl }] of this.socialSecurityFields().entries()) {
        const number = this.socialSecurityNumbers[index];
        // Tests the type and not truthiness: the empty string must go through to show the missing
        // state, and only null is skipped.
        if (typeof number !== 'string') continue;
        ssnControl.setValue(number);
        // setValue does not mark a control as touched, so this has to be done separately. For the
        // empty string it is what sets the second field apart from the first.
        ssnControl.markAsTouched();
      }
    });
  }
}
