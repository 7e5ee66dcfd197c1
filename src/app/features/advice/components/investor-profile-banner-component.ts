/*
 * Shows the investor profile's name, picture, description and date from the facade's streams, and
 * leaves a slot for the parent's action. Two things vary separately: the type decides the heading
 * and the picture, while the score decides the background and, together with the type, the
 * description. A known type without a score therefore still shows its name, but with the request
 * to update.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { LocalDateFormatPipe } from '@design-system/formatters/local-date-format-pipe';
import { TranslatePipe } from '@ngx-translate/core';
import { AdviceFacade } from '../data/advice-facade';

/** The known profile, or the invitation to update it. Its content is one action. */
@Component({
  selector: 'app-investor-profile-banner-component',
  imports: [LocalDateFormatPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (isShown()) {
      <div
        class="flex flex-col items-center gap-4 rounded-lg p-4 text-center md:flex-row md:gap-6 md:p-6 md:text-left"
        [class]="isScored() ? 'bg-primary-A400' : 'bg-warning-200'"
      >
        @if (picture(); as picture) {
          <img
            width="80"
            height="80"
            [src]="picture"
            [alt]="'component.advice.profile.profile-banner.alt-image' | translate"
            [title]="'component.advice.profile.profile-banner.title-image' | translate"
          />
        }
        <div class="grid min-w-0 flex-1 gap-1">
          @if (type(); as type) {
            <h2 class="tq5-component-heading my-0 font-bold text-primary-600">
              {{ 'component.advice.completed-profile.profile.' + type + '.label' | translate }}
            </h2>
          }
          <p class="tq5-component-paragraph text-base">{{ description() | translate }}</p>
          @if (updatedOn() | localDateFormat; as date) {
            <p class="tq5-component-paragraph text-sm text-grey-400">
              {{ 'component.advice.profile.profile-banner.updated-at' | translate: { date } }}
            </p>
          }
        </div>
        <ng-content />
      </div>
    }
  `,
})
export class InvestorProfileBannerComponent {
  private readonly facade = inject(AdviceFacade);

  /**
   * These signals are undefined until their stream first emits. For this one that means no banner
   * is rendered, so nothing flashes up before the facade has an answer.
   */
  protected readonly isShown = toSignal(this.facade.showProfileBanner$);
  protected readonly isScored = toSignal(this.facade.isProfileScored$);
  protected readonly type = toSignal(this.facade.profileType$);
  protected readonly updatedOn = toSignal(this.facade.lastProfileUpdated$);
  /**
   * Without a type this is a falsy value, and the template then leaves the image out instead of
   * asking for a file that has no name.
   */
  protected readonly picture = computed(() => {
    const type = this.type();
    // The file names are in lower case, so the type is converted here; the translation keys use it
    // unchanged.
    return type && EnvironmentHelper.getImagesUrl(`picto_profile_${type.toLowerCase()}.svg`);
  });
  protected readonly description = computed(() => {
    const type = this.type();
    // Both are needed: the key contains the type, so a score alone could not name a description.
    // In all other cases the text asks for an update.
    return this.isScored() && type
      ? `component.advice.completed-profile.profile.${type}.description`
      : 'component.advice.profile.profile-banner.profile-to-be-update';
  });
}
