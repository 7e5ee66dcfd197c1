/*
 * Each drag event passes through receive, which cancels the browser's own handling even while
 * dragEnabled is false; that input governs the highlight and the output alone.
 */
import { Directive, input, output, signal } from '@angular/core';

/** Takes the files that are dropped on its host, and keeps the browser from opening them. */
@Directive({
  selector: '[appDragAndDrop]',
  host: {
    '[class.tq5-drag-and-drop-file-zone-fileover]': 'isOver()',
    '(dragover)': 'receive($event, true)',
    '(dragleave)': 'receive($event, false)',
    '(drop)': 'drop($event)',
  },
})
export class DragAndDrop {
  readonly dragEnabled = input(true);
  readonly fileDropped = output<File[]>();
  protected readonly isOver = signal(false);

  protected receive(event: DragEvent, isOver: boolean): void {
    // A browser allows a drop only where dragover was cancelled.
    event.preventDefault();
    event.stopPropagation();
    this.isOver.set(isOver && this.dragEnabled());
  }

  protected drop(event: DragEvent): void {
    this.receive(event, false);
    const files = [...(event.dataTransfer?.files ?? [])];
    // Dropped text has no files and emits nothing.
    if (this.dragEnabled() && files.length) this.fileDropped.emit(files);
  }
}
