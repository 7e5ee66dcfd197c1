/*
 * Loads the preferences, shows a check box for each and writes them all back on demand. The loaded
 * list feeds the lines, each with its own form control, and a change event compares the boxes with
 * the loaded values. The confirm button lies outside: a host reads isConfirmEnable and calls
 * confirmClicked, which runs the write. The alert on show is taken from the facade's notification
 * stream, not set by the write itself.
 */
import { Component, computed, inject, linkedSignal, output, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { MediaProvider } from '@core/context/media-provider';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { onEachVisit } from '@core/page/on-each-visit';
import { Alert, AlertFactory } from '@design-system/alerts/alert';
import { Alerts } from '@design-system/alerts/alerts';
import { LoadState } from '@design-system/feedback/load-state';
import { Tooltip } from '@design-system/feedback/tooltip';
import { Checkbox } from '@design-system/inputs/checkbox';
import { PageLayout } from '@design-system/page/page-layout';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map, Observable, switchMap } from 'rxjs';
import { ProfileFacade } from '../../data/profile-facade';
import { PreferencesViewModel } from '../builders/preferences-view-model';

/** The employee's contact preferences as check boxes, all sent in one request. */
@Component({
  selector: 'app-subscriptions-component',
  imports: [Alerts, Checkbox, Heading, LoadState, Paragraph, Tooltip, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-alerts class="mb-4 empty:hidden" [alerts]="successAlert()" />
    <app-load-state
      [load]="preferences"
      emptyTitle="component.profile.subscriptions.empty-title"
      emptyText="component.profile.subscriptions.empty-text"
    >
      <app-heading id="subscriptions-title" class="[&>*]:mt-1 [&>*]:mb-1" variant="h2">
        {{ 'component.profile.subscriptions.title' | translate }}
      </app-heading>
      <app-paragraph color="grey">{{
        'component.profile.subscriptions.introduction' | translate
      }}</app-paragraph>
      <fieldset
        class="tq5-theme-layer-xs mx-0 mt-4 min-w-0 divide-y divide-(--app-line) border-0 px-4 py-0"
        aria-labelledby="subscriptions-title"
        [disabled]="save.pending()"
        (change)="checkForChanges()"
      >
        @for (line of lines(); track line.id) {
          <div class="flex items-start gap-3 py-4">
            <app-checkbox [control]="line.box" [label]="line.text" [isLabelHidden]="true" />
            <app-paragraph class="min-w-0">
              <span aria-hidden="true">{{ line.text }}</span>
              @if (line.isInfos) {
                <app-tooltip [title]="line.infosTitle" [content]="line.infosText" />
              }
            </app-paragraph>
          </div>
        }
      </fieldset>
    </app-load-state>
  `,
})
export class SubscriptionsComponent {
  readonly validationCallback = output();

  private readonly facade = inject(ProfileFacade);
  private readonly viewModel = inject(PreferencesViewModel);
  private readonly media = inject(MediaProvider);
  /**
   * Null when there is no page layout above this component; the scroll to the top is then skipped.
   */
  private readonly frame = inject(PageLayout, { optional: true });

  /**
   * The values come from preferences$ and not from the load call, whose result only starts the
   * switch to that stream. Later values of the stream therefore reach the lines too.
   */
  protected readonly preferences = loadOnVisit(() =>
    this.facade.loadPreferences().pipe(
      switchMap(() => this.facade.preferences$),
      map((preferences) => this.viewModel.buildPreferencesVM(preferences)),
    ),
  );
  /**
   * Empty until the first value is there. Each new value builds new controls and so discards ticks
   * that were not sent. Between values, computed returns the same array, which is why the
   * template, the comparison and the write all see the same boxes.
   */
  protected readonly lines = computed(() =>
    (this.preferences.value() ?? []).map((line) => ({ ...line, box: new FormControl(line.enabled) })),
  );
  protected readonly successAlert = signal<Alert | null>(null);
  protected readonly save = createWrite(
    () => this.sendPreferences(),
    () => {
      this.validationCallback.emit();
      return this.preferences.reload();
    },
  );

  /** Whether the boxes differ from the stored preferences. A new list starts unchanged. */
  readonly isConfirmEnable = linkedSignal({ source: this.lines, computation: () => false });

  constructor() {
    // The filter stops empty notifications, so a cleared one does not wipe the alert on show.
    onEachVisit(() => this.facade.preferencesSuccessNotification$.pipe(filter(Boolean))).subscribe(
      (alert) => {
        this.successAlert.set(alert);
        // The signal already holds the alert, so it stays on the page after the facade's
        // notification is reset.
        this.facade.resetPreferencesSuccessNotification();
        this.frame?.scrollToTop();
      },
    );
  }

  confirmClicked(): void {
    this.save.run();
  }

  /**
   * One listener on the fieldset serves all the boxes. With stored values true and false, boxes at
   * true and true differ in the second line and give true; clearing that box again gives false,
   * since the comparison is with the stored values and not with the last click.
   */
  protected checkForChanges(): void {
    this.isConfirmEnable.set(this.lines().some(({ enabled, box }) => box.value !== enabled));
  }

  /**
   * Sends every line on show, changed or not. Preferences that the view model left out, such as
   * electronic documents, are not part of the request. A control's value can be null by type, and
   * the comparison with true makes that false.
   */
  private sendPreferences(): Observable<unknown> {
    const items = this.lines().map(({ id, box }) => ({
      id,
      type: 'TOGGLE' as const,
      enabled: box.value === true,
    }));
    // The alert is built before the request and handed to the facade along with the items; only
    // its text depends on whether this is the mobile app.
    const message = this.media.isAppMobile()
      ? 'component.profile.subscriptions.success-alert'
      : 'component.profile.subscriptions.success-alert-web';
    return this.facade.updateEmployeePreferences(items, AlertFactory.success([message]));
  }
}
