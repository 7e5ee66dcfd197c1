/*
 * Draws a full-width button with a name and a download icon, and builds a tooltip from the name
 * and what is known of the document. It starts no download itself: the native click bubbles up to
 * whoever listens on the element.
 */
import { Component, computed, input } from '@angular/core';
import { MatTooltip } from '@angular/material/tooltip';
import { Icon } from '../text/icon';

/** A bar that names a document to download. Pages listen to its click. */
@Component({
  selector: 'app-download-button',
  imports: [Icon, MatTooltip],
  host: { class: 'block min-w-[200px]' },
  template: `
    <button
      type="button"
      matTooltipPosition="above"
      class="flex min-h-12 w-full items-stretch overflow-hidden rounded-md border-[1.5px] border-primary-600 bg-white text-primary-600"
      [matTooltip]="tooltip()"
    >
      <span class="min-w-0 flex-1 self-center px-3.5 py-1 font-semibold wrap-anywhere">{{ label() }}</span>
      <span class="grid w-12 flex-none place-items-center bg-primary-600 text-white">
        <app-icon name="tq5:download-file" />
      </span>
    </button>
  `,
})
export class DownloadButton {
  readonly label = input.required<string>();
  readonly type = input<string>();
  readonly size = input<string>();

  /**
   * "Report", "PDF" and "2 MB" give "Report (PDF, 2 MB)"; without a size it is "Report (PDF)". A
   * size without a type is dropped.
   */
  protected readonly tooltip = computed(() => {
    const [label, type, size] = [this.label(), this.type(), this.size()];
    if (!type) return label;
    return size ? `${label} (${type}, ${size})` : `${label} (${type})`;
  });
}
