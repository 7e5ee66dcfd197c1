/*
 * Runs the questionnaire from loading its lists to handing over the answers. The lists produce a
 * form, and the form's changes are turned into signals, from which the validity and the origins
 * that need a proof are computed. The host page can read isFormValid() and call submit(), which
 * stores the answers in the controls, saves the wealth if it was asked for, and emits goToNext.
 * Files for proofs go to the controls as soon as they are chosen, ahead of submit().
 */
import { Component, computed, effect, inject, input, linkedSignal, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { MediaProvider } from '@core/context/media-provider';
import { createWrite } from '@core/page/create-write';
import { loadOnVisit } from '@core/page/load-on-visit';
import { AlertComponent } from '@design-system/alerts/alert-component';
import { Button } from '@design-system/buttons/button';
import { ExternalLinks } from '@design-system/directives/external-links';
import { LoadState } from '@design-system/feedback/load-state';
import { ContextUnitPipe } from '@design-system/formatters/context-unit-pipe';
import { Checkbox } from '@design-system/inputs/checkbox';
import { Heading } from '@design-system/text/heading';
import { type CustomerKnowledgeRepositories, SettingFacade } from '@features/reference/public';
import { TranslatePipe } from '@ngx-translate/core';
import type { UploadFileItem } from '@widgets/upload/uploaded-file';
import { isEqual } from 'es-toolkit/predicate';
import { Observable, switchMap } from 'rxjs';
import { MultipleChoiceQuestion } from '../components/multiple-choice-question';
import { SingleChoiceQuestion } from '../components/single-choice-question';
import { ControlsFacade } from '../data/controls-facade';
import { QuestionnaireForm } from '../data/questionnaire-form';
import type { UploadOptions } from '../models/upload-options';
import { UploadSupportingDocumentsComponent } from './upload-supporting-documents-component';

type Lists = CustomerKnowledgeRepositories;

/**
 * The wealth and payment-origin questionnaire. It saves the wealth itself; the origin and its proofs stay in the
 * controls, from where the payment takes them.
 */
@Component({
  selector: 'app-investment-provide-information-component',
  imports: [
    AlertComponent,
    Button,
    Checkbox,
    ContextUnitPipe,
    ExternalLinks,
    Heading,
    LoadState,
    MultipleChoiceQuestion,
    SingleChoiceQuestion,
    TranslatePipe,
    UploadSupportingDocumentsComponent,
  ],
  host: { class: 'block' },
  templateUrl: './investment-provide-information-component.html',
})
export class InvestmentProvideInformationComponent {
  /** Of the component's own back button, which the phone app doesn't show. */
  readonly previousButtonLabel = input<string>();
  readonly goToNext = output();
  readonly goToPrevious = output();
  readonly goToSupportingDocumentHelp = output();

  private readonly controls = inject(ControlsFacade);
  private readonly settings = inject(SettingFacade);

  protected readonly hasOwnButtons = !inject(MediaProvider).isAppMobile();
  protected readonly uploadOptions: UploadOptions = {
    fileLimit: 10,
    allowRectoVersoUploadSeparately: false,
    rectoLabel: 'component.investment.investment-provide-information.form.proof-picture-label',
  };
  protected readonly bracket = toSignal(this.controls.bracket$);
  protected readonly canBeSkipped = toSignal(this.controls.canBeSkipped$);
  /**
   * requireSync makes toSignal throw unless the stream emits on subscription. In return the signal
   * has no undefined state, so the form's rules get a real boolean from the start.
   */
  protected readonly isWealthRequired = toSignal(this.controls.isWealthRequired$, { requireSync: true });
  protected readonly isPaymentOriginRequired = toSignal(this.controls.isPaymentOriginRequired$, {
    requireSync: true,
  });
  private readonly isProofReady = toSignal(this.controls.hasPaymentOriginProofReadyToUpload$, {
    requireSync: true,
  });
  /**
   * Until the codes arrive, no origin counts as needing a proof.
   */
  private readonly originCodesThatNeedProof = toSignal(this.controls.originCodesThatNeedsProof$, {
    initialValue: [],
  });

  protected readonly lists = loadOnVisit(() => this.loadLists());
  /**
   * A linked signal rather than a computed one, because the next form is built from the previous
   * one.
   */
  protected readonly form = linkedSignal<Lists | undefined, QuestionnaireForm | undefined>({
    source: this.lists.value,
    // Lists that are missing or equal to the form's own keep the same instance, with its answers
    // and subscription. Different lists give a new form, which receives the old one to carry over
    // answers still offered: if HOUSE disappears and SHARES remains, SHARES stays ticked.
    computation: (lists, previous) => {
      const form = previous?.value;
      return lists && !isEqual(lists, form?.lists) ? new QuestionnaireForm(lists, form) : form;
    },
  });
  /**
   * The second function runs after a successful save, so goToNext is not emitted while the request
   * is under way.
   */
  protected readonly save = createWrite(
    () => this.controls.saveWealth(),
    () => this.goToNext.emit(),
  );

  /** Counts the changes of the form, which is no signal itself. */
  private readonly changes = signal(0);
  protected readonly selectedOriginsThatNeedProof = computed(() => {
    // Read for the dependency alone. Ticking a box alters the form but no signal, so without this
    // the computed value would stay at its cached result.
    this.changes();
    return this.form()?.getTickedOrigins(this.originCodesThatNeedProof()) ?? [];
  });
  readonly isFormValid = computed(() => {
    this.changes();
    // Without a form, before the lists have arrived, this is false.
    return !!this.form()?.computeFormValidation({
      isWealthRequired: this.isWealthRequired(),
      isPaymentOriginRequired: this.isPaymentOriginRequired(),
      originCodesThatNeedProof: this.originCodesThatNeedProof(),
      isProofReady: this.isProofReady(),
    });
  });

  constructor() {
    // Depends on form(): when new lists bring a new instance, the cleanup ends the old
    // subscription and the effect subscribes to the new group. Otherwise later changes would go
    // uncounted, and the validity would stand still.
    effect((onCleanup) => {
      const changes = this.form()?.group.valueChanges.subscribe(() =>
        this.changes.update((count) => count + 1),
      );
      onCleanup(() => changes?.unsubscribe());
    });
  }

  submit(): void {
    const form = this.form();
    // Checks again for itself, whatever state the calling button is in. The pending test makes a
    // second press during a save do nothing.
    if (!form || !this.isFormValid() || this.save.pending()) return;
    // Must come before the save: saveWealth() takes no arguments, so the answers have to be in the
    // controls by then. A part that isn't required is stored as null.
    this.controls.updateControlsToSave(
      this.isWealthRequired() ? form.getWealth() : null,
      this.isPaymentOriginRequired() ? form.getPaymentOrigin() : null,
    );
    // The payment would upload files chosen for an origin that has since been unticked.
    if (!this.selectedOriginsThatNeedProof().length) this.setPaymentOriginDocumentsToUpload([]);
    // With wealth to save, goToNext comes from the write's callback. With nothing but an origin to
    // record there is no request, and it is emitted at once.
    if (this.isWealthRequired()) this.save.run();
    else this.goToNext.emit();
  }

  protected setPaymentOriginDocumentsToUpload(files: readonly UploadFileItem[]): void {
    this.controls.updatePaymentOriginDocumentsToUpload(files);
  }

  /** Once: on coming back from the photo advice, a failed request would hide the answers given so far. */
  private loadLists(): Observable<Lists> {
    const lists$ = this.settings.customerKnowledgeRepositories$;
    // An existing form means the lists were loaded before, so a return visit just listens to them
    // again. On the first visit, switchMap moves on to the same stream once the load emits, and
    // later lists reach the form from there as well.
    return this.form()
      ? lists$
      : this.settings.loadCustomerKnowledgeRepositories().pipe(switchMap(() => lists$));
  }
}
