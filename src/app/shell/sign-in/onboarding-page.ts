/*
 * Leads through the slides and notes that the employee has finished or skipped them. The
 * scroller's position is the source of truth: swipes, drags and the pager all move it, and
 * `slideChanged` derives the current step, the pager's mark, the button and the trace from there.
 * Completion is stored per employee and traced before home is opened.
 */
import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { OnboardingTraceBuilder, OnboardingTraceCode } from '@core/analytics/onboarding-traces';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { PageStack } from '@core/navigation/page-stack';
import { SavingRoute } from '@core/navigation/routes/saving-route';
import { StorageHelper } from '@core/storage/storage-helper';
import { StorageKey } from '@core/storage/storage-key';
import { Button } from '@design-system/buttons/button';
import { TranslatePipe } from '@ngx-translate/core';
import { DragToSlide } from './drag-to-slide';
import { OnboardingSlide } from './onboarding-slide';

/** Four slides on what the app does, shown once to each employee on this device. */
@Component({
  selector: 'app-onboarding-page',
  imports: [Button, DragToSlide, OnboardingSlide, TranslatePipe],
  styleUrl: './onboarding-page.css',
  template: `
    <main
      #slider
      appDragToSlide
      tabindex="0"
      role="group"
      [attr.aria-label]="'component.onboarding.slides' | translate"
      (scroll)="slideChanged()"
    >
      @for (step of steps; track step) {
        <app-onboarding-slide-component [stepNumber]="step" />
      }
    </main>
    <footer>
      <div class="pager">
        @for (step of steps; track step) {
          <button
            type="button"
            [attr.aria-current]="step === current() ? 'step' : null"
            [attr.aria-label]="
              'component.onboarding.slide' | translate: { number: step, total: steps.length }
            "
            (click)="show(step)"
          ></button>
        }
      </div>
      @if (isLast()) {
        <app-button label="component.onboarding.complete-onboarding" (click)="completeOnboarding()" />
      } @else {
        <app-button
          variant="outline"
          label="component.onboarding.skip-onboarding"
          (click)="completeOnboarding()"
        />
      }
      <p class="soft text-xs">{{ 'component.onboarding.copyright' | translate }}</p>
    </footer>
  `,
})
export class OnboardingPage {
  private readonly bus = inject(EventBus);
  private readonly pages = inject(PageStack);
  private readonly employeeId = inject(UserProvider).getEmployeeId();
  /**
   * Guards the stored list and the trace, but not the navigation, which may be asked for again.
   */
  private isCompleted = false;
  private readonly slider = viewChild.required<ElementRef<HTMLElement>>('slider');

  protected readonly steps = [1, 2, 3, 4];
  /**
   * Counts from 1, like `steps`; written by `slideChanged` alone.
   */
  protected readonly current = signal(1);
  protected readonly isLast = () => this.current() === this.steps.length;

  constructor() {
    // The first slide is traced here: `slideChanged` returns early for step 1, as it is already
    // the current one.
    this.sendTraceForOnboarding('VIEW', OnboardingTraceCode.ONBOARDING_STEP);
  }

  protected slideChanged(): void {
    const { scrollLeft, clientWidth } = this.slider().nativeElement;
    // The nearest slide wins: at a width of 400, a position of 700 gives round(1.75) + 1 = 3, and
    // 500 gives round(1.25) + 1 = 2.
    const step = Math.round(scrollLeft / clientWidth) + 1;
    // Scroll events come in numbers during one move; this lets a single trace through for each
    // change of slide.
    if (step === this.current()) return;
    this.current.set(step);
    this.sendTraceForOnboarding('VIEW', OnboardingTraceCode.ONBOARDING_STEP);
  }

  protected show(step: number): void {
    const { nativeElement } = this.slider();
    // Slides that are only scrolled past must not be traced as seen.
    const behavior = Math.abs(step - this.current()) > 1 ? 'instant' : 'auto';
    // Slide 3 at a width of 400 starts at (3 - 1) * 400 = 800. `current` is not set here: the
    // scroll event that follows does it. From slide 1 to 4 the jump is instant, so 2 and 3 leave
    // no trace; to a neighbour, `auto` leaves the motion to the stylesheet.
    nativeElement.scrollTo({ left: (step - 1) * nativeElement.clientWidth, behavior });
  }

  protected completeOnboarding(): void {
    // Noted before navigating, so the record is there even if home is slow to open.
    if (!this.isCompleted) this.noteCompletion();
    void this.pages.root(`/${SavingRoute.ROOT}`);
  }

  /** Once: the button can be pressed again until home has loaded. */
  private noteCompletion(): void {
    this.isCompleted = true;
    const done = StorageHelper.getArrayLocalStorage<string>(StorageKey.ONBOARDING_DONE);
    // Added to the ids already stored, since several employees may use the same device.
    StorageHelper.setArrayLocalStorage(StorageKey.ONBOARDING_DONE, [...done, this.employeeId]);
    const { ONBOARDING_DONE, ONBOARDING_SKIP } = OnboardingTraceCode;
    // The slide in view decides between the two: leaving from slide 4 is done, from 1 to 3
    // skipped.
    this.sendTraceForOnboarding('ACTION', this.isLast() ? ONBOARDING_DONE : ONBOARDING_SKIP);
  }

  private sendTraceForOnboarding(type: 'VIEW' | 'ACTION', code: OnboardingTraceCode): void {
    // Takes the step at the moment of the call, so `current` has to be updated before a trace is
    // sent.
    this.bus.publish(type, OnboardingTraceBuilder.createTraceForOnboardingMobile(code, this.current()));
  }
}
