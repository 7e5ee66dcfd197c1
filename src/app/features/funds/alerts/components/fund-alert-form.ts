/*
 * Edits the two thresholds, the validity and the channel of a fund alert, and hands the result
 * over as the data of a write. Thresholds and channel live in a reactive form; unit, validity and
 * custom date live in signals. The threshold validators read those signals, and form events are
 * turned into a signal in return, so that computed values notice changes in the controls. An
 * existing alert fills everything once at the start. The host then asks `isFormValid` and
 * `getFormData`, which share one set of checks.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatRadioGroup } from '@angular/material/radio';
import type { FundAlertFormData } from '@core/api/builders/fund-alert-query-builder';
import { UserProvider } from '@core/context/user-provider';
import { DateHelper } from '@core/helpers/date-helper';
import { escapeHtml } from '@core/helpers/escape-html';
import { ContextUnit } from '@core/models/context-unit';
import type { FundAlertChannel } from '@core/models/fund-values';
import { ToggleButton } from '@design-system/buttons/toggle-button';
import { ToggleButtonGroup } from '@design-system/buttons/toggle-button-group';
import { ExternalLinks } from '@design-system/directives/external-links';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { FieldError } from '@design-system/inputs/field-error';
import { Input } from '@design-system/inputs/input';
import { RadioButton } from '@design-system/inputs/radio-button';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { Dayjs } from 'dayjs';
import { merge } from 'rxjs';
import { FundTexts } from '../../builders/fund-texts';
import type { FundByFcp } from '../../models/fund-by-fcp';
import { expirationDateOf, Threshold, thresholdRules, ThresholdUnit } from '../builders/fund-alert-rules';
import type { FundAlertVm } from '../models/fund-alert';
import { FundAlertValidity } from '../models/fund-alert-validity';
import { FundAlertDateInput } from './fund-alert-date-input';
import { FundAlertValidityManagement } from './fund-alert-validity-management';

const FORM = 'component.fund-alert-management.form';

/** The thresholds, validity and channel of the alert on one fund. */
@Component({
  selector: 'app-fund-alert-form',
  imports: [
    ContextUnitPipe,
    ExternalLinks,
    FieldError,
    FundAlertDateInput,
    FundAlertValidityManagement,
    Heading,
    Icon,
    Input,
    MatRadioGroup,
    RadioButton,
    ReactiveFormsModule,
    ToggleButton,
    ToggleButtonGroup,
    TranslatePipe,
  ],
  host: { class: 'grid gap-3' },
  templateUrl: './fund-alert-form.html',
})
export class FundAlertForm implements OnInit {
  /**
   * The unit value is copied from it once, in `ngOnInit`, whereas the fund id is read at each call
   * of `getFormData`.
   */
  readonly fundDetail = input.required<FundByFcp>();
  /** Read once. */
  readonly existingAlert = input<FundAlertVm>();

  /**
   * Both must be set before the channel labels below, whose initializers use them.
   */
  private readonly texts = inject(FundTexts);
  private readonly contact = inject(UserProvider).getUserData();

  protected readonly key = FORM;
  protected readonly ContextUnit = ContextUnit;
  protected readonly units: readonly ThresholdUnit[] = ['EUR', 'PERCENT'];
  protected readonly validities = Object.values(FundAlertValidity);
  /**
   * False only when user data is there and lists no phone. Without user data, the phone is not
   * ruled out.
   */
  protected readonly hasPhoneData = !this.contact || !!this.contact.phones?.length;
  protected readonly webAddressLabel = this.channelLabel(
    'email',
    'emailValue',
    this.contact?.emails?.[0]?.value,
  );
  protected readonly phoneLabel = this.channelLabel('sms', 'phonevalue', this.contact?.phones?.[0]?.value);

  /**
   * The signals must stay above `form`: a control runs its validator while it is constructed, and
   * that validator reads the unit and the unit value.
   */
  protected readonly selectedUnit = signal<ThresholdUnit>('EUR');
  protected readonly selectedValidity = signal<FundAlertValidity | null>(null);
  protected readonly customDate = signal<Dayjs | null>(null);
  protected readonly unitValue = signal<number | undefined>(undefined);
  protected readonly form = new FormGroup({
    topValue: this.thresholdControl('top-value'),
    lowValue: this.thresholdControl('low-value'),
    comChannel: new FormControl<FundAlertChannel>('EMAIL', { nonNullable: true }),
  });
  /**
   * Control state is no signal, so its events stand in for it. The group alone would not do: once
   * the first field has made it touched, touching the second changes nothing in the group, and
   * that field's errors would stay hidden.
   */
  private readonly formEvent = toSignal(
    merge(this.form.events, this.form.controls.topValue.events, this.form.controls.lowValue.events),
  );

