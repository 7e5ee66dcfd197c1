import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  output,
  TemplateRef,
  viewChild,
} from '@angular/core';
import { QueryProgressIndicator } from '@core/api/query-progress-indicator';
import type { FeatureCode } from '@core/models/feature-code';
import { CmsMessages } from '../alerts/cms-messages';
import { Button } from '../buttons/button';
import type { ButtonConfig } from '../buttons/button-config';
import { InformativeStep, InformativeStepper } from './informative-stepper';

/**
 * The frame of a page: steps and messages above its content, actions below. It takes the height that the page has
 * left. Where large texts or the keyboard leave little of it to the content, all of it scrolls. The actions are locked
 * while a write is in flight.
 */
@Component({
  selector: 'app-page-layout',
  imports: [AsyncPipe, Button, CmsMessages, InformativeStepper, NgTemplateOutlet],
  host: { class: 'flex min-h-0 flex-1 flex-col overflow-y-auto' },
  styles: `
    main:focus-visible {
      border-radius: 0;
      box-shadow: none;
      outline: 3px solid var(--color-secondary-500);
      outline-offset: -3px;
    }
  `,
  template: `
    @if (stickyHeaderContent(); as header) {
      <div class="flex-none"><ng-container [ngTemplateOutlet]="header" /></div>
    }
    <!-- The class lets a tap on the phone's status bar scroll to the top; the keyboard needs the focus to scroll. -->
    <main #region tabindex="0" class="ion-content-scroll-host min-h-[max(40%,8rem)] flex-1 overflow-y-auto">
      <app-informative-stepper [steps]="steps()" [currentStep]="currentStep()" />
      <div [class]="fullWidth() ? '' : 'page-column py-4'">
        @if (messagesFeatureCode(); as code) {
          <app-cms-messages
            class="mb-4 empty:hidden"
            [class]="fullWidth() ? 'page-column pt-4' : ''"
            [featureCode]="code"
            [spacing]="true"
          />
        }
        <ng-content />
      </div>
    </main>
    @if (actions().length || stickyFooterContent()) {
      <footer class="page-footer flex-none grid-cols-1 pb-[max(1rem,env(safe-area-inset-bottom))]">
        @if (stickyFooterContent(); as footer) {
          <ng-container [ngTemplateOutlet]="footer" />
        }
        @for (action of actions(); track action) {
          <app-button
            [label]="action.label | async"
            [disabled]="(action.disabled | async) || isWriting()"
            [variant]="action.variant"
            [type]="action.type"
            [dataTestId]="action.dataTestId"
            (click)="action.onClick?.()"
          />
        }
      </footer>
    }
  `,
})
export class PageLayout {
  readonly steps = input<readonly InformativeStep[]>([]);
  readonly currentStep = input<unknown>();
  readonly stickyHeaderContent = input<TemplateRef<unknown>>();
  readonly stickyFooterContent = input<TemplateRef<unknown>>();
  readonly messagesFeatureCode = input<FeatureCode>();
  readonly primaryAction = input<ButtonConfig>();
  readonly secondaryAction = input<ButtonConfig>();
  /** For content with a band or a tab strip that spans the window; it sets `page-column` on the rest itself. */
  readonly fullWidth = input(false);
  /** Scroll events are opt-in. */
  readonly scrollEvents = input(false);
  readonly ionScroll = output<Event>();

  protected readonly isWriting = inject(QueryProgressIndicator).isWriting;
  protected readonly actions = computed(() =>
    [this.primaryAction(), this.secondaryAction()].filter((action) => action !== undefined),
  );
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly region = viewChild.required<ElementRef<HTMLElement>>('region');

  constructor() {
    // Not a template listener, which would run change detection at every scroll event.
    afterRenderEffect((onCleanup) => {
      if (!this.scrollEvents()) return;
      const region = this.region().nativeElement;
      const tell = (event: Event): void => this.ionScroll.emit(event);
      region.addEventListener('scroll', tell, { passive: true });
      onCleanup(() => region.removeEventListener('scroll', tell));
    });
  }

  /** A page reaches its frame with `viewChild(PageLayout)`, a component in the content with `inject(PageLayout)`. */
  scrollToTop(): void {
    this.host.scrollTop = 0;
    this.region().nativeElement.scrollTop = 0;
  }

  scrollSmoothlyToTop(): void {
    this.scrollSmoothly(() => 0);
  }

  scrollToBottom(): void {
    this.scrollSmoothly((box) => box.scrollHeight);
  }

  private scrollSmoothly(topOf: (box: HTMLElement) => number): void {
    const behavior = matchMedia('(prefers-reduced-motion: reduce)').matches ? 'instant' : 'smooth';
    for (const box of [this.host, this.region().nativeElement]) box.scrollTo({ top: topOf(box), behavior });
  }
}
