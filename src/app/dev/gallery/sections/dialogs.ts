/*
 * Shows the design system's dialogs in two ways: drawn in place as stills, and opened for real by
 * buttons that go through DialogHelper. Both lists draw on the same module constants, so editing
 * one of those constants can change several entries at once. A button hands its closure to open(),
 * which runs it, subscribes to the observable it returns and writes what comes out into the result
 * signal, printed in the caption above the buttons. NameForm is the body of the form entry and
 * answers the DialogContent calls about submitting and closing.
 */
import { Component, inject, output, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { Button } from '@design-system/buttons/button';
import { ConfirmCard } from '@design-system/dialogs/confirm-card';
import { ConfirmDialogComponent, ConfirmDialogData } from '@design-system/dialogs/confirm-dialog-component';
import { DialogContainer } from '@design-system/dialogs/dialog-container';
import type { DialogAction, DialogContent, DialogData } from '@design-system/dialogs/dialog-data';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import {
  InformativeDialogComponent,
  type InformativeDialogData,
} from '@design-system/dialogs/informative-dialog-component';
import { SingleMessageDialog } from '@design-system/dialogs/single-message-dialog';
import type { Observable } from 'rxjs';
import { GalleryState } from '../state';
import { GalleryStill } from '../still';

/** Takes a name, and offers all that a content may. */
@Component({
  imports: [Button, ReactiveFormsModule],
  template: `
    <label class="field">
      <span class="label">Nom de l’alerte</span>
      <span class="box"><input [formControl]="name" /></span>
    </label>
    <app-button
      variant="ghost"
      label="Changer le titre"
      (click)="updateTitle.emit('Alerte sur Quillane Actions Monde')"
    />
  `,
})
class NameForm implements DialogContent {
  /**
   * The empty start value fails the required check, so the control is invalid until something is
   * typed. Blanks alone pass, as the validator looks at the length without trimming.
   */
  protected readonly name = new FormControl('', Validators.required);
  /**
   * Carries a new title outwards; the template emits a fixed text, whatever the field holds.
   */
  readonly updateTitle = output<string>();

  /**
   * Reads the control at the moment of the call. It is a plain method, not a signal, so a caller
   * has to ask again after each change of the field.
   */
  isSubmitButtonDisabled(): boolean {
    return this.name.invalid;
  }
  /**
   * With submit set, the && goes on to the field's text; otherwise it stops at action.submit
   * itself. In the form data, the first action thus gives the typed name, while the cancel action,
   * which has no submit key, gives undefined.
   */
  getCloseResult(action: DialogAction): unknown {
    return action.submit && this.name.value;
  }
}

/**
 * Holds markup, so the bold shows only where the text is rendered as HTML. The long entry wraps
 * the same text in paragraphs.
 */
const TEXT =
  'Les versements volontaires sont bloqués <b>5 ans</b>. Vous pouvez les retirer plus tôt, par exemple pour acheter votre résidence principale.';
/**
 * Base for most buttons, which spread it and override a key or two. The spread is shallow: an
 * entry that sets datas replaces that object whole, and the others share this one.
 */
const message: DialogData = {
  component: SingleMessageDialog,
  datas: { message: TEXT },
  title: 'Plan d’épargne entreprise',
  subtitle: 'Atelier Brévane',
};
/**
 * One array shared by the question still and three of the buttons, so a changed label or result
 * shows in all four.
 */
const choice: DialogAction[] = [
  { name: 'component.common.i-valid', raised: true, actionResult: true },
  { name: 'component.common.cancel', noResult: true },
];
/**
 * Used by both the still and the button of the confirm dialog, which keeps the two comparable. The
 * content relies on its line breaks being rendered as HTML.
 */
const question: ConfirmDialogData = {
  title: 'Abandonner le changement d’adresse ?',
  content: 'Votre adresse reste :<br />12 rue des Tilleuls<br />69003 Lyon',
  confirmLabel: 'Abandonner',
  declineLabel: 'component.common.i-quit',
};
const information: InformativeDialogData = {
  title: 'Tout percevoir maintenant ?',
  content: 'La somme perçue est <b>soumise à l’impôt sur le revenu</b>. Placée, elle en est exonérée.',
  primaryActionLabel: 'Revoir mon choix',
  secondaryActionLabel: 'Tout percevoir',
  secondaryActionValidate: true,
};

/**
 * The submit flag on the first action is what makes NameForm.getCloseResult() return the typed
 * name.
 */
const form: DialogData = {
  component: NameForm,
  title: 'Nouvelle alerte',
  actions: [
    { name: 'component.common.i-valid', submit: true, raised: true },
    { name: 'component.common.cancel', noResult: true },
  ],
};

/**
 * The double negation turns the missing disableClose of some stills into false. Each loop tracks
 * by name, so names must be unique within their own list, though the two lists may share one.
 */
@Component({
  imports: [Button, GalleryState, GalleryStill],
  template: `
    <div class="grid grid-cols-1 gap-x-4 md:grid-cols-2">
      @for (still of stills; track still.name) {
        <app-gallery-state [name]="still.name">
          <app-gallery-still
            look="dialog"
            [component]="still.component"
            [data]="still.data"
            [disableClose]="!!still.disableClose"
          />
        </app-gallery-state>
      }
    </div>
    <app-gallery-state [name]="'each opens its dialog; last result: ' + result()">
      <div class="grid gap-2 md:grid-cols-3">
        @for (dialog of dialogs; track dialog.name) {
          <app-button variant="outline" [label]="dialog.name" (click)="open(dialog.open)" />
        }
      </div>
    </app-gallery-state>
  `,
})
export default class DialogsSection {
  private readonly helper = inject(DialogHelper);

  protected readonly stills = [
    { name: 'closable', component: DialogContainer, data: message },
    {
      name: 'unclosable, with a form that is not valid yet',
      component: DialogContainer,
      data: form,
      disableClose: true,
    },
    {
      name: 'a question',
      component: DialogContainer,
      data: { component: ConfirmCard, datas: { alertInfo: 'Votre saisie sera perdue.' }, actions: choice },
      disableClose: true,
    },
    { name: 'app-confirm-dialog-component', component: ConfirmDialogComponent, data: question },
    { name: 'app-informative-dialog-component', component: InformativeDialogComponent, data: information },
  ];
  /**
   * Empty until a dialog first emits, so the caption then ends after its colon.
   */
  protected readonly result = signal('');
  /**
   * Each entry wraps its helper call in an arrow function; a direct call would open every dialog
   * while the section is being built.
   */
  protected readonly dialogs = [
    { name: 'closable', open: () => this.helper.showClosableDialog(message) },
    { name: 'fixed width', open: () => this.helper.showClosableDialog({ ...message, width: '400px' }) },
    {
      name: 'closable, actions',
      open: () => this.helper.showClosableDialog({ ...message, actions: choice }),
    },
    { name: 'unclosable', open: () => this.helper.showUnClosableDialog({ ...message, actions: choice }) },
    {
      name: 'full screen, small title',
      open: () => this.helper.showClosableFullScreenDialog({ ...message, smallTitleDialog: true }),
    },
    { name: 'fund', open: () => this.helper.showFundDialog({ ...message, hasContentPadding: false }) },
    {
      name: 'form',
      open: () => this.helper.showUnClosableDialog(form),
    },
    {
      name: 'long',
      // Replaces datas with twenty copies of the paragraph, for a body long enough to need
      // scrolling on usual screens.
      open: () =>
        this.helper.showUnClosableDialog({
          ...message,
          datas: { message: `<p class="mb-4">${TEXT}</p>`.repeat(20) },
          actions: choice,
        }),
    },
    { name: 'an error', open: () => this.helper.showTryLaterDialog() },
    {
      name: 'confirm',
      open: () =>
        this.helper.showConfirmMessageDialog(
          'Votre saisie sera perdue.',
          'component.common.i-quit',
          'component.common.i-continue',
        ),
    },
    { name: 'app-confirm-dialog-component', open: () => this.helper.showConfirmDialog(question) },
    { name: 'app-informative-dialog-component', open: () => this.helper.showInformativeDialog(information) },
  ];

  /**
   * Takes the closure rather than an observable, so the dialog is asked for only on the click. A
   * dialog that completes without emitting leaves the former result on show.
   */
  protected open(dialog: () => Observable<unknown>): void {
    // JSON.stringify(undefined) returns undefined instead of a string, hence the fallback to null.
    // A result of true reads as true, a typed name Or reads as "Or" with its quotes, and undefined
    // reads as null.
    dialog().subscribe((result) => this.result.set(JSON.stringify(result ?? null)));
  }
}
