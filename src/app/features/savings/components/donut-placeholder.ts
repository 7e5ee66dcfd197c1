import { Component } from '@angular/core';
import { MatIcon } from '@angular/material/icon';

/** The outline of a donut and its captions, until the figures are there. */
@Component({
  selector: 'app-donut-placeholder',
  imports: [MatIcon],
  host: { class: 'flex items-center justify-center gap-4' },
  template: `
    <mat-icon class="aspect-square h-auto! w-2/5! max-w-28" svgIcon="tq5:ghost-app-donut" />
    <mat-icon class="h-28! w-1/2! max-w-48" svgIcon="tq5:ghost-app-captions" />
  `,
})
export class DonutPlaceholder {}
