/*
 * Feeds the header bar from the breadcrumb store and handles its clicks: back and exit go to
 * HeaderActions, while help opens a dialog from here. No bar is drawn as long as the store has
 * given no breadcrumb.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { HeaderActions } from '@core/navigation/header-actions';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { NavBar } from './nav-bar';

/** The header bar of the page on screen, as its route or the page itself describes it. */
@Component({
  selector: 'app-page-breadcrumb',
  imports: [NavBar],
  template: `
    @if (breadcrumb(); as bar) {
      <app-nav-bar-component
        [title]="bar.label"
        [hasBackButton]="bar.hasBack"
        [hasHelpButton]="!!bar.helpData"
        [hasExitButton]="bar.hasClose || !!bar.eventType"
        (backButtonClicked)="actions.back()"
        (exitButtonClicked)="actions.exit()"
        (helpButtonClicked)="help()"
      />
    }
  `,
})
export class PageBreadcrumb {
  private readonly bus = inject(EventBus);
  private readonly dialogs = inject(DialogHelper);

  protected readonly actions = inject(HeaderActions);
  protected readonly breadcrumb = toSignal(inject(BreadcrumbStore).getBreadcrumb());

  /**
   * Reads the breadcrumb at the time of the click, so the help belongs to the bar on screen. The
   * trace is optional and is published before the dialog opens.
   */
  protected help(): void {
    const help = this.breadcrumb()?.helpData;
    if (!help) return;
    if (help.trace) this.bus.publish('ACTION', help.trace);
    this.dialogs.showClosableFullScreenDialog({ component: help.component, title: help.title });
  }
}
