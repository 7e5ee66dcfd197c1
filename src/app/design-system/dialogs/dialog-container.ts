/*
 * Frames a content component that is only known when the dialog opens, and turns its state and the
 * pressed buttons into a dialog result. On init the content is created inside the form, receives a
 * copy of its data, and is then kept for later calls. After every render the container asks the
 * content for the submit label and the disabled state, since both can change without notice. Plain
 * actions run on click, while the submit action takes the way through the form's submit event;
 * both end in one method that decides whether the dialog closes.
 */
import {
  afterEveryRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  OnInit,
  reflectComponentType,
  signal,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { sortBy } from 'es-toolkit/array';
import { cloneDeep } from 'es-toolkit/object';
import { Button } from '../buttons/button';
import { DisableAfterClick } from '../directives/disable-after-click';
import { Icon } from '../text/icon';
import type { DialogAction, DialogContent, DialogData } from './dialog-data';

/** The shell of every dialog: a title, the way out, the content that the page chose, and its actions. */
@Component({
  selector: 'app-dialog-container',
  imports: [Button, DisableAfterClick, Icon, MatDialogTitle, TranslatePipe],
  styleUrl: './dialog-container.css',
  template: `
    <form novalidate [class.like-page]="data.looksLikePage" (submit)="submit($event)">
      @if (title() || isClosable) {
        <header [class.small]="data.smallTitleDialog" [class.on-brand]="data.looksLikePage">
          @if (title(); as title) {
            <div mat-dialog-title aria-live="polite" class="min-w-0 flex-1 py-2.5">
              <h2 class="tq5-component-heading caps" [style.padding]="data.titlePadding">{{ title }}</h2>
              @if (subtitle) {
                <p class="subtitle" [style.padding]="data.subtitlePadding">{{ subtitle }}</p>
              }
            </div>
          }
          @if (isClosable) {
            <button
              type="button"
              class="close"
              [attr.aria-label]="'component.common.close' | translate"
              (click)="dialog.close()"
            >
              <app-icon name="close" />
            </button>
          }
        </header>
      }
      <div
        #scroller
        class="content"
        [class.padded]="data.hasContentPadding ?? true"
        [attr.tabindex]="isScrollable() ? 0 : null"
      >
        <ng-container #content />
      </div>
      @if (actions.length) {
        <footer>
          @for (action of actions; track action) {
            <app-button
              [label]="(action === submitAction && submitLabel()) || action.name"
              [icon]="action.icon"
              [variant]="action.raised ? 'solid' : 'outline'"
              [type]="action === submitAction ? 'submit' : 'button'"
              [appDisableAfterClick]="action === submitAction && isSubmitDisabled()"
              (click)="press(action)"
            />
          }
        </footer>
      }
    </form>
  `,
})
export class DialogContainer implements OnInit {
  private readonly translate = inject(TranslateService);
  private readonly destroyRef = inject(DestroyRef);
  /**
   * The anchor stands outside every conditional block of the template, so the required query can
   * be read in `ngOnInit`.
   */
  private readonly slot = viewChild.required('content', { read: ViewContainerRef });
  private readonly scroller = viewChild.required<ElementRef<HTMLElement>>('scroller');
  /**
   * Stays an empty object until `ngOnInit` has created the content. Every member is optional, so
   * callers use `?.` and a default.
   */
  private content: DialogContent = {};

  protected readonly dialog = inject<MatDialogRef<DialogContainer>>(MatDialogRef);
  protected readonly data = inject<DialogData>(MAT_DIALOG_DATA);
  /**
   * Read once, when the container is built: a later change of `disableClose` on the reference does
   * not add or remove the cross.
   */
  protected readonly isClosable = !this.dialog.disableClose;
  /** The filled button stands above the way out, whatever order the page gave. */
  protected readonly actions = sortBy(this.data.actions ?? [], [({ raised }) => !raised]);
  /**
   * Sorting keeps the action objects themselves, so the template and `press` can recognise this
   * one by identity. If several are marked `submit`, the first after sorting counts and the others
   * act as plain buttons.
   */
  protected readonly submitAction = this.actions.find((action) => action.submit);

  /**
   * A signal, unlike the subtitle, because the content may replace it through `updateTitle`.
   */
  protected readonly title = signal(this.text(this.data.title, this.data.titleParams));
  protected readonly subtitle = this.text(this.data.subtitle, this.data.subtitleParams);
  protected readonly submitLabel = signal<string | null | undefined>(undefined);
  protected readonly isSubmitDisabled = signal(false);
  /** Then the arrow keys must reach it. */
  protected readonly isScrollable = signal(false);

  constructor() {
    // The content's form emits no change that this template would see: check its validity after every render.
    afterEveryRender({
      // These signals are read by the template, so a changed value leads to another render. An
      // equal value notifies nobody, which lets the cycle come to rest.
      read: () => {
        // With no label from the content, the template shows the action's own name.
        this.submitLabel.set(this.content.getSubmitLabel?.());
        this.isSubmitDisabled.set(this.content.isSubmitButtonDisabled?.() ?? false);
        const { scrollHeight, clientHeight } = this.scroller().nativeElement;
        // Content of 900 pixels in a 600 pixel area gives true, and the area gets tabindex 0; at
        // equal heights it is not a tab stop.
        this.isScrollable.set(scrollHeight > clientHeight);
      },
    });
  }

  ngOnInit(): void {
    const { component, datas } = this.data;
    // The content's constructor runs here, before `datas` is handed over, so the content can only
    // read its data from its own init hook onwards.
    const created = this.slot().createComponent(component);
    if (datas) {
      // A signal input must go through `setInput`, because plain assignment would replace the
      // signal itself with the data. `setInput` in turn only serves declared inputs, hence the
      // other branch.
      const isInput = reflectComponentType(component)?.inputs.some(({ propName }) => propName === 'datas');
      if (isInput) created.setInput('datas', cloneDeep(datas));
      else Object.assign(created.instance as object, { datas: cloneDeep(datas) });
    }
    this.content = created.instance as DialogContent;
    // An entry is undefined when the content does not offer that stream.
    const changes = [
      this.content.updateTitle?.subscribe((title) => this.title.set(title)),
      this.content.performClose?.subscribe((result) => this.dialog.close(result)),
    ];
    // A plain observable may outlive the dialog, so the subscriptions end with the container.
    this.destroyRef.onDestroy(() => changes.forEach((change) => change?.unsubscribe()));
  }

  protected press(action: DialogAction): void {
    // A submit button goes on to submit the form.
    if (action !== this.submitAction) this.run(action);
  }

  protected submit(event: Event): void {
    // The browser would otherwise send the form and load a new page.
    event.preventDefault();
    // Both a click on the submit button and Enter in a field arrive here. Content without
    // `isValidForm` counts as valid; without a submit action nothing happens.
    if (this.submitAction && (this.content.isValidForm?.() ?? true)) this.run(this.submitAction);
  }

  private run(action: DialogAction): void {
    // With `||`, any falsy answer of the content gives way to the action's result: 0 with 'action'
    // gives 'action'. An action with `noResult` does not ask the content at all.
    const result = action.noResult ? undefined : this.content.getCloseResult?.(action) || action.actionResult;
    // An undefined result leaves the dialog open unless `noResult` is set, whereas false and null
    // do close it.
    if (action.noResult || result !== undefined) this.dialog.close(result);
  }

  private text(key?: string, params?: object): string {
    // `instant` translates once, at the time of the call, so an open dialog keeps its texts when
    // the language changes.
    return key ? String(this.translate.instant(key, params)) : '';
  }
}
