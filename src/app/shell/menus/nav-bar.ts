/*
 * Draws the bar from its inputs alone and reports clicks through its outputs, so the parent
 * decides what back, exit and help do. The title is pinned to the middle grid column and stays
 * there when the back button is absent. The right side holds one button at most.
 */
import { Component, computed, input, output } from '@angular/core';
import { Icon } from '@design-system/text/icon';
import { Paragraph } from '@design-system/text/paragraph';
import { TranslatePipe } from '@ngx-translate/core';

/** The drawn header bar: a title with one button at each side. */
@Component({
  selector: 'app-nav-bar-component',
  imports: [Icon, Paragraph, TranslatePipe],
  host: { '[attr.title]': 'null' },
  template: `
    <header class="nav-bar on-brand">
      @if (hasBackButton()) {
        <button
          type="button"
          [attr.aria-label]="'page.common.back' | translate"
          (click)="backButtonClicked.emit()"
        >
          <app-icon name="arrow_backward" color="white" />
        </button>
      }
      <app-paragraph
        class="title"
        [attr.role]="title() ? 'heading' : null"
        [attr.aria-level]="title() ? 1 : null"
        color="white"
        weight="bold"
        align="center"
      >
        {{ title() ?? '' | translate }}
      </app-paragraph>
      @if (hasExitButton()) {
        <button type="button" [attr.aria-label]="exitLabel() | translate" (click)="exitButtonClicked.emit()">
          <app-icon name="close" color="white" />
        </button>
      } @else if (hasHelpButton()) {
        <button
          type="button"
          [attr.aria-label]="'page.common.help' | translate"
          (click)="helpButtonClicked.emit()"
        >
          <app-icon name="help_outline" color="white" />
        </button>
      }
    </header>
  `,
  styles: `
    .title {
      grid-column: 2;
    }
  `,
})
export class NavBar {
  /**
   * Without a title the paragraph loses its heading role, so that no empty heading is announced.
   * The host binding clears the attribute of the same name, which the browser would show as a
   * tooltip.
   */
  readonly title = input<string>();
  readonly hasBackButton = input(false);
  readonly hasHelpButton = input(false);
  /**
   * Wins over the help button: when both are true only the exit button is drawn, and
   * helpButtonClicked cannot fire.
   */
  readonly hasExitButton = input(false);
  readonly backButtonClicked = output();
  readonly exitButtonClicked = output();
  readonly helpButtonClicked = output();

  /** The usual label reads "Back", which beside the arrow would give two buttons one name. */
  protected readonly exitLabel = computed(() =>
    this.hasBackButton() ? 'component.common.close' : 'component.common.i-quit',
  );
}
