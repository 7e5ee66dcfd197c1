import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Icon } from '../text/icon';
import { Card } from './card';

/** A card that sums something up: a press anywhere on it leads to the details. */
@Component({
  selector: 'app-detail-link-card',
  imports: [Card, Icon, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-card [interactive]="hasLink()" (click)="pressed.emit()">
      <div class="card-text">
        @if (hasLink()) {
          <p class="brand -mr-1 mb-2 flex items-center justify-end text-sm font-medium">
            {{ 'component.common.see-detail' | translate }}
            <app-icon name="keyboard_arrow_right" />
          </p>
        }
        <ng-content />
      </div>
      <ng-content select="app-card-footer" ngProjectAs="app-card-footer" />
    </app-card>
  `,
})
export class DetailLinkCard {
  readonly hasLink = input(true);
  /** Also without a link. */
  readonly pressed = output();
}
