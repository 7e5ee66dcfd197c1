/*
 * Shows the aim and horizon of the current project, with a link that asks the host to open the
 * project for a change. Everything derives from one signal over the facade's project stream.
 * Without a project nothing is drawn; with an aim that is not recognised, only the picture and its
 * label are left out.
 */
import { Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { EnvironmentHelper } from '@core/helpers/environment-helper';
import { PeriodUnitPipe } from '@design-system/formatters/period-unit-pipe';
import { Link } from '@design-system/links/link';
import { AdviceFacade } from '@features/advice/public';
import { isProjectAim } from '../models/project-aims';

const TEXTS = 'component.advice.completed-project';

/** The aim and the horizon of the current project. */
@Component({
  selector: 'app-completed-project-component',
  imports: [Link, PeriodUnitPipe, TranslatePipe],
  host: { class: 'block' },
  template: `
    @if (project(); as project) {
      <section class="tq5-theme-layer-xs flex h-full flex-col gap-4 p-4">
        <div class="max-md:text-center">
          <h3 class="tq5-component-heading m-0">{{ '${TEXTS}.title' | translate }}</h3>
          <p class="soft tq5-theme-p2">{{ '${TEXTS}.subtitle' | translate }}</p>
        </div>
        @if (aim(); as aim) {
          <div class="flex flex-wrap items-center gap-3">
            <img class="size-16" [src]="aim.image" [alt]="'${TEXTS}.alt-image' | translate" />
            <p class="min-w-0 flex-1 basis-24 font-semibold">{{ aim.label | translate }}</p>
          </div>
        }
        <div class="flex flex-wrap items-center gap-3">
          <p
            class="brand grid size-16 content-center rounded-full bg-primary-A200 text-center"
            aria-hidden="true"
          >
            <span class="text-2xl/6 font-bold">{{ project.horizon }}</span>
            <span class="tq5-theme-p3">{{ +project.horizon | periodUnit: 'YEAR' }}</span>
          </p>
          <p class="min-w-0 flex-1 basis-24 font-semibold">
            {{ horizonText() | translate: { horizon: project.horizon } }}
          </p>
        </div>
        <app-link
          class="mt-auto max-md:self-center"
          icon="tq5:link"
          weight="bold"
          (click)="goToUpdateProject.emit()"
        >
          {{ '${TEXTS}.link' | translate }}
        </app-link>
      </section>
    }
  `,
})
export class CompletedProjectComponent {
  readonly goToUpdateProject = output();

  /**
   * Undefined until the stream gives a value, so the computed fields below have to cope with a
   * missing project.
   */
  protected readonly project = toSignal(inject(AdviceFacade).selectCurrentProject$);
  /**
   * Number makes a horizon of '1' count like 1, and both pick the one-year sentence; 8 picks the
   * general one. Without a project the comparison is with NaN and gives the general key, which the
   * template then does not show.
   */
  protected readonly horizonText = computed(
    () => `${TEXTS}.${Number(this.project()?.horizon) === 1 ? 'one-year' : 'horizon'}.description`,
  );
  /**
   * Gives undefined for a missing or unknown aim, so that the template skips the block and no
   * picture or text is requested for it.
   */
  protected readonly aim = computed(() => {
    const aim = this.project()?.aim ?? '';
    if (!isProjectAim(aim)) return undefined;
    // The file name takes the aim in lower case, the label takes it unchanged: an aim ABC would
    // give picto_project_abc.svg and a key that ends in aim.ABC.
    const image = EnvironmentHelper.getImagesUrl(`picto_project_${aim.toLowerCase()}.svg`);
    return { image, label: `${TEXTS}.aim.${aim}` };
  });
}
