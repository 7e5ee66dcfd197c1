/*
 * Follows login and onboarding codes through their tables to the finished trace, and checks the
 * page name that comes out.
 */
import { LoginTraceBuilder, LoginTraceCode } from './login-traces';
import { OnboardingTraceBuilder } from './onboarding-traces';

describe('The traces of sign-in and onboarding', () => {
  it('find the password page under the code that is sent', () => {
    // Property name and value differ for this code, so the table must be keyed by the value,
    // LOGIN_CHOICE_PWD.
    expect(LoginTraceCode.LOGIN_PWD).toBe('LOGIN_CHOICE_PWD');
    const trace = LoginTraceBuilder.createLoginTraceMobile(LoginTraceCode.LOGIN_PWD);
    expect(trace.analyticsData?.page?.pageName).toBe('saisie mot de passe');
  });

  it('name the slide of the onboarding on the phone only', () => {
    expect(OnboardingTraceBuilder.createTraceForOnboardingMobile('ONBOARDING_DONE', 4)).toMatchObject({
      analyticsData: {
        page: { pageName: 'onboarding etape 4' },
        clic: { libelle: 'j ai compris', type: 'navigation' },
      },
      traceChannel: 'BOTH',
    });
    // The web method takes no step, and its page name has no placeholder to fill.
    const web = OnboardingTraceBuilder.createTraceForOnboardingWeb('ONBOARDING_STEP');
    expect(web.analyticsData?.page?.pageName).toBe('tutoriel');
  });
});
