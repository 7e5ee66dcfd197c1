/*
 * Shows a question with one or two answers and closes the surrounding Material dialog with the one
 * that was pressed. Its texts arrive as keys in the injected dialog data and are translated in the
 * template. The confirm button gives true and the optional second button gives false. When the
 * data holds a feature code, the constructor also publishes a view event for it.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { MediaProvider } from '@core/context/media-provider';
import { EventBus } from '@core/events/event-bus';
import { TranslatePipe } from '@ngx-translate/core';
import { Button } from '../buttons/button';
import { ExternalLinks } from '../directives/external-links';
import { Heading } from '../text/heading';
import { Paragraph } from '../text/paragraph';

/** Texts are translation keys. */
export interface ConfirmDialogData {
  title: string;
  /** May hold markup. */
  content: string;
  /**
   * When it is absent, the template falls back to 'notification.action.understood'.
   */
  confirmLabel?: string;
  /** Without it there is nothing to decline. */
  declineLabel?: string;
  /** Feature code under which the keeper notes that the question was shown. */
  navigationLog?: string;
}

/** A question with a title. Closes with true or false. */
@Component({
  selector: 'app-confirm-dialog-component',
  imports: [Button, ExternalLinks, Heading, MatDialogTitle, Paragraph, TranslatePipe],
  template: `
    <div class="px-[20px] pt-7 pb-5">
      <div mat-dialog-title>
        <app-heading variant="h3" [align]="align()">{{ data.title | translate }}</app-heading>
      </div>
      <app-paragraph [align]="align()">
        <span [appExternalLinks]="data.content | translate"></span>
      </app-paragraph>
      <div class="mt-6 flex flex-col gap-2.5 md:flex-row-reverse">
        <app-button
          [label]="data.confirmLabel ?? 'notification.action.understood'"
          (click)="dialog.close(true)"
        />
        @if (data.declineLabel; as label) {
          <app-button variant="outline" [label]="label" (click)="dialog.close(false)" />
        }
      </div>
    </div>
  `,
})
export class ConfirmDialogComponent {
  private readonly media = inject(MediaProvider);
  protected readonly data = inject<ConfirmDialogData>(MAT_DIALOG_DATA);
  protected readonly dialog = inject<MatDialogRef<ConfirmDialogComponent, boolean>>(MatDialogRef);

  constructor() {
    const { navigationLog } = this.data;
    // Without a code no event is published. Calling `inject` inside this branch works because a
    // constructor runs in an injection context; it would throw in a later callback.
    if (navigationLog)
      inject(EventBus).publish('VIEW', { logData: { navigationLog: { featureCode: navigationLog } } });
  }

  protected align(): 'center' | 'left' {
    // The template calls this whenever it is checked, so heading and paragraph share one
    // alignment.
    return this.media.isMobile() ? 'center' : 'left';
  }
}