  /**
   * Reading `formEvent` is what makes this recompute. With a unit value of 40 the minimums are 40
   * and 0; without one, both are 0.
   */
  protected readonly thresholds = computed(() => {
    this.formEvent();
    const { topValue, lowValue } = this.form.controls;
    return [
      { name: 'top-value', control: topValue, errors: shownErrors(topValue), min: this.unitValue() ?? 0 },
      { name: 'low-value', control: lowValue, errors: shownErrors(lowValue), min: 0 },
    ];
  });

  /**
   * Without an existing alert the form keeps its defaults: EUR, no validity, empty thresholds,
   * EMAIL. Otherwise the unit value and the unit are set before `setValue`, because that call runs
   * the validators, which would judge a percentage as euros if the unit came later.
   */
  ngOnInit(): void {
    this.unitValue.set(this.fundDetail().valuePart?.amount);
    const alert = this.existingAlert();
    if (!alert) return;
    // Absent thresholds become `null`, the value that `getFormData` tests for.
    const { unit, higherValue = null, lowerValue = null } = alert.condition ?? {};
    this.selectedUnit.set(unit === 'EURO' ? 'EUR' : 'PERCENT');
    // An existing alert opens as CUSTOM on its expiry date, whichever validity it was given at
    // first.
    this.selectedValidity.set('CUSTOM');
    this.customDate.set(alert.expirationDate ? DateHelper.createDate(alert.expirationDate) : null);
    this.form.setValue({ topValue: higherValue, lowValue: lowerValue, comChannel: alert.channel });
    // The unit value may have passed a threshold since: its error has to show at once.
    this.form.markAllAsTouched();
  }

  isFormValid(): boolean {
    return this.getFormData() !== undefined;
  }

  /** `undefined` while the form is incomplete or breaks a rule. */
  getFormData(): FundAlertFormData | undefined {
    // Read for tracking alone: a computed value or template that calls this is refreshed by form
    // events.
    this.formEvent();
    const { topValue, lowValue, comChannel } = this.form.getRawValue();
    const expirationDate = expirationDateOf(this.selectedValidity(), this.customDate());
    // One threshold is enough. `??` skips `null` but not 0, so `null` and 5 pass as 5, and the
    // test holds only when both fields are empty.
    if (!this.form.valid || (topValue ?? lowValue) === null || !expirationDate) return undefined;
    const unit = this.selectedUnit() === 'EUR' ? 'EURO' : 'PERCENTAGE';
    return { fundId: this.fundDetail().id, channel: comChannel, topValue, lowValue, unit, expirationDate };
  }

  /**
   * The unit changes first, so that the resets validate against the new one. The amounts are
   * cleared because 5 euros is not 5 percent, and a reset field is untouched, so no error shows
   * yet.
   */
  protected changeUnit(unit: ThresholdUnit | undefined): void {
    if (!unit) return;
    this.selectedUnit.set(unit);
    this.form.controls.topValue.reset();
    this.form.controls.lowValue.reset();
  }

  protected updateValidityChoice(validity: FundAlertValidity): void {
    this.selectedValidity.set(validity);
    // Coming back to CUSTOM later starts without a date.
    if (validity !== 'CUSTOM') this.customDate.set(null);
  }

  /** One validator that follows the unit: `setValidators` would also drop the field's check for unreadable texts. */
  private thresholdControl(threshold: Threshold): FormControl<number | null> {
    // The rules are rebuilt at each run, but a changed signal does not start a run. Whoever sets
    // the unit or unit value must then update the control, as `ngOnInit` does with `setValue` and
    // `changeUnit` with `reset`.
    return new FormControl<number | null>(null, (control) => {
      const rules = thresholdRules(threshold, this.selectedUnit(), this.unitValue());
      return Validators.compose(rules)?.(control) ?? null;
    });
  }

  /** HTML. Without an address or number, the channel's bare name. */
  private channelLabel(channel: string, param: string, value: string | undefined): string {
    // `email` with an address reads `part-3.email-checkbox` and fills its `emailValue`; without
    // one, the key `part-3.email` itself is returned, still to be translated. The value is escaped
    // because the label is rendered as HTML.
    const key = `${FORM}.part-3.${channel}`;
    return value ? this.texts.get(`${key}-checkbox`, escapeHtml({ [param]: value })) : key;
  }
}

/** The field itself says when its text is no number. */
const shownErrors = ({ touched, errors }: FormControl): string[] =>
  touched ? Object.keys(errors ?? {}).filter((name) => name !== 'unreadable') : [];
