/*
 * Connects the update screen to the facade: signals bring in the product, the chosen option and
 * the conditions, and each choice or date goes back through a facade call. While a scheme of the
 * product lacks a retirement date, the screen asks for a first one and no option can be chosen.
 * After that, dates are changed one scheme at a time or for all, through a dialog. Navigation is
 * traced just before the step it describes.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { DateHelper } from '@core/helpers/date-helper';
import { ParisTime } from '@core/helpers/paris-time';
import { AlertFactory } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { ExternalLinks } from '@design-system/directives/external-links';
import { DayDateFormats, provideDatePicker } from '@design-system/formatters/date-formats';
import { TranslatePipe } from '@ngx-translate/core';
import { DateField } from '@widgets/dates/date-field';
import type { Dayjs } from 'dayjs';
import { filter } from 'rxjs';
import { DirectedSchemeFacade } from '../data/directed-scheme-facade';
import { DirectedSchemeTracer } from '../data/directed-scheme-tracer';
import type { DirectedSchemeVm, RetirementDateChange } from '../models/directed-scheme';
import { DirectedSchemeItemComponent } from './directed-scheme-item-component';
import { DirectedSchemeUpdateConditionsFormComponent } from './directed-scheme-update-conditions-form-component';
import { DirectedSchemeUpdateRetirementDateDialogComponent } from './directed-scheme-update-retirement-date-dialog-component';
import { ManagementOptionHeading } from './management-option-heading';

const UPDATE = 'component.directed-scheme-update';

/** The schemes of a plan that the keeper manages, and their retirement dates. */
@Component({
  selector: 'app-directed-scheme-update-container-component',
  imports: [
    Alerts,
    DateField,
    DirectedSchemeItemComponent,
    DirectedSchemeUpdateConditionsFormComponent,
    ExternalLinks,
    ManagementOptionHeading,
    TranslatePipe,
  ],
  providers: provideDatePicker(DayDateFormats),
  host: { class: 'grid gap-3' },
  template: `
    @if (product(); as product) {
      @let free = product.freeManagementDirectedScheme;
      <div class="max-md:text-sm" [appExternalLinks]="key + '.info' | translate"></div>
      <div class="mt-2">
        @if (free) {
          <app-management-option-heading>{{
            key + '.delegate-management' | translate
          }}</app-management-option-heading>
        }
        <p class="soft">
          {{
            key + '.number-of-management-mode'
              | translate: { numberOfManagementMode: product.directedSchemes.length }
          }}
        </p>
      </div>
      <!-- Under free management no date can be pressed. -->
      @let variant = free?.subscribed ? '-free' : '';
      @if (product.haveRetirementDate) {
        <app-alerts [alerts]="variant ? dateInfoFree : dateInfo" />
      } @else {
        <app-date-field
          class="tq5-theme-layer-xs p-4"
          [label]="key + '.retirement-date'"
          [control]="retirementDate"
          [min]="earliest"
          [max]="latest"
        >
          <p class="hint">{{ key + '.retirement-date-hint' + variant | translate }}</p>
        </app-date-field>
      }
      <div class="grid gap-3" role="group" [attr.aria-label]="key + '.title' | translate">
        @for (scheme of product.directedSchemes; track scheme.id) {
          <app-directed-scheme-item-component
            [directedScheme]="scheme"
            [isSelectable]="product.haveRetirementDate && scheme.isSelectable"
            (selected)="select($event)"
            (updateRetirementDate)="askForDate($event)"
          />
        }
        @if (free) {
          <app-management-option-heading class="mt-4">
            {{ key + '.autonomous-management' | translate }}
          </app-management-option-heading>
          <app-directed-scheme-item-component
            [directedScheme]="free"
            [isSelectable]="product.haveRetirementDate && free.isSelectable"
            (selected)="select($event)"
          />
        }
      </div>
      @if (showConditions()) {
        <app-directed-scheme-update-conditions-form-component
          class="mt-4"
          [conditions]="chosen()?.updateConditions"
          [validationAlerts]="conditionsError()"
        />
      }
    }
  `,
})
export class DirectedSchemeUpdateContainerComponent {
  private readonly facade = inject(DirectedSchemeFacade);
  private readonly dialogs = inject(DialogHelper);
  private readonly tracer = inject(DirectedSchemeTracer);

