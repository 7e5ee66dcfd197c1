/*
 * Checks which look each ring of the stepper gets. Each row renders the component afresh, reads
 * the ring classes back and joins them into one string. Rows with a current step are resolved by
 * id, and rows with undefined fall back to the active flags.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp } from '@core/testing/test-app';
import { InformativeStep, InformativeStepper } from './informative-stepper';

describe('app-informative-stepper', () => {
  const steps = (...ids: unknown[]): InformativeStep[] => ids.map((id) => ({ id, label: String(id) }));
  // The first `count` steps are active: `reached(2)` marks a and b, so the last active one, b, is
  // current.
  const reached = (count: number): InformativeStep[] =>
    steps('a', 'b', 'c').map((step, index) => ({ ...step, active: index < count }));

  // An id of 0 has to count as given. An unknown id such as 9 gives index -1, which leaves all
  // rings in the future. A repeated id stands for its first step: 'b' in a, b, b is index 1.
  it.each<[steps: InformativeStep[], current: unknown, look: string]>([
    [steps(0, 1, 2), 1, 'done current future'],
    [reached(3), 'a', 'current future future'],
    [steps(0, 1, 2), 0, 'current future future'],
    [steps(0, 1, 2), 9, 'future future future'],
    [steps('a', 'b', 'b'), 'b', 'done current future'],
    [reached(2), undefined, 'done current future'],
    [reached(0), undefined, 'future future future'],
  ])('shows %j with the step %j as %s', (list, current, look) => {
    TestBed.configureTestingModule({ providers: [provideTestApp()] });
    const fixture = TestBed.createComponent(InformativeStepper);
    fixture.componentRef.setInput('steps', list);
    fixture.componentRef.setInput('currentStep', current);
    fixture.detectChanges();
    const rings = (fixture.nativeElement as HTMLElement).querySelectorAll(
      '.tq5-component-informative-stepper-item',
    );
    // There is no class for a future ring, so a ring with neither class gives undefined here and
    // is named below.
    const looks = Array.from(rings, ({ classList }) =>
      ['done', 'current'].find((name) => classList.contains(name)),
    );
    expect(looks.map((name) => name ?? 'future').join(' ')).toBe(look);
  });
});
