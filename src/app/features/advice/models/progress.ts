/**
 * Checks and formats progress: a step count turns into a percentage, which refuses values outside
 * 0 to 100.
 */
export class Percentage {
  readonly displayablePercentage: string;

  constructor(readonly percentage: number) {
    // The negated test also refuses NaN, which fails both comparisons.
    if (!(percentage >= 0 && percentage <= 100))
      throw new Error('Percentage value must be between 0 and 100');
    this.displayablePercentage = `${percentage}%`;
  }
}

/** Step 2 of 3. */
export class StepProgress {
  private step = 0;

  constructor(
    currentStep: number,
    readonly totalSteps: number,
  ) {
    // Goes through the setter, so the upper limit holds from construction on; `totalSteps` is
    // already assigned by then.
    this.currentStep = currentStep;
  }

  get currentStep(): number {
    return this.step;
  }

  set currentStep(step: number) {
    if (step > this.totalSteps) throw new Error('currentStep must be smaller than or equal to totalSteps');
    this.step = step;
  }

  get progressPercentage(): Percentage {
    // Step 1 of 4 gives 25; 0 of 0 gives NaN, which `Percentage` refuses by throwing.
    return new Percentage((this.step * 100) / this.totalSteps);
  }

  get displayableStepProgression(): string {
    return `${this.step}/${this.totalSteps}`;
  }
}
