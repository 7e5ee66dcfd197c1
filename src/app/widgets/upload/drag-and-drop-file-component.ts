import { NgTemplateOutlet } from '@angular/common';
import { HttpErrorResponse } from '@angular/common/http';
import {
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  linkedSignal,
  OnInit,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ApiProvider } from '@core/api/api-provider';
import { FileService } from '@core/api/services/file-service';
import { ContextProvider } from '@core/context/context-provider';
import { UserProvider } from '@core/context/user-provider';
import { EventBus } from '@core/events/event-bus';
import { FileHelper } from '@core/helpers/file-helper';
import type { StoredFile } from '@core/models/help';
import { Button } from '@design-system/buttons/button';
import { Spinner } from '@design-system/feedback/spinner';
import { FieldError } from '@design-system/inputs/field-error';
import { Icon } from '@design-system/text/icon';
import { concatMap, filter, Observable, of, Subject, Subscription, switchMap } from 'rxjs';
import { DragAndDrop } from './drag-and-drop';
import './file-upload-event';
import { type FileFault, fitFile } from './fit-file';
import { UploadedFile } from './uploaded-file';

/** Each is the end of the key of its sentence. */
type Fault = FileFault | 'too-many-files' | 'failed-upload' | 'lost-connection';

/** A file's status text and icon. */
const ICONS = { added: 'done', sent: 'done', waiting: 'upload', sending: null } as const;

/**
 * Takes documents: dropped, chosen or photographed. It sends each one at once ("auto"), all of them with its own button
 * ("inner-button"), or leaves that to the page ("external-signal").
 */
@Component({
  selector: 'app-drag-and-drop-file-component',
  imports: [Button, DragAndDrop, FieldError, Icon, NgTemplateOutlet, Spinner, TranslatePipe],
  host: { class: 'block' },
  templateUrl: './drag-and-drop-file-component.html',
  styleUrl: './drag-and-drop-file-component.css',
})
export class DragAndDropFileComponent implements OnInit {
  readonly uploadMode = input<'auto' | 'inner-button' | 'external-signal'>('auto');
  /** Extensions (".pdf") and media types ("image/png"); all files without any. */
  readonly fileExtensions = input<readonly string[]>();
  readonly fileOctetsLimit = input(5_000_000);
  readonly fileLimit = input<number>();
  /** Nothing more can be added once there are `fileLimit` files. */
  readonly fileLock = input(false);
  /** The path that gives the address for the files, below the root of the web API. */
  readonly fileUploadUrl = input('');
  /** Gives that address in its place. */
  readonly domainService = input<{ postFile(employeeId: string): Observable<string | null> }>();
  readonly fileList = input<readonly UploadedFile[]>([]);
  /** The prefix of this zone's pending-request names. */
  readonly pendingId = input('');
  /** Gives false while the page still checks what was sent. */
  readonly isAdditionalLoadingOver$ = input<Observable<boolean>>(of(true));
  readonly allowCamera = input(false);
  readonly useMobileLayout = input(false);
  readonly useVerticalTemplate = input(false);
  readonly selectFileButtonLabel = input<string>();
  /** Shown as it is. */
  readonly cameraButtonLabel = input<string>();

  readonly filesUpdated = output<UploadedFile[]>();
  /** Follows the list. Pages that keep only what was sent wait for the list that comes after it. */
  readonly allFilesUploaded = output<boolean>();

  private readonly api = inject(ApiProvider);
  private readonly fileService = inject(FileService);
  private readonly user = inject(UserProvider);
  private readonly bus = inject(EventBus);
  private readonly destroyRef = inject(DestroyRef);
  private readonly context = inject(ContextProvider);
  private readonly isIos = this.context.isIos;
  private readonly zone = viewChild.required<ElementRef<HTMLElement>>('zone');
  private readonly id = crypto.randomUUID();
  private readonly arrivals = new Subject<{ file: File; isPhoto: boolean }>();
  private photos = 0;

  protected readonly files = linkedSignal(() => [...this.fileList()]);
  /** Still being checked, or made smaller. */
  protected readonly arriving = signal<readonly File[]>([]);
  protected readonly faults = signal<readonly Fault[]>([]);
  protected readonly isSending = signal(false);
  protected readonly isLoadingOver = toSignal(
    toObservable(this.isAdditionalLoadingOver$).pipe(switchMap((isOver$) => isOver$)),
    { initialValue: true },
  );

  private readonly room = computed(() => {
    const held = this.files().length + this.arriving().length;
    return Math.max((this.fileLimit() ?? Infinity) - held, 0);
  });
  protected readonly isFull = computed(() => this.fileLock() && this.room() === 0);
  protected readonly isRefused = computed(() => this.faults().some((fault) => fault !== 'too-many-files'));
  protected readonly hasCamera = computed(() => this.allowCamera() && !this.isIos);
  protected readonly hasFilesToSend = computed(
    () => this.uploadMode() === 'inner-button' && this.files().some(({ uploaded }) => !uploaded),
  );
  protected readonly selectLabel = computed(() => {
    const other = this.files().length ? 'select-another-file-button' : 'select-file-button';
    return this.selectFileButtonLabel() ?? `component.common.form.${other}`;
  });

  protected readonly icons = ICONS;
  protected readonly sizeOf = (file: File): string =>
    FileHelper.formatSize(file.size, this.context.currentLanguage);

