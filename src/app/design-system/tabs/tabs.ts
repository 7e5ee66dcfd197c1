/*
 * Shows the body of one projected tab at a time under a row of labels. A click, an arrow key or a
 * new selectedIndex sets the wanted index; current limits it to the tabs that exist, and both the
 * panel and changeTab follow current.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  computed,
  contentChildren,
  ElementRef,
  input,
  linkedSignal,
  viewChildren,
} from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { Tab } from './tab';

/**
 * Counts the instances, so that the ids linking labels and panel differ between groups on one
 * page.
 */
let groups = 0;

/** Several views of the same thing, one at a time. */
@Component({
  selector: 'app-tabs',
  imports: [NgTemplateOutlet],
  host: { class: 'block' },
  template: `
    <div role="tablist" class="tabs overflow-x-auto" [class]="color() === 'white' ? 'white' : 'on-brand'">
      @for (tab of tabs(); track tab) {
        <button
          #label
          type="button"
          role="tab"
          [class]="fitted() ? '' : 'flex-none px-5'"
          [id]="id + '-' + $index"
          [disabled]="tab.disabled()"
          [tabIndex]="$index === current() ? 0 : -1"
          [attr.aria-selected]="$index === current()"
          [attr.aria-controls]="id"
          (click)="chosen.set($index)"
          (keydown.arrowLeft)="move(-1, $event)"
          (keydown.arrowRight)="move(1, $event)"
        >
          {{ tab.label() }}
        </button>
      }
    </div>
    <div role="tabpanel" [id]="id" [attr.aria-labelledby]="id + '-' + current()">
      <ng-container [ngTemplateOutlet]="tabs()[current()]?.body()" />
    </div>
  `,
})
export class Tabs {
  readonly color = input<'white' | 'primary'>('white');
  /** The tabs share the whole width. */
  readonly fitted = input(false);
  readonly selectedIndex = input<number>();

  protected readonly tabs = contentChildren(Tab);
  /**
   * The wanted index, which may lie out of range. It is kept when tabs vanish, so 2 is shown as 1
   * among two tabs and as 2 again once a third returns.
   */
  protected readonly chosen = linkedSignal(() => this.selectedIndex() ?? 0);
  /** The nearest tab that exists, once there are any. */
  protected readonly current = computed(() => {
    const { length } = this.tabs();
    return length ? Math.max(0, Math.min(this.chosen(), length - 1)) : this.chosen();
  });
  /**
   * The first value is the starting state and is skipped. Later ones include moves caused by the
   * parent or by a removed tab.
   */
  readonly changeTab = outputFromObservable(toObservable(this.current).pipe(skip(1)));

  protected readonly id = `app-tabs-${groups++}`;
  private readonly labels = viewChildren<ElementRef<HTMLButtonElement>>('label');

  /**
   * Selects and focuses the next enabled label in one direction, without wrapping round. From 0
   * with label 1 disabled, step 1 lands on 2; if none is left, nothing changes.
   */
  protected move(step: 1 | -1, event: Event): void {
    event.preventDefault();
    const labels = this.labels().map(({ nativeElement }) => nativeElement);
    const { length } = labels;
    for (let index = this.current() + step; index >= 0 && index < length; index += step) {
      const label = labels[index];
      if (label?.disabled) continue;
      label?.focus();
      this.chosen.set(index);
      return;
    }
  }
}
