/*
 * Starts the loading of the data that the advice rests on and shows it when the project request is
 * over. On init it asks the facade for the profile and the project, and the results come back
 * through the facade's streams, read here as signals. Until then a shimmer takes the place of the
 * content. Whether there is a project then decides the title, the width of the profile card and
 * whether the project card appears.
 */
import { Component, computed, inject, input, type OnInit, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ApiProvider } from '@core/api/api-provider';
import { ShimmerLoading } from '@design-system/feedback/shimmer-loading';
import { AdviceFacade, AdvicePendingKey } from '@features/advice/public';
import { CompletedProfileComponent } from '@features/advice/public-ui/completed-profile-component';
import { BoPlaceUtils } from '../../builders/bo-place-utils';
import type { BoPlaceProduct } from '../../models/bo-place';
import { CompletedProjectComponent } from './completed-project-component';

/** What the advice will rest on: the investor profile and, if the plan has one, its project. */
@Component({
  selector: 'app-advice-summary-container-component',
  imports: [CompletedProfileComponent, CompletedProjectComponent, ShimmerLoading, TranslatePipe],
  template: `
    @if (isLoading()) {
      <div class="h-80"><app-shimmer-loading /></div>
    } @else {
      <h2 class="tq5-component-heading my-2">{{ title() | translate: { product: productCode() } }}</h2>
      <p class="soft">{{ 'component.advice.advice-summary.subtitle' | translate }}</p>
      <div class="mt-5 grid gap-3 md:grid-cols-3">
        <app-completed-profile-component [class]="project() ? 'md:col-span-2' : 'md:col-span-3'" />
        @if (project()) {
          <app-completed-project-component (goToUpdateProject)="goToUpdateProject.emit()" />
        }
      </div>
    }
  `,
})
export class AdviceSummaryContainerComponent implements OnInit {
  readonly selectedProduct = input.required<BoPlaceProduct>();
  readonly goToUpdateProject = output();

  private readonly adviceFacade = inject(AdviceFacade);
  /**
   * Undefined as long as the stream has given nothing, which ngOnInit takes as not loaded.
   */
  private readonly hasProfile = toSignal(this.adviceFacade.hasInvestorProfileLoaded$);

  /**
   * Follows the project request only, so a profile still on its way does not hold the content
   * back.
   */
  protected readonly isLoading = toSignal(inject(ApiProvider).isPending(AdvicePendingKey.loadCurrentProject));
  protected readonly project = toSignal(this.adviceFacade.selectCurrentProject$);
  protected readonly productCode = computed(() =>
    BoPlaceUtils.getDisplayableProductCode(this.selectedProduct()),
  );
  protected readonly title = computed(() =>
    this.project()
      ? 'component.advice.advice-summary.title.has-project'
      : 'component.advice.advice-summary.title.has-no-project',
  );

  /**
   * The required input selectedProduct cannot be read in the constructor; this is the first hook
   * in which it is set.
   */
  ngOnInit(): void {
    if (!this.hasProfile()) this.adviceFacade.loadInvestorProfile();
    // Requested for each new instance, unlike the profile, because it depends on the product. The
    // hook runs once, so the project is that of the product given at creation.
    this.adviceFacade.loadCurrentProject(this.selectedProduct().id);
  }
}
