import {
  afterEveryRender,
  Component,
  DestroyRef,
  inject,
  OnInit,
  reflectComponentType,
  signal,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogRef, MatDialogTitle } from '@angular/material/dialog';
import { TranslateService } from '@ngx-translate/core';
import { cloneDeep } from 'es-toolkit/object';
import { Button } from '../buttons/button';
import { DisableAfterClick } from '../directives/disable-after-click';
import type { DialogAction, DialogContent, DialogData } from './dialog-data';

/** The shell of every dialog: a title, the way out, the content that the page chose, and its actions. */
@Component({
  selector: 'app-dialog-container',
  imports: [Button, DisableAfterClick, MatDialogTitle],
  styleUrl: './dialog-container.css',
  template: `
    <form novalidate (submit)="submit($event)">
      @if (title() || isClosable) {
        <header [class.small]="data.smallTitleDialog">
          @if (title(); as title) {
            <div class="titles">
              <h2 mat-dialog-title class="tq5-component-heading caps" [style.padding]="data.titlePadding">
                {{ title }}
              </h2>
              @if (subtitle) {
                <p class="subtitle" [style.padding]="data.subtitlePadding">{{ subtitle }}</p>
              }
            </div>
          }
          @if (isClosable) {
            <app-button
              class="close"
              variant="ghost"
              icon="close"
              [ariaLabel]="'component.common.close'"
              (click)="dialog.close()"
            />
          }
        </header>
      }
      <div class="content" [class.padded]="data.hasContentPadding ?? true">
        <ng-container #content />
      </div>
      @if (data.actions?.length) {
        <footer>
          @for (action of data.actions; track action) {
            <app-button
              [label]="(action === submitAction && submitLabel()) || action.name"
              [icon]="action.icon"
              [variant]="action.raised ? 'solid' : 'outline'"
              [type]="action === submitAction ? 'submit' : 'button'"
              [appDisableAfterClick]="action === submitAction && isSubmitDisabled()"
              (click)="action !== submitAction && run(action)"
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
  private readonly slot = viewChild.required('content', { read: ViewContainerRef });
  private content: DialogContent = {};

  protected readonly dialog = inject<MatDialogRef<DialogContainer>>(MatDialogRef);
  protected readonly data = inject<DialogData>(MAT_DIALOG_DATA);
  protected readonly isClosable = !this.dialog.disableClose;
  protected readonly submitAction = this.data.actions?.find((action) => action.submit);

  protected readonly title = signal(this.text(this.data.title, this.data.titleParams));
  protected readonly subtitle = this.text(this.data.subtitle, this.data.subtitleParams);
  protected readonly submitLabel = signal<string | null | undefined>(undefined);
  protected readonly isSubmitDisabled = signal(false);

  constructor() {
    // Forms announce nothing to a template outside of their component: ask whenever anything was drawn.
    afterEveryRender({
      read: () => {
        this.submitLabel.set(this.content.getSubmitLabel?.());
        this.isSubmitDisabled.set(this.content.isSubmitButtonDisabled?.() ?? false);
      },
    });
  }

  ngOnInit(): void {
    const { component, datas } = this.data;
    const created = this.slot().createComponent(component);
    if (datas) {
      const isInput = reflectComponentType(component)?.inputs.some(({ propName }) => propName === 'datas');
      if (isInput) created.setInput('datas', cloneDeep(datas));
      else Object.assign(created.instance as object, { datas: cloneDeep(datas) });
    }
    this.content = created.instance as DialogContent;
    const changes = [
      this.content.updateTitle?.subscribe((title) => this.title.set(title)),
      this.content.performClose?.subscribe((result) => this.dialog.close(result)),
    ];
    this.destroyRef.onDestroy(() => changes.forEach((change) => change?.unsubscribe()));
  }

  /** The press of a submit button arrives here too. */
  protected submit(event: Event): void {
    event.preventDefault();
    if (this.submitAction && (this.content.isValidForm?.() ?? true)) this.run(this.submitAction);
  }

  protected run(action: DialogAction): void {
    const result = action.noResult ? undefined : this.content.getCloseResult?.(action) || action.actionResult;
    if (action.noResult || result !== undefined) this.dialog.close(result);
  }

  private text(key?: string, params?: object): string {
    return key ? String(this.translate.instant(key, params)) : '';
  }
}
