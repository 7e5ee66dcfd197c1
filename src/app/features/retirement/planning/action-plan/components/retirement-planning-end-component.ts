/*
 * Closes the planning with a greeting and, if the plan contains voluntary payments, an invitation
 * to go and make them. The greeting and the amounts are written once as templates and placed in
 * one of two layouts: two steps on wide screens, or a greeting followed by a navigation card on
 * mobile. Without voluntary payments the greeting stands alone on any screen. The component does
 * not navigate by itself but tells its parent through two outputs, one for leaving and one for
 * going on to the investments.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { RetirementPlanningTraces } from '@core/analytics/catalogue/retirement-planning-traces';
import { TraceService } from '@core/analytics/trace-service';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { AmountContextUnitPipe } from '@design-system/formatters/amount-context-unit-pipe';
import { PeriodicPipe } from '@design-system/formatters/periodic-pipe';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Icon } from '@design-system/text/icon';
import { PageEnding } from '@widgets/ending/page-ending';
import { buildVoluntaryPayments } from '../../builders/voluntary-payments';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';

/**
 * Used inside the template as well, so it has to remain a constant that Angular can resolve when
 * it builds the template.
 */
const TEXTS = 'page.retirement.planning.end';

/** Congratulates, and offers to make the voluntary payments that the plan counts on. */
@Component({
  selector: 'app-retirement-planning-end-component',
  imports: [
    AmountContextUnitPipe,
    Button,
    ExternalLinks,
    Icon,
    NavigationCard,
    NgTemplateOutlet,
    PageEnding,
    PeriodicPipe,
    TranslatePipe,
  ],
  template: `
    <app-page-ending
      title="page.ending.greetings"
      imgName="retirement_sorvik.jpg"
      [showTitleAndSuccess]="!showsSteps()"
      exitLabel="page.ending.see-retirement"
      (exitAction)="navigateToRetirementPlanningHome.emit()"
    >
      @if (showsSteps()) {
        <div class="grid grid-cols-[auto_minmax(0,1fr)] gap-x-4 gap-y-8 text-left">
          <span class="step bg-success-200 text-success-700"><app-icon name="check" /></span>
          <div>
            <h1 class="tq5-component-heading mt-0 mb-2">{{ 'page.ending.greetings' | translate }}</h1>
            <ng-container [ngTemplateOutlet]="greetings" />
          </div>
          <span class="step bg-grey-A400 text-grey-400"><app-icon name="check" /></span>
          <div>
            <h2 class="tq5-component-heading mt-1 mb-2">{{ '${TEXTS}.title-2' | translate }}</h2>
            <ng-container [ngTemplateOutlet]="amounts" />
            <app-button
              class="mt-6"
              label="${TEXTS}.validate-button-label"
              icon="keyboard_arrow_right"
              iconPlace="right"
              dataTestId="go-back-button"
              (click)="onNavigateToInvestments()"
            />
          </div>
        </div>
      } @else {
        <ng-container [ngTemplateOutlet]="greetings" />
        @if (payments().hasAny) {
          <app-navigation-card
            class="mt-6 text-left text-wrap text-grey-900"
            [card]="{ isDisplayed: true, label: '${TEXTS}.title-2' }"
            (navClick)="onNavigateToInvestments()"
          >
            <ng-container [ngTemplateOutlet]="amounts" />
          </app-navigation-card>
        }
      }
    </app-page-ending>

    <ng-template #greetings>
      <p class="font-semibold">{{ '${TEXTS}.subtitle' | translate }}</p>
      @if (userEmail) {
        <p class="mt-2">
          {{ '${TEXTS}.subtitle-bis' | translate }} <strong class="wrap-anywhere">{{ userEmail }}</strong>
        </p>
      }
    </ng-template>
    <ng-template #amounts>
      @for (sum of payments().recurring; track sum.periodicity) {
        <p
          [attr.data-testid]="sum.periodicity === 'MONTHLY' ? 'monthly-amount-text' : 'yearly-amount-text'"
          [appExternalLinks]="
            '${TEXTS}.subtitle-2'
              | translate: { amount: sum.amount | amountContextUnit | periodic: sum.periodicity }
          "
        ></p>
      }
    </ng-template>
  `,
  styles: `
    .step {
      display: grid;
      place-items: center;
      width: 2.5rem;
      height: 2.5rem;
      border-radius: 50%;
    }
  `,
})
export class RetirementPlanningEndComponent {
  /**
   * Emitted by the exit button of the ending page, in both layouts and also when there is nothing
   * to pay.
   */
  readonly navigateToRetirementPlanningHome = output();
  /**
   * Emitted through onNavigateToInvestments, so that leaving for the investments is traced first.
   */
  readonly navigateToInvestmentHome = output();

  private readonly media = inject(MediaProvider);
  private readonly traces = inject(TraceService);
  /**
   * Undefined until the plan has been emitted, and buildVoluntaryPayments is given it in that
   * state too.
   */
  private readonly plan = toSignal(inject(RetirementPlanningFacade).actionPlan$);

  /**
   * Read once when the component is created. If there is no address, the template drops the whole
   * sentence about it and not just the address.
   */
  protected readonly userEmail = inject(UserProvider).getUserMail();
  /**
   * Feeds both the choice of layout and the amounts. hasAny decides whether the saver is invited
   * to pay at all, and recurring gives one line per periodicity, which is also the key that the
   * template tracks, so a periodicity should appear once. When hasAny is true on a wide screen,
   * the steps bring their own h1 and the title of the ending page is switched off, which avoids
   * showing the greeting twice.
   */
  protected readonly payments = computed(() => buildVoluntaryPayments(this.plan()));
  /** Wide screens set what is done and what is left to do as two steps. */
  protected readonly showsSteps = computed(() => !this.media.isMobile() && this.payments().hasAny);

  /**
   * Shared by the button of the step layout and the card of the mobile one, so both count as the
   * same click. The trace goes out before the output is emitted, because the parent may leave this
   * page in response.
   */
  protected onNavigateToInvestments(): void {
    this.traces.trace({
      type: 'ACTION',
      analyticsData: RetirementPlanningTraces.RETIREMENT_PLANNING_FELICITATION_MAKE_MY_PAYMENTS_CLICK,
    });
    this.navigateToInvestmentHome.emit();
  }
}
