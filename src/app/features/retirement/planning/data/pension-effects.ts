/*
 * Obtains the pension simulations, either directly from the stored answers or after the upload of
 * a career statement. The upload asks for an address, posts the file there and emits the file id,
 * and that success triggers the same simulation effect as a direct request. One overlay spans both
 * steps: the upload opens it, and the simulation closes it unless the upload has failed and closed
 * it already. Both steps end in the same failure action.
 */
import { inject } from '@angular/core';
import { createEffect, ofType } from '@ngrx/effects';
import { catchError, exhaustMap, map, of, switchMap } from 'rxjs';
import { reportBugs } from '@core/api/report-bugs';
import { EmployeeService } from '@core/api/services/employee-service';
import { FileService } from '@core/api/services/file-service';
import { ApiErrorHelper } from '@core/helpers/api-error-helper';
import { CareerHistoryFactory } from '../builders/career-history-factory';
import { RetirementSimulationFactory } from '../builders/retirement-simulation-factory';
import { injectEffectTools, required } from './effect-tools';
import { RetirementPlanningActions as Plan } from './retirement-planning-actions';

/** Leaves its overlay open for the simulation that follows. */
export const uploadCareerStatement = createEffect(
  (
    { actions$, bus, request, requests, state } = injectEffectTools(),
    employees = inject(EmployeeService),
    files = inject(FileService),
  ) =>
    actions$.pipe(
      ofType(Plan.uploadCareerStatement),
      exhaustMap(() => {
        // Without a file the failure is emitted before the overlay opens, so there is nothing to
        // close.
        const file = state().careerStatement?.fileModel?.file;
        if (!file) return of(Plan.pensionSimulationsGenerationFailure());
        bus.publish('OPEN_EVENT', {
          message: 'component.retirement.planning.career-statement.upload.waiting-treatment',
          delay: 1,
          showGame: true,
        });
        // Two calls in sequence: the first gives the address, the second posts the file and
        // answers with its id. `required` turns a missing address or id into an error, so it
        // reaches `catchError` instead of travelling on as undefined.
        return request((id) => employees.getPostFilesUrl(id, 'CAREER_STATEMENT')).pipe(
          required('upload address'),
          switchMap((url) => files.postFiles(url, [file])),
          map(({ id }) => id),
          required('file id'),
          map((fileId) => Plan.careerStatementUploadSuccess({ fileId })),
          reportBugs,
          catchError((failure) => {
            // Only this code gets the message about the file. Other failures publish the popup
            // event without a message.
            const isWrongFormat = ApiErrorHelper.getErrorCodes(failure).includes('WRONG_FILE_FORMAT');
            // No simulation follows a failed upload, so its `closeOverlay` will not run and the
            // overlay has to be closed here, before the popup is announced.
            bus.publish('CLOSE_EVENT', { failed: true });
            bus.publish(
              'ERROR_POPUP_EVENT',
              isWrongFormat
                ? { errorMessage: 'component.retirement.planning.errors.invalid-file' }
                : undefined,
            );
            // Returned inside the inner stream, so the effect itself goes on and a second attempt
            // is still handled.
            return of(Plan.pensionSimulationsGenerationFailure());
          }),
          requests.pending(),
        );
      }),
    ),
  { functional: true },
);

/**
 * The trigger decides who handles the overlay. A direct request runs under its own, whereas after
 * an upload one is already open and merely has to be closed. A second trigger is ignored while a
 * simulation is running.
 */
export const simulatePension = createEffect(
  (
    {
      actions$,
      api,
      closeOverlay,
      noticeFailure,
      request,
      requests,
      state,
      underOverlay,
    } = injectEffectTools(),
    simulations = inject(RetirementSimulationFactory),
    careers = inject(CareerHistoryFactory),
  ) =>
    actions$.pipe(
      ofType(Plan.generatePensionSimulations, Plan.careerStatementUploadSuccess),
      exhaustMap(({ type }) => {
        // Read once at the start, so the saver in the success action is the one the request was
        // built from, even if the state changes before the answer.
        const { simulationMode, currentProject, careerStatement } = state();
        // Without a saver the request gets an empty object, and the success then holds just the
        // estimated last salary.
        const saver = currentProject?.saver ?? {};
        return request((id) =>
          api.postSimulations(id, simulations.createSimulationDemand(simulationMode, saver, careerStatement)),
        ).pipe(
          map((answer) =>
            Plan.pensionSimulationsGenerationSuccess({
              careerHistory: careers.buildCareerHistory(answer),
              retirementSimulation: simulations.buildRetirementSimulationVM(answer),
              saverInformation: {
                ...saver,
                estimatedLastSalary: simulations.createSalaryVm(answer.careerInformation.estimatedLastSalary),
              },
            }),
          ),
          type === Plan.generatePensionSimulations.type ? underOverlay({ delay: 1 }) : closeOverlay(),
          noticeFailure(Plan.pensionSimulationsGenerationFailure()),
          requests.pending(),
        );
      }),
    ),
  { functional: true },
);
