import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { TraceLog } from '@core/analytics/directives/trace-log';
import { EventBus } from '@core/events/event-bus';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '../buttons/button';
import { ExternalLinks } from '../directives/external-links';
import { Icon } from '../text/icon';

/** Texts are translation keys. */
export interface InformativeDialogData {
  title: string;
  /** May hold markup. */
  content: string;
  primaryActionLabel?: string;
  /** Without it there is no secondary button. */
  secondaryActionLabel?: string;
  /** The secondary button is the one that confirms. */
  secondaryActionValidate?: boolean;
  /** Not shown on phones and tablets. */
  visualUrl?: string;
  /** Feature code logged when the dialog opens. */
  navigationLog?: string;
  /** Feature code logged when the primary button is pressed. */
  primaryActionNavigationLog?: string;
}

/** Whether the pressed button is the one that confirms; the empty text for the close button. */
export type InformativeDialogResult = boolean | '';

/** A message with one or two answers, which can also be closed without any. */
@Component({
  selector: 'app-informative-dialog-component',
  imports: [Button, ExternalLinks, Icon, MatDialogTitle, TraceLog, TranslatePipe],
  template: `
    <div class="px-[20px] pt-1 pb-5 text-center md:pt-3 md:text-left">
      <div class="mb-2 flex flex-col md:flex-row-reverse md:items-start">
        <button
          type="button"
          class="-mr-[16px] grid size-12 flex-none place-items-center self-end md:self-auto"
          [attr.aria-label]="'component.common.i-quit' | translate"
          (click)="dialog.close('')"
        >
          <app-icon name="close" />
        </button>
        <div mat-dialog-title class="min-w-0 flex-1">
          <h2 class="tq5-component-heading m-0 text-(length:--app-h3) leading-(--app-h3-line) md:mt-2.5">
            {{ data.title | translate }}
          </h2>
        </div>
      </div>
      <div class="text-pretty" [appExternalLinks]="data.content | translate"></div>
      <div class="mt-6 flex flex-col gap-2.5 md:flex-row-reverse">
        <app-button
          [label]="data.primaryActionLabel ?? 'notification.action.understood'"
          [appTraceLog]="data.primaryActionNavigationLog"
          (click)="dialog.close(!data.secondaryActionValidate)"
        />
        @if (data.secondaryActionLabel; as label) {
          <app-button
            variant="outline"
            [label]="label"
            (click)="dialog.close(!!data.secondaryActionValidate)"
          />
        }
      </div>
    </div>
  `,
})
export class InformativeDialogComponent {
  protected readonly data = inject<InformativeDialogData>(MAT_DIALOG_DATA);
  protected readonly dialog = inject<MatDialogRef<unknown, InformativeDialogResult>>(MatDialogRef);

  constructor() {
    const featureCode = this.data.navigationLog;
    if (featureCode)
      inject(EventBus).publish('VIEW', {
        logData: { navigationLog: { featureCode }, forceNavigationLog: true },
      });
  }
}