  /**
   * Templates can read only members of the class, so the module constant is exposed here.
   */
  protected readonly key = UPDATE;
  /**
   * Both alerts are built once; the template takes the second while free management is subscribed.
   */
  protected readonly dateInfo = AlertFactory.info([`${UPDATE}.retirement-date-info`]);
  protected readonly dateInfoFree = AlertFactory.info([`${UPDATE}.retirement-date-info-free`]);
  /**
   * Undefined until the facade first emits, which is why the template is wrapped in a check and
   * the methods below read it with `?.`.
   */
  protected readonly product = toSignal(this.facade.selectedProductDirectedSchemes$);
  protected readonly chosen = toSignal(this.facade.selectedDirectedScheme$);
  protected readonly showConditions = toSignal(this.facade.showDirectedSchemeUpdateConditions$);
  protected readonly conditionsError = toSignal(this.facade.updateConditionsValidationErrorAlerts$);

  /**
   * Both bounds are worked out once, when the component is created, and do not move while it stays
   * open.
   */
  protected readonly earliest = ParisTime.today().add(6, 'month');
  protected readonly latest = ParisTime.today().add(60, 'year');
  /** A first date, for every scheme of the product. */
  protected readonly retirementDate = new FormControl<Dayjs | null>(null);

  constructor() {
    // The control emits null as well as dates outside the bounds, and neither may reach the
    // facade. Its validity is already up to date when valueChanges emits. takeUntilDestroyed takes
    // no argument here because the constructor is an injection context.
    this.retirementDate.valueChanges
      .pipe(
        filter((date) => !!date && this.retirementDate.valid),
        takeUntilDestroyed(),
      )
      .subscribe((date) => {
        // No scheme id is given, which makes the date apply to every scheme of the product.
        this.facade.updateRetirementDate({ newRetirementDate: DateHelper.formatYYYYMMDD(date) });
        // The reset emits null through the same stream, and the filter above drops it, so there is
        // no second update.
        this.retirementDate.reset();
      });
  }

  /**
   * Serves the schemes and free management alike. Nothing is marked here: the facade receives the
   * option, and the screen follows the signals.
   */
  protected select(option: DirectedSchemeVm): void {
    this.tracer.view('SELECTION_NAVIGATION', this.product()?.traceParams);
    this.facade.selectDirectedScheme(option);
  }

  protected askForDate(scheme: DirectedSchemeVm): void {
    // Read once, before the dialog opens, so that the traces sent after it closes carry the same
    // parameters as the one that opened it.
    const traceParams = this.product()?.traceParams;
    this.tracer.view('RETIREMENT_DATE_MODIFICATION_NAVIGATION', traceParams);
    // The scheme is handed to the dialog as its data. An empty result is stopped by
    // `filter(Boolean)`, so neither a trace nor an update follows it.
    this.dialogs
      .showUnClosableDialog<RetirementDateChange>({
        component: DirectedSchemeUpdateRetirementDateDialogComponent,
        datas: scheme,
        actions: [
          { name: `${UPDATE}.retirement-date-update.cancel`, noResult: true },
          { name: `${UPDATE}.retirement-date-update.validate`, submit: true, raised: true },
        ],
      })
      .pipe(filter(Boolean))
      .subscribe((change) => {
        this.tracer.view('RETIREMENT_DATE_PREVIEW_NAVIGATION', traceParams);
        // A change without an id is meant for all the schemes, so it gets a second trace on top of
        // the preview one. A change for a single scheme sends only the first.
        if (!change.specificDirectedSchemeIdToUpdate)
          this.tracer.view('RETIREMENT_DATE_APPLY_ALL_NAVIGATION', traceParams);
        // The change is passed on as the dialog returned it: its optional id decides whether one
        // scheme or all of them take the date.
        this.facade.updateRetirementDate(change);
      });
  }
}