  constructor() {
    this.arrivals
      .pipe(
        concatMap(async ({ file, isPhoto }) => ({
          isPhoto,
          fitted: await fitFile(file, { extensions: this.fileExtensions(), octets: this.fileOctetsLimit() }),
        })),
        takeUntilDestroyed(),
      )
      .subscribe(({ fitted, isPhoto }) => {
        this.arriving.update(([, ...others]) => others);
        if (fitted instanceof File) this.add(fitted, isPhoto);
        else this.tell(fitted);
      });

    this.bus
      .of('PICTURE_TAKEN')
      .pipe(
        filter(({ uuid }) => uuid === this.id),
        takeUntilDestroyed(),
      )
      .subscribe(({ file }) => {
        // The camera gives every photo of a zone the same name.
        const name = `photo-${++this.photos}-${this.id.slice(0, 4)}.jpeg`;
        this.receive([new File([file], name, { type: file.type })], true);
      });
  }

  ngOnInit(): void {
    this.report();
  }

  /** Takes files off the list, and all that have their names. The keeper is not told. */
  deleteFiles(entries: readonly UploadedFile[]): void {
    const names = entries.map(({ file }) => file.name);
    this.delete(({ file }) => names.includes(file.name));
  }

  protected remove(entry: UploadedFile): void {
    this.delete((other) => other === entry);
    // The pressed button is gone.
    this.zone().nativeElement.focus();
  }

  protected choose(chooser: HTMLInputElement): void {
    const files = [...(chooser.files ?? [])];
    // The same file may be chosen again after it was deleted.
    chooser.value = '';
    this.receive(files);
  }

  protected takePhoto(): void {
    this.bus.publish('TAKE_PICTURE_REQUIRED', this.id);
  }

  protected receive(files: readonly File[], isPhoto = false): void {
    const taken = files.slice(0, this.room());
    this.faults.set(taken.length < files.length ? ['too-many-files'] : []);
    this.arriving.update((others) => [...others, ...taken]);
    for (const file of taken) this.arrivals.next({ file, isPhoto });
  }

  protected sendAll(): void {
    const files = this.files();
    const keys = ['upload-files', ...files.map(({ file }) => file.name)].map((key) => this.pendingId() + key);
    for (const key of keys) this.api.pend(key);
    this.faults.set([]);
    this.isSending.set(true);
    const contents = files.map(({ file }) => file);
    this.send(files, (address) => this.fileService.postFiles(address, contents)).add(() => {
      for (const key of keys) this.api.complete(key);
      this.isSending.set(false);
    });
  }

  protected stateOf({ uploaded }: UploadedFile): keyof typeof ICONS {
    const mode = this.uploadMode();
    if (mode === 'external-signal') return 'added';
    if (uploaded && this.isLoadingOver()) return 'sent';
    return mode === 'inner-button' && !this.isSending() && this.isLoadingOver() ? 'waiting' : 'sending';
  }

  private add(file: File, isPhoto: boolean): void {
    const entry = new UploadedFile(file);
    this.allFilesUploaded.emit(false);
    this.files.update((files) => [...files, entry]);
    if (this.uploadMode() === 'auto')
      this.send([entry], (address) => this.fileService.postFile(address, file));
    else this.filesUpdated.emit(this.files());
    this.bus.publish(isPhoto ? 'CAMERA_FILE_UPLOADED' : 'BROWSED_FILE_UPLOADED');
  }

  private delete(isDeleted: (entry: UploadedFile) => boolean): void {
    const files = this.files();
    const left = files.filter((entry) => !isDeleted(entry));
    // What was sent together is one document: without one of its files, the others have to be sent again.
    const isBroken =
      this.uploadMode() === 'inner-button' && files.some((entry) => entry.uploaded && !left.includes(entry));
    this.files.set(isBroken ? left.map(({ file, id }) => new UploadedFile(file, false, id)) : left);
    this.faults.update((faults) => faults.filter((fault) => fault !== 'too-many-files'));
    this.report();
    this.filesUpdated.emit(this.files());
  }

  private send(
    batch: readonly UploadedFile[],
    post: (address: string) => Observable<StoredFile>,
  ): Subscription {
    const address$ =
      this.domainService()?.postFile(this.user.requireEmployeeId()) ??
      this.fileService.postHateoas(this.fileUploadUrl());
    const call = address$
      .pipe(
        switchMap((address) => {
          if (!address) throw new Error('There is no address for the files');
          return post(address);
        }),
      )
      .subscribe({
        next: ({ id }) => {
          this.markSent(batch, id);
          this.report();
        },
        error: (failure: unknown) => this.fail(batch, failure),
        complete: () => this.report(),
      });
    this.destroyRef.onDestroy(() => call.unsubscribe());
    return call;
  }

  private markSent(batch: readonly UploadedFile[], id: string): void {
    const files = this.files();
    // The keeper has received a file that was deleted in the meantime.
    if (!batch.every((entry) => files.includes(entry))) return;
    this.files.set(
      files.map((entry) => (batch.includes(entry) ? new UploadedFile(entry.file, true, id) : entry)),
    );
  }

  private fail(batch: readonly UploadedFile[], failure: unknown): void {
    const files = this.files();
    // Nobody waits for what was deleted in the meantime.
    if (!batch.some((entry) => files.includes(entry))) return;
    const isOffline = failure instanceof HttpErrorResponse && failure.status === 0;
    this.tell(isOffline ? 'lost-connection' : 'failed-upload');
    // With a button to send them again files stay: a photo exists nowhere else.
    if (this.uploadMode() === 'auto') this.files.set(files.filter((entry) => !batch.includes(entry)));
    this.report();
  }

  private tell(fault: Fault): void {
    this.faults.update((faults) => [...new Set([...faults, fault])]);
  }

  private report(): void {
    const files = this.files();
    this.filesUpdated.emit(files);
    this.allFilesUploaded.emit(files.every(({ uploaded }) => uploaded));
  }
}
