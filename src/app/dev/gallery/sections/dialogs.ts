import { Component, inject, output, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatDialog } from '@angular/material/dialog';
import { Button } from '@design-system/buttons/button';
import { ConfirmDialogComponent, ConfirmDialogData } from '@design-system/dialogs/confirm-dialog-component';
import type { DialogAction, DialogContent, DialogData } from '@design-system/dialogs/dialog-data';
import { DialogHelper } from '@design-system/dialogs/dialog-helper';
import { SingleMessageDialog } from '@design-system/dialogs/single-message-dialog';
import type { Observable } from 'rxjs';
import { GalleryState } from '../state';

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
  protected readonly name = new FormControl('', Validators.required);
  readonly updateTitle = output<string>();

  isSubmitButtonDisabled(): boolean {
    return this.name.invalid;
  }
  getCloseResult(action: DialogAction): unknown {
    return action.submit && this.name.value;
  }
}

const message: DialogData = {
  component: SingleMessageDialog,
  datas: {
    message:
      'Les versements volontaires sont bloqués <b>5 ans</b>. Vous pouvez les retirer plus tôt, par exemple pour acheter votre résidence principale.',
  },
  title: 'Plan d’épargne entreprise',
  subtitle: 'Atelier Brévane',
};
const choice: DialogAction[] = [
  { name: 'component.common.i-valid', raised: true, actionResult: true },
  { name: 'component.common.cancel', noResult: true },
];
const question: ConfirmDialogData = {
  title: 'Abandonner le changement d’adresse ?',
  content: 'Votre adresse reste :<br />12 rue des Tilleuls<br />69003 Lyon',
  confirmLabel: 'Abandonner',
  declineLabel: 'component.common.i-quit',
};

@Component({
  imports: [Button, GalleryState],
  template: `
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
  private readonly kit = inject(MatDialog);

  protected readonly result = signal('');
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
      open: () =>
        this.helper.showUnClosableDialog({
          component: NameForm,
          title: 'Nouvelle alerte',
          actions: [
            { name: 'component.common.i-valid', submit: true, raised: true },
            { name: 'component.common.cancel', noResult: true },
          ],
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
    {
      name: 'app-confirm-dialog-component',
      open: () => this.kit.open(ConfirmDialogComponent, { data: question, disableClose: true }).afterClosed(),
    },
  ];

  protected open(dialog: () => Observable<unknown>): void {
    dialog().subscribe((result) => this.result.set(JSON.stringify(result ?? null)));
  }
}
