/*
 * Shows a yes/no question and, on yes, a text field whose value goes to the redemption state
 * through the facade. The answer lives in a signal and the text in a form control that outlives
 * the field, so the two change separately: typing updates the stored name, and switching the
 * answer stores or clears it. `isInvalid` lets a parent hold back its next step while a wanted
 * name is missing or malformed.
 */
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { ControlError } from '@design-system/inputs/control-error';
import { fromControl } from '@design-system/inputs/from-control';
import { Input } from '@design-system/inputs/input';
import { Heading } from '@design-system/text/heading';
import { RedemptionFacade } from '../../data/redemption-facade';

const TEXTS = 'component.redemption.early-release-upload';

/** Asks whether the documents bear another name. The demand holds it only while the answer is yes. */
@Component({
  selector: 'app-redemption-other-name-component',
  imports: [ControlError, Heading, Input, ToggleButton, ToggleButtonGroup, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs grid grid-cols-1 gap-3 p-4' },
  template: `
    <app-heading class="[&>*]:mb-0" variant="h3">{{ '${TEXTS}.other-name-title' | translate }}</app-heading>
    <p id="has-other-name">{{ '${TEXTS}.has-other-name' | translate }}</p>
    <app-toggle-button-group
      class="justify-self-start"
      aria-labelledby="has-other-name"
      [value]="hasOtherName()"
      (valueChange)="answer(!!$event)"
    >
      <app-toggle-button [value]="false">{{ 'component.common.no' | translate }}</app-toggle-button>
      <app-toggle-button [value]="true">{{ 'component.common.yes' | translate }}</app-toggle-button>
    </app-toggle-button-group>
    @if (hasOtherName()) {
      <app-input
        class="md:max-w-96"
        label="${TEXTS}.other-name-field"
        autocomplete="family-name"
        dataTestId="other-name"
        [autoFocus]="true"
        [control]="otherName"
      >
        <app-control-error [control]="otherName" [texts]="errors" [whileTyping]="true" />
      </app-input>
    }
  `,
})
export class OtherNameComponent {
  private readonly facade = inject(RedemptionFacade);

  /**
   * Starts from the name already in the state, so coming back to the form keeps it. The pattern
   * accepts an empty text, which is why `required` is there too; 30 characters pass and 31 do not.
   */
  protected readonly otherName = new FormControl(this.facade.getStateSnapshot().otherName ?? '', [
    Validators.required,
    Validators.maxLength(30),
    Validators.pattern(/^[A-Za-z0-9 ]*$/),
  ]);
  protected readonly hasOtherName = signal(!!this.otherName.value);
  protected readonly errors = {
    required: `${TEXTS}.other-name-error-required`,
    maxlength: `${TEXTS}.other-name-error-length`,
    pattern: `${TEXTS}.other-name-error-input`,
  };

  /**
   * Counts only while the answer is yes: the control is invalid when empty, even if nobody was
   * asked for a name.
   */
  readonly isInvalid = fromControl(signal(this.otherName), ({ invalid }) => this.hasOtherName() && invalid);

  constructor() {
    this.otherName.valueChanges.pipe(takeUntilDestroyed()).subscribe((name) => {
      if (this.hasOtherName()) this.facade.updateOtherName(name);
    });
  }

  protected answer(hasOtherName: boolean): void {
    this.hasOtherName.set(hasOtherName);
    // The control keeps its text on a no, so a later yes stores that text again without any
    // typing.
    if (hasOtherName) this.facade.updateOtherName(this.otherName.value);
    else this.facade.clearOtherName();
  }
}
