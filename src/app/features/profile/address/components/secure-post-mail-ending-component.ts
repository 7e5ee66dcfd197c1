import { Component, output } from '@angular/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { Button } from '@design-system/buttons/button';
import { Heading } from '@design-system/text/heading';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

/** Says that a change of address now waits for its letter. */
@Component({
  selector: 'app-secure-post-mail-ending-component',
  imports: [Button, Heading, Icon, Paragraph, TranslatePipe],
  host: { class: 'flex flex-col px-4' },
  template: `
    <button
      type="button"
      class="-mr-3 grid size-14 flex-none place-items-center self-end text-primary-600"
      [attr.aria-label]="'component.common.close' | translate"
      (click)="goToNextPageAfterSuccess.emit()"
    >
      <app-icon name="close" />
    </button>
    <div class="m-auto grid w-full max-w-120 grid-cols-1 justify-items-center gap-3 px-2 pb-10 text-balance">
      <img
        class="mb-6 size-24 rounded-full outline-2 outline-offset-8 outline-success-200"
        alt="Success icon"
        [src]="picture"
      />
      <app-heading class="max-w-full [&>*]:m-0" variant="h1" align="center">
        {{ 'component.profile.secure-post-mail.ending.title' | translate }}
      </app-heading>
      <app-paragraph align="center">{{
        'component.profile.secure-post-mail.ending.info1' | translate
      }}</app-paragraph>
      <app-paragraph align="center" color="grey">{{
        'component.profile.secure-post-mail.ending.info2' | translate
      }}</app-paragraph>
    </div>
    <app-button
      class="mx-auto mb-4 w-full max-w-120"
      label="component.profile.secure-post-mail.ending.got-it"
      (click)="goToNextPageAfterSuccess.emit()"
    />
  `,
})
export class SecurePostMailEndingComponent {
  readonly goToNextPageAfterSuccess = output();

  protected readonly picture = EnvironmentHelper.getImagesUrl('Web_Succes_Check.svg');
}
