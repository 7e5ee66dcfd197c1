/*
 * Renders the start container with a stubbed facade and checks that the contribution link depends
 * on the right while its title does not.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { UserProvider } from '@core/context/user-provider';
import { provideTestApp, render } from '@core/testing/test-app';
import { BoFacade } from '../../data/bo-facade';
import { BoInitContainer } from './bo-init-container';

it.each([true, false])(
  'leads to the employer’s contribution only with the right to it: %s',
  async (right) => {
    // The amount of 210 is above zero, which the contribution card requires. The undefined reply
    // data keeps the no-response line out.
    const facade = {
      globalContribution$: of({ employerEstimatedAmount: 210 }),
      getBoNoResponseData$: of(undefined),
    };
    TestBed.configureTestingModule({
      providers: [provideTestApp(), { provide: BoFacade, useValue: facade }],
    });
    // Set before rendering, because the component reads the right once when it is created.
    TestBed.inject(UserProvider).authorizations = [{ featureCode: 'EP_AV_ABD', authorized: right }];
    const { element } = await render(BoInitContainer, { bo: { mandatory: false } });
    expect(element.textContent).toContain('employee-contribution.title');
    expect(element.textContent.includes('employee-contribution.link')).toBe(right);
  },
);
