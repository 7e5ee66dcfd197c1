/*
 * Translates a partner event into the steps to show and the one to highlight. The event's type
 * selects a fixed list, and its name must equal an id in that list.
 */
import type { PenseviaIframeEvent, PenseviaStepType } from './pensevia-event';

export interface PenseviaProgress {
  steps: readonly { id: string; label: string }[];
  currentStepId?: string;
}

const step = (id: string, name: string) => ({ id, label: `page.pensevia.stepper.${name}` });

const CREATE_STEPS = [
  step('INFO', 'info'),
  step('DTH', 'dth'),
  step('RIS', 'ris'),
  step('RECAP', 'recap'),
  step('PAIEMENT', 'payment'),
];
const EDIT_STEPS = [step('OPTION', 'option'), step('DTH', 'dth'), step('RECAP', 'recap')];
/**
 * CONFIRMATION has no entry, so it gives an empty list and no current step.
 */
const STEPS: Partial<Record<PenseviaStepType, PenseviaProgress['steps']>> = {
  WIZARDCREATE: CREATE_STEPS,
  WIZARDEDIT: EDIT_STEPS,
};

export class PenseviaSteps {
  static createSteps(event: PenseviaIframeEvent): PenseviaProgress {
    // A download event clears the stepper; a WIZARDCREATE event named RIS gives five steps with
    // RIS as the current one.
    if (event.eventType !== 'STEP_INFO') return { steps: [] };
    const steps = STEPS[event.type] ?? [];
    return { steps, currentStepId: steps.find(({ id }) => id === event.name)?.id };
  }
}
