import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EventBus } from '@core/events/event-bus';
import { BreadcrumbStore } from '@core/navigation/breadcrumb-store';
import { PageStack } from '@core/navigation/page-stack';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { NavController } from '@ionic/angular/nav-controller';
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
        (backButtonClicked)="back()"
        (exitButtonClicked)="exit()"
        (helpButtonClicked)="help()"
      />
    }
  `,
})
export class PageBreadcrumb {
  private readonly bus = inject(EventBus);
  private readonly navigation = inject(NavController);
  private readonly pages = inject(PageStack);
  private readonly dialogs = inject(DialogHelper);

  protected readonly breadcrumb = toSignal(inject(BreadcrumbStore).getBreadcrumb());

  protected back(): void {
    const { eventType, backRouterLink } = this.breadcrumb() ?? {};
    if (backRouterLink) void this.navigation.navigateBack(backRouterLink);
    else if (eventType) this.publishEvent();
    else void this.pages.back();
  }

  protected exit(): void {
    if (this.breadcrumb()?.eventType) this.publishEvent();
    else this.back();
  }

  protected help(): void {
    const help = this.breadcrumb()?.helpData;
    if (!help) return;
    if (help.trace) this.bus.publish('ACTION', help.trace);
    this.dialogs.showClosableFullScreenDialog({ component: help.component, title: help.title });
  }

  private publishEvent(): void {
    const { eventType, eventData } = this.breadcrumb() ?? {};
    if (eventType) this.bus.publish(eventType, eventData as never);
  }
}
