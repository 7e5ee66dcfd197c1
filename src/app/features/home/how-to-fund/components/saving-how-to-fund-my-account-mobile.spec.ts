/*
 * Renders the mobile card with various savings and profit sharings and takes the presence of a
 * button as the sign that it is shown. A second test presses that button to see which options the
 * card hands on.
 */
import { TestBed } from '@angular/core/testing';
import { provideTestApp, render } from '@core/testing/test-app';
import { SavingHowToFundMyAccountMobile } from './saving-how-to-fund-my-account-mobile';

/**
 * An argument that is left out gives an amount without a value, which is not the same as zero.
 */
const savingOf = (amount?: number, cash?: number) => ({
  items: [],
  additionalInformation: { amount: { value: amount }, cashAmount: { value: cash } },
});
const mandatory = (lowerShares?: boolean) => ({ type: 'MANDATORY_PROFIT_SHARING', lowerShares });

describe('the card on how to fund an account', () => {
  beforeEach(() => TestBed.configureTestingModule({ providers: [provideTestApp()] }));

  // Only the first row has both an empty account and an open way. The next two lack the way:
  // `lowerShares` is true or missing, or there are no profit sharings. In the last two the account
  // holds 100 in cash, or its cash is unknown.
  it.each([
    [savingOf(0, 0), [mandatory(false)], true],
    [savingOf(0, 0), [mandatory(true), mandatory()], false],
    [savingOf(0, 0), undefined, false],
    [savingOf(0, 100), [mandatory(false)], false],
    [savingOf(0), [mandatory(false)], false],
  ])('with %j and %j shows: %s', async (saving, profitSharings, isShown) => {
    const { element } = await render(SavingHowToFundMyAccountMobile, { saving, profitSharings });
    expect(!!element.querySelector('button')).toBe(isShown);
  });

  it('keeps a way that it has once found', async () => {
    const { fixture, component, element } = await render(SavingHowToFundMyAccountMobile, {
      saving: savingOf(0, 0),
      profitSharings: [{ type: 'COMPLEMENTARY_PROFIT_SHARING' }],
    });
    // Stands for a later load that failed. The complementary way has to survive it, or the card
    // would vanish and there would be no button to press.
    fixture.componentRef.setInput('profitSharings', undefined);
    await fixture.whenStable();
    const opened = vi.fn();
    component.navList.subscribe(opened);
    element.querySelector('button')?.click();
    expect(opened).toHaveBeenCalledExactlyOnceWith({
      hasMandatoryProfitSharing: false,
      hasComplementaryProfitSharing: true,
      hasAuthorization: false,
      hasDayOff: false,
    });
  });
});
