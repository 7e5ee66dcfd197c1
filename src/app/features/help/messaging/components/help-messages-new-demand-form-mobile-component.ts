/*
 * Collects a theme, a sub-theme and a text, and creates a help request from them. The form has no
 * send button of its own: the surrounding page reads `canSubmit` and calls onSubmit(). Once themes
 * are loaded, a topic held by the facade may preselect the first two fields; after that the choice
 * cards change them through chooseTheme() and the `subTheme` signal. A successful post sets the
 * facade's created flag and ends in confirm(), which shows either the success page or a notice.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap, tap } from 'rxjs';
import { PageNotificationHelper } from '@core/device/page-notification-helper';
import { PageStack, type StackedPage } from '@core/navigation/page-stack';
import { HelpRoute } from '@core/navigation/routes/help-route';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { Alerts } from '@design-system/alerts/alerts';
import { LoadState } from '@design-system/feedback/load-state';
import { TextArea } from '@design-system/inputs/text-area';
import { Heading } from '@design-system/text/heading';
import { Paragraph } from '@design-system/text/paragraph';
import { HelpRequestFactory } from '../../builders/help-request-factory';
import { HelpFacade } from '../../data/help-facade';
import { HelpTracer } from '../../data/help-tracer';
import type { HelpRequestSubTheme, HelpRequestTheme } from '../../models/help';
import { ChoiceCard } from './choice-card';

@Component({
  selector: 'app-help-messages-new-demand-form-mobile-component',
  imports: [Alerts, ChoiceCard, Heading, LoadState, Paragraph, TextArea, TranslatePipe],
  template: `
    <app-load-state
      emptyTitle="component.help.messages-form-page.empty-title"
      emptyText="component.help.messages-form-page.empty-text"
      [load]="themes"
    >
      <div class="grid grid-cols-1 gap-3">
        <app-heading class="[&>*]:my-1" variant="h2">
          {{ 'component.help.messages-form-page.form.title' | translate }}
        </app-heading>
        <app-choice-card
          label="component.help.messages-form-page.form.field-theme.label"
          [choices]="themes.value() ?? []"
          [value]="theme()"
          (chosen)="chooseTheme($event)"
        />
        @if (subThemes().length > 1) {
          <app-choice-card
            label="component.help.messages-form-page.form.field-subtheme.label"
            [choices]="subThemes()"
            [value]="subTheme()"
            (chosen)="subTheme.set($event)"
          />
        } @else if (theme() && !subThemes().length) {
          <app-paragraph role="alert" color="error" variant="p2">
            {{ 'component.help.messages-form-page.form.field-theme.closed' | translate }}
          </app-paragraph>
        }
        <app-paragraph id="help-request-label" class="mt-3" weight="bold">
          {{ 'component.help.messages-form-page.form.field-content.label' | translate }}
        </app-paragraph>
        <app-alerts [alerts]="alerts" />
        <app-text-area
          ariaLabelledby="help-request-label"
          [control]="content"
          [placeHolder]="'component.help.messages-form-page.form.field-content.placeholder' | translate"
        />
      </div>
    </app-load-state>
  `,
})
export class HelpMessagesNewDemandFormMobileComponent {
  private readonly facade = inject(HelpFacade);
  private readonly notices = inject(PageNotificationHelper);
  private readonly pages = inject(PageStack);
  private readonly tracer = inject(HelpTracer);
  /**
   * Read once, in preselect(). If it is undefined at that moment, nothing is preselected.
   */
  private readonly topic = toSignal(this.facade.contactFormTopic$);
  /**
   * Keeps later emissions of the theme list from overwriting what the employee has chosen
   * meanwhile.
   */
  private isPreselected = false;

  protected readonly alerts = HelpRequestFactory.buildMessageAlert();
  protected readonly theme = signal<HelpRequestTheme | undefined>(undefined);
  protected readonly subThemes = computed(() => this.theme()?.subThemes ?? []);
  protected readonly subTheme = signal<HelpRequestSubTheme | undefined>(undefined);
  protected readonly content = new FormControl('');
  /**
   * valueChanges does not replay the control's initial value, so this is undefined until the first
   * edit, which canSubmit treats like an empty text.
   */
  private readonly text = toSignal(this.content.valueChanges);
  /**
   * The active themes are followed once loadThemes() has emitted, and each emission passes through
   * preselect().
   */
  protected readonly themes = loadOnVisit(() =>
    this.facade.loadThemes().pipe(
      switchMap(() => this.facade.requestsActivesThemes$),
      tap((themes) => this.preselect(themes)),
    ),
  );
  private readonly creation = createWrite((subThemeId: string, text: string) => {
    // Recorded before the request goes out, so that confirm() can tell pages that were open at
    // sending from those opened later.
    const openWhenSent = this.pages.pages;
    this.tracer.publish('ACTION', 'HELP_FORM_ACTION_SEND');
    // An error from the post skips everything chained below it: neither the created flag nor the
    // confirmation follows.
    return this.facade.postRequestCreate({ subThemeId, messages: [{ text, attachmentId: null }] }).pipe(
      tap(() => this.facade.setRequestCreated(true)),
      this.pages.afterMove(),
      switchMap(() => this.confirm(openWhenSent)),
    );
  });

  /**
   * A text of blanks does not count, and a pending creation blocks a second one, so a double tap
   * does not post the request twice.
   */
  readonly canSubmit = computed(() => !!this.subTheme() && !!this.text()?.trim() && !this.creation.pending());

  constructor() {
    this.tracer.publish('VIEW', 'HELP_FORM');
  }

  onSubmit(): void {
    const [subTheme, text] = [this.subTheme(), this.text()];
    // The checks on the two locals narrow their types for run(); canSubmit() adds the trimmed text
    // and the pending check, as the caller may not have looked. The text goes out as typed,
    // untrimmed.
    if (subTheme && text && this.canSubmit()) this.creation.run(subTheme.id, text);
  }

  /**
   * Also when the form was left meanwhile: without a confirmation the employee would write again. It takes the place of
   * no page that was opened since.
   */
  private confirm(openWhenSent: readonly StackedPage[]): Promise<unknown> {
    const inFront = this.pages.pages.at(-1);
    // Suppose home and the form were open at sending. If home is in front now, it is in the
    // recorded list and the success page opens; if a page opened since is in front, it is not in
    // the list and stays. With no page at all the success page opens too.
    if (!inFront || openWhenSent.includes(inFront))
      return this.pages.root(HelpRoute.HELP_MESSAGES_SUCCESS_LINK);
    // The employee is already busy on a newer page, so a notice has to do. The resolved promise
    // gives the switchMap above a result in this case as well.
    this.notices.notifyMessage('component.help.message-success-page.title');
    return Promise.resolve();
  }

  protected chooseTheme(theme: HelpRequestTheme | undefined, subThemeId?: string): void {
    // Picking the same theme again must not reset the sub-theme. Two undefined themes also count
    // as equal.
    if (theme?.id === this.theme()?.id) return;
    this.theme.set(theme);
    // Read after theme.set(), so the computed already holds the new theme's entries. A single
    // entry is taken at once, and the template then shows no second card. Among three, the one
    // matching subThemeId is taken; the theme card passes no id, so the field is emptied. With
    // none, the result is undefined.
    const choices = this.subThemes();
    this.subTheme.set(choices.length === 1 ? choices[0] : choices.find(({ id }) => id === subThemeId));
  }

  /** Once, when there is first something to choose from. */
  private preselect(themes: readonly HelpRequestTheme[]): void {
    // An empty list returns before the flag is set, so it does not use up the one attempt.
    if (this.isPreselected || !themes.length) return;
    this.isPreselected = true;
    // If no active theme matches the topic, chooseTheme() gets undefined; with no theme chosen so
    // far it returns at once, and the topic's `sub` is ignored.
    const topic = this.topic();
    this.chooseTheme(
      themes.find(({ id }) => id === topic?.main),
      topic?.sub,
    );
  }
}
