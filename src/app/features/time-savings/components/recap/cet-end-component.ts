/*
 * Closes the form with a thank-you page: a success message, a note about the mail if the user has
 * an address, and a deadline if the interrogation has one. The one action, leaving the page, is
 * emitted to the parent.
 */
import { Component, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { MediaProvider } from '@core/context/media-provider';
import { UserProvider } from '@core/context/user-provider';
import { ExternalLinks } from '@design-system/directives/external-links';
import { EscapeHtmlPipe } from '@design-system/formatters/escape-html-pipe';
import { PageEnding } from '@widgets/ending/page-ending';
import { CetFacade } from '../../data/cet-facade';

const TEXTS = 'component.cet.end';

/**
 * The address goes through escapeHtml before it enters the translation, whose result is handed to
 * appExternalLinks as a whole.
 */
@Component({
  selector: 'app-cet-end-component',
  imports: [EscapeHtmlPipe, ExternalLinks, PageEnding, TranslatePipe],
  template: `
    <app-page-ending
      title="${TEXTS}.greetings"
      exitLabel="page.ending.see-savings"
      (exitAction)="goBack.emit()"
    >
      <p>
        <strong>{{ '${TEXTS}.greetings-success' | translate }}</strong>
        @if (email) {
          &ngsp;<span
            class="wrap-anywhere"
            [class]="isDesktop ? '' : 'mt-4 block'"
            [appExternalLinks]="'${TEXTS}.mail-info' | translate: ({ email } | escapeHtml)"
          ></span>
        }
      </p>
      @if (interrogation()?.displayedDeadlineDate; as date) {
        <p
          class="mt-6 rounded-lg bg-white/10 px-4 py-3"
          [appExternalLinks]="'${TEXTS}.date-info' | translate: { date }"
        ></p>
      }
    </app-page-ending>
  `,
})
export class CetEndComponent {
  readonly goBack = output();

  /**
   * Read once at creation, so this is a plain boolean and the layout does not follow a later
   * resize.
   */
  protected readonly isDesktop = inject(MediaProvider).isDesktop();
  /**
   * A missing user, an empty list or an entry without a value gives undefined, and the mail note
   * is left out.
   */
  protected readonly email = inject(UserProvider).getUserData()?.emails?.[0]?.value;
  protected readonly interrogation = toSignal(inject(CetFacade).cetInterrogation$);
}
