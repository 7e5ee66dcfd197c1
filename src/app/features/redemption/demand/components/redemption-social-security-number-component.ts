/*
 * Shows a labelled social security number input, passes each value it emits through ssnEvent to
 * the facade, and hands the input's own form control to the parent, so that the parent can add
 * that control to a form of its own.
 */
import { type AfterViewInit, Component, inject, output, viewChild } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SocialSecurityNumberInputComponent } from '@design-system/inputs/social-security-number-input-component';
import { RedemptionFacade } from '../../data/redemption-facade';

@Component({
  selector: 'app-redemption-social-security-number-component',
  imports: [SocialSecurityNumberInputComponent, TranslatePipe],
  host: { class: 'tq5-theme-layer-xs block p-4' },
  template: `
    <p class="mb-3">{{ 'component.redemption.social-security-number' | translate }}</p>
    <app-social-security-number-input-component (ssnEvent)="facade.setSocialSecurityNumber($event)" />
  `,
})
export class RedemptionSocialSecurityNumberComponent implements AfterViewInit {
  /** The field's control, for the recap's form. */
  readonly componentLoaded = output<FormControl<string>>();

  protected readonly facade = inject(RedemptionFacade);
  private readonly field = viewChild.required(SocialSecurityNumberInputComponent);

  /**
   * A required view query throws when it is read before the view exists, so the control is emitted
   * here and not in the constructor. It goes out once per instance.
   */
  ngAfterViewInit(): void {
    this.componentLoaded.emit(this.field().ssnControl);
  }
}
