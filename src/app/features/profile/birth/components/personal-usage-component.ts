import { Component, output } from '@angular/core';
import { AppEnvironment } from '@core/config/app-environment';
import { Link } from '@design-system/links/link';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

const TEXTS = 'component.profile.personal-usage';

/** What the keeper does with personal data, and whom to write to about it. */
@Component({
  selector: 'app-personal-usage-component',
  imports: [Link, Paragraph, TranslatePipe],
  host: { class: 'block' },
  template: `
    <app-paragraph variant="p3" color="grey">
      {{ '${TEXTS}.infos1' | translate }}
      <app-link [inline]="true" [href]="'mailto:' + email">{{ email }}.</app-link>
      {{ '${TEXTS}.infos2' | translate }}
      {{ '${TEXTS}.infos3' | translate }}
      <app-link [inline]="true" (click)="linkClicked.emit()">{{ '${TEXTS}.website' | translate }}</app-link>
    </app-paragraph>
  `,
})
export class PersonalUsageComponent {
  readonly linkClicked = output();

  protected readonly email = AppEnvironment.config.dataProtectionEmail;
}
