/*
 * Shows one explanation in a Material bottom sheet and closes it by button or by a swipe down. The
 * static `open` adds the closing function to the caller's data and hands both to the sheet, which
 * injects them into the component. There the type decides which one of three fields gets the
 * content, and the template draws the block whose field is set. Once rendered, the constructor's
 * hook names the dialog and attaches the swipe to the container around the component.
 */
import { afterNextRender, Component, DestroyRef, ElementRef, inject } from '@angular/core';
import { MAT_BOTTOM_SHEET_DATA, MatBottomSheet } from '@angular/material/bottom-sheet';
import { ValueOf, valueSet } from '@core/models/value-set';
import { GestureController } from '@ionic/angular/gesture-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ExternalLinks } from '../directives/external-links';

export const TooltipType = valueSet('TEXT', 'LIST', 'KEY_VALUE_ARRAY');
export type TooltipType = ValueOf<typeof TooltipType>;

export interface TooltipList {
  listHeader: string;
  items: readonly string[];
}

export interface TooltipRow {
  key: string;
  value: string;
}

export type TooltipExplanation = string | TooltipList | readonly TooltipRow[];

/** Texts are translation keys, except those of a list. */
export interface TooltipData {
  title?: string;
  content?: TooltipExplanation | null;
  type: TooltipType;
  /** Dismisses the sheet. */
  close: () => void;
}

/** The swipe distance that closes the sheet. */
const SHORTEST_SWIPE = 40;

/** An explanation, in the dark sheet that every explanation opens in. */
@Component({
  selector: 'app-tooltip-content',
  imports: [ExternalLinks, TranslatePipe],
  host: { class: 'block' },
  template: `
    <button
      type="button"
      class="handle"
      [attr.aria-label]="'component.common.close' | translate"
      (click)="data.close()"
    ></button>
    @if (data.title; as title) {
      <h2 class="tq5-component-heading">{{ title | translate }}</h2>
    }
    @if (text; as text) {
      <div [appExternalLinks]="text | translate"></div>
    }
    @if (list; as list) {
      <p>{{ list.listHeader }}</p>
      <ul class="mt-2 list-disc pl-5">
        @for (item of list.items; track $index) {
          <li>{{ item }}</li>
        }
      </ul>
    }
    @if (rows; as rows) {
      <dl class="rows">
        @for (row of rows; track $index) {
          <div>
            <dt>{{ row.key | translate }}</dt>
            <dd>{{ row.value | translate }}</dd>
          </div>
        }
      </dl>
    }
  `,
})
export class TooltipContent {
  /**
   * Must stay above the three fields below: they call `read` while the instance is built, and
   * `read` needs the data.
   */
  protected readonly data = inject<TooltipData>(MAT_BOTTOM_SHEET_DATA);
  protected readonly text = this.read<string>(TooltipType.TEXT);
  protected readonly list = this.read<TooltipList>(TooltipType.LIST);
  protected readonly rows = this.read<readonly TooltipRow[]>(TooltipType.KEY_VALUE_ARRAY);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const gestures = inject(GestureController);
    const translate = inject(TranslateService);
    const destroyRef = inject(DestroyRef);
    // The container is an ancestor that this component doesn't own, so it is looked up only once
    // the host has its place in the document.
    afterNextRender(() => {
      const el = host.closest<HTMLElement>('.mat-bottom-sheet-container');
      if (!el) return;
      // Gives the dialog its name for screen readers: the translated title, or a general label
      // when there is none.
      el.ariaLabel = String(translate.instant(this.data.title ?? 'component.common.explanation'));
      const swipe = gestures.create({
        el,
        gestureName: 'close-explanation',
        direction: 'y',
        // A sheet that is scrolled down keeps the gesture for scrolling; the swipe starts only
        // from the top of the content.
        canStart: () => el.scrollTop <= 0,
        onEnd: ({ deltaY }) => {
          // Downward movement is positive: 41 closes the sheet, while 40 or a swipe upwards leaves
          // it open.
          if (deltaY > SHORTEST_SWIPE) this.data.close();
        },
      });
      swipe.enable();
      destroyRef.onDestroy(() => swipe.destroy());
    });
  }

  static open(bottomSheet: MatBottomSheet, explanation: Omit<TooltipData, 'close'>): void {
    // `close` names a constant that is assigned on the next line. That works because it runs on a
    // later click or swipe; called while the sheet is still opening, it would throw.
    const data: TooltipData = { ...explanation, close: () => sheet.dismiss() };
    const sheet = bottomSheet.open(TooltipContent, { data, panelClass: 'tq5-component-black-bottom-sheet' });
  }

  /**
   * Gives the content for the matching type and undefined for the others. The cast checks nothing,
   * so callers must pass content of the shape that the type announces.
   */
  private read<T extends TooltipExplanation>(type: TooltipType): T | undefined {
    return this.data.type === type ? (this.data.content as T) : undefined;
  }
}
