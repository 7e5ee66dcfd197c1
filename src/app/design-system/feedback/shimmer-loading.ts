import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Holds the place of what is still loading; as large as the space it is given. */
@Component({
  selector: 'app-shimmer-loading',
  imports: [TranslatePipe],
  host: { class: 'block size-full' },
  template: `
    <div
      class="shimmer size-full"
      role="progressbar"
      aria-busy="true"
      aria-live="assertive"
      aria-valuemin="0"
      aria-valuemax="100"
      [attr.aria-label]="ariaLabel() | translate"
    ></div>
  `,
})
export class ShimmerLoading {
  readonly ariaLabel = input('component.common.waiting-treatment.default-message');
}
