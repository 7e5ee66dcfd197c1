/*
 * Shows the families of early-release cases as a grid of cards and passes on the one that is
 * pressed. The list comes from the facade through loadOnVisit, and the load state around the grid
 * receives the same load object, so loading and its texts are handled there. A press stores the
 * family in the facade and then emits goToNextStep; the event carries no data, so the facade is
 * where the choice is kept for what follows.
 */
import { Component, inject, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { loadOnVisit } from '@core/page/load-on-visit';
import { LoadState } from '@design-system/feedback/load-state';
import { NavigationCard } from '@design-system/navigation-cards/navigation-card';
import { Heading } from '@design-system/text/heading';
import { RedemptionFacade } from '../../data/redemption-facade';
import type { EarlyReleaseFamily } from '../../models/early-release-family';

const TEXTS = 'component.redemption.release-choice';

@Component({
  selector: 'app-redemption-release-family-choice-component',
  imports: [Heading, LoadState, NavigationCard, TranslatePipe],
  template: `
    <app-heading class="[&>*]:mt-0" variant="h2">{{ '${TEXTS}.title' | translate }}</app-heading>
    <app-load-state emptyTitle="${TEXTS}.empty-title" emptyText="${TEXTS}.empty-text" [load]="families">
      <div class="grid grid-cols-1 gap-3 md:grid-cols-2">
        @for (family of families.value(); track family.id) {
          <app-navigation-card
            [card]="{ isDisplayed: true, label: family.label }"
            (navClick)="updateFamilyAndGoForward(family)"
          />
        }
      </div>
    </app-load-state>
  `,
})
export class RedemptionReleaseFamilyChoiceComponent {
  readonly goToNextStep = output();

  private readonly facade = inject(RedemptionFacade);

  protected readonly families = loadOnVisit(() => this.facade.loadEarlyReleaseFamilies());

  protected updateFamilyAndGoForward(family: EarlyReleaseFamily): void {
    // Stored before the emit: an output calls its listeners synchronously, so a host that
    // navigates at once already finds the new family in the facade.
    this.facade.updateRedemptionEarlyReleaseFamily(family);
    this.goToNextStep.emit();
  }
}
