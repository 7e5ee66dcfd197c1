/*
 * Lists the cases of one family, lets the employee choose one, and answers the button that asks
 * about them. Both actions feed a subject whose stream is built in the constructor. A choice is
 * stored in the facade, then the savings are loaded and goToNextStep is emitted. A question either
 * leads straight to goToReasonPage or first has the facade build the reason.
 */
import { Component, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { catchError, EMPTY, exhaustMap, Subject, switchMap } from 'rxjs';
import { ApiProvider } from '@core/api/api-provider';
import { reportBugs } from '@core/api/report-bugs';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { onEachVisit } from '@core/page/on-each-visit';
import { waitVisibly } from '@core/page/wait-visibly';
import { Button } from '@design-system/buttons/button';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { EarlyReleaseFamily, EarlyReleaseItem } from '../../models/early-release-family';

const TEXTS = 'component.redemption.release-choice';

@Component({
  selector: 'app-redemption-release-item-choice-component',
  imports: [Button, NavigationCard, TranslatePipe],
  host: { class: 'grid grid-cols-1 gap-3' },
  template: `
    <p class="mb-1">{{ '${TEXTS}.subtitle' | translate }}</p>
    @for (item of family().redemptionEarlyReleaseItems; track item.id) {
      <app-navigation-card
        [card]="{ isDisplayed: true, label: item.label }"
        (navClick)="updateEarlyReleaseItem(item)"
      />
    }
    <app-button
      class="mt-4 md:justify-self-start"
      variant="outline"
      label="${TEXTS}.about-button"
      (click)="displayAbout()"
    />
  `,
})
export class RedemptionReleaseItemChoiceComponent {
  readonly family = input.required<EarlyReleaseFamily>();
  /** A case is stored and its savings are loaded. */
  readonly goToNextStep = output();
  /** True for the exceptional measure, which the web site explains. */
  readonly goToReasonPage = output<boolean>();
  readonly displayPageUnavailable = output();

  private readonly facade = inject(RedemptionFacade);
  private readonly pages = inject(PageStack);
  /**
   * Undefined until the provider has emitted, which the guard in updateEarlyReleaseItem reads as
   * not pending.
   */
  private readonly isPending = toSignal(inject(ApiProvider).isPending());
  private readonly choices = new Subject<void>();
  private readonly questions = new Subject<void>();

  constructor() {
    const bus = inject(EventBus);
    const loadSavings = () =>
      this.facade
        .getRedeemableSavings(false)
        .pipe(waitVisibly(bus), this.facade.reportFailure(), this.pages.afterMove());
    // With switchMap a newer choice drops the load of the one before, so goToNextStep follows the
    // savings of the case stored last.
    onEachVisit(() => this.choices.pipe(switchMap(loadSavings))).subscribe(() => this.goToNextStep.emit());

    // A function, not a ready stream: family is a required input and cannot be read while the
    // constructor runs.
    const loadReason = () =>
      this.facade.buildReasonEarlyReleaseItem(this.family()).pipe(
        waitVisibly(bus),
        reportBugs,
        catchError(() => {
          // Ending in EMPTY turns the failure into a plain completion. An error let through would
          // end the outer stream as well, and later presses would do nothing.
          this.displayPageUnavailable.emit();
          return EMPTY;
        }),
        this.pages.afterMove(),
      );
    // With exhaustMap, presses made while a reason is being built are dropped. The value is false
    // because displayAbout answers the exceptional measure itself and never sends it here.
    onEachVisit(() => this.questions.pipe(exhaustMap(loadReason))).subscribe(() =>
      this.goToReasonPage.emit(false),
    );
  }

  protected updateEarlyReleaseItem(item: EarlyReleaseItem): void {
    // The page that is opening belongs to another case.
    if (this.isPending() || this.pages.pendingMove) return;
    // The case must be in the facade before the subject fires, since the savings request starts
    // synchronously from next and takes no case as argument.
    this.facade.updateRedemptionEarlyReleaseItem(item);
    this.choices.next();
  }

  protected displayAbout(): void {
    // The first case decides for the whole family. A family without cases gives undefined here and
    // takes the other branch.
    if (this.family().redemptionEarlyReleaseItems[0]?.isExceptionalMeasure()) this.goToReasonPage.emit(true);
    else this.questions.next();
  }
}
