import type { OutputRef, Type } from '@angular/core';
import type { Observable } from 'rxjs';

/** A button under the content. */
export interface DialogAction {
  /** Translation key. */
  name?: string;
  icon?: string;
  /** Filled instead of outlined. */
  raised?: boolean;
  /**
   * Also runs when a field is confirmed with Enter, and only when the content's form is valid. The dialog is the form
   * element: the content has none of its own.
   */
  submit?: boolean;
  noResult?: boolean;
  /** What the dialog closes with, when the content gives nothing better. Without a result it stays open. */
  actionResult?: unknown;
}

/** What a page gives to `DialogHelper`. Texts are translation keys. */
export interface DialogData {
  /** May offer any member of `DialogContent`. */
  component: Type<unknown>;
  /** Reaches the content as its `datas`, an input or a plain field. It is a copy; functions in it stay callable. */
  datas?: object;
  /** Without it, `mat-dialog-title` on a text of the content names the dialog for screen readers. */
  title?: string;
  titleParams?: object;
  titlePadding?: string;
  subtitle?: string;
  subtitleParams?: object;
  subtitlePadding?: string;
  actions?: readonly DialogAction[];
  /** Ignored where the dialog fills the screen. */
  width?: string;
  /** How much of a tablet's height and width a full-screen dialog takes, in percent; half when absent. */
  fullScreenRatio?: number;
  smallTitleDialog?: boolean;
  /** For a full screen of cards: the bar and the ground of a page. The content keeps to the column by itself. */
  looksLikePage?: boolean;
  /** True when absent. */
  hasContentPadding?: boolean;
}

/** What a content may offer to the dialog around it. */
export interface DialogContent {
  /** Translated texts, each of which replaces the title. */
  updateTitle?: OutputRef<string> | Observable<string>;
  /** Closes the dialog with the value as its result. */
  performClose?: OutputRef<unknown> | Observable<unknown>;
  /** Translation key for the submit action. */
  getSubmitLabel?(): string | null | undefined;
  isSubmitButtonDisabled?(): boolean;
  isValidForm?(): boolean;
  getCloseResult?(action: DialogAction): unknown;
}
