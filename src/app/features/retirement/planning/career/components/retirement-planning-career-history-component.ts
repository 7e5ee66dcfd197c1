/*
 * Sums up the quarters of a career statement in a title, a sentence and a donut, followed by an
 * explanation of the timeline. Everything derives from one signal of the facade's career history,
 * and nothing is rendered until that holds a career. The screen size decides both what the
 * sentence counts and the form of the explanation, which is a text to unfold on mobile and an
 * alert elsewhere. A statement without a date gets a title of its own.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { ExternalLinks } from '@design-system/directives/external-links';
import { CountKeyPipe } from '@design-system/formatters/count-key-pipe';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { Heading } from '@design-system/text/heading';
import { Donut } from '@widgets/charts/donut';
import { CareerHistoryFactory } from '../../builders/career-history-factory';
import { RetirementPlanningFacade } from '../../data/retirement-planning-facade';
import { RetirementPlanningCareerHistoryExpendComponent } from './retirement-planning-career-history-expend-component';

/**
 * Inserted into the template while the component is compiled, so it has to remain a constant that
 * can be resolved statically.
 */
const TEXTS = 'page.retirement.planning.career-history';

/** The quarters of the career statement. */
@Component({
  selector: 'app-retirement-planning-career-history-component',
  imports: [
    AlertComponent,
    CountKeyPipe,
    Donut,
    ExternalLinks,
    Heading,
    LocalDateFormatPipe,
    RetirementPlanningCareerHistoryExpendComponent,
    TranslatePipe,
  ],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    @if (careerHistory(); as career) {
      @let date = career.statementDate | localDateFormat;
      <app-heading variant="h2" class="[&>*]:m-0">
        <span
          [appExternalLinks]="
            '${TEXTS}.' + (date ? 'title' : 'title-undated')
              | translate: { individualStatementSituationDate: date }
          "
        ></span>
      </app-heading>
      <div class="grid grid-cols-1 items-center gap-3 md:grid-cols-2">
        <p class="font-bold">
          {{ '${TEXTS}.info' | countKey: quarters() | translate: { totalEarnedQuarters: quarters() } }}
        </p>
        <app-donut [donut]="quartersDonut()" [wrapCaptionsXs]="false" />
      </div>
      @if (media.isMobile()) {
        <app-retirement-planning-career-history-expend-component
          class="-mb-2"
          title="${TEXTS}.title-info"
          text="${TEXTS}.info-frise-mobile"
        />
      } @else {
        <hr class="divider" />
        <app-alert type="info" icon="mail" text="${TEXTS}.info-frise-desktop" />
      }
    }
  `,
})
export class RetirementPlanningCareerHistoryComponent {
  private readonly factory = inject(CareerHistoryFactory);
  protected readonly media = inject(MediaProvider);
  /**
   * Undefined until the facade first emits, which the template treats like an absent career.
   */
  protected readonly careerHistory = toSignal(inject(RetirementPlanningFacade).careerHistory$);
  /**
   * Undefined as long as there is no career; the donut is only rendered inside the block that
   * requires one.
   */
  protected readonly quartersDonut = computed(() => {
    const career = this.careerHistory();
    return career && this.factory.buildQuartersDonut(career);
  });
  /** Wide screens also count the missing ones; the sentence fits both. */
  protected readonly quarters = computed(() => {
    // The defaults cover a career that lacks either count as well as one that is not there yet, so
    // the sum is never NaN for want of a value.
    const { earnedQuarters = 0, missingQuarters = 0 } = this.careerHistory() ?? {};
    // With 120 quarters earned and 50 missing, a mobile screen says 120 and a wider one 170. The
    // same number also picks the singular or plural key of the sentence.
    return earnedQuarters + (this.media.isMobile() ? 0 : missingQuarters);
  });
}
