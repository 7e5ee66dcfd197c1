import { MobileLogFeatureCode, WebLogFeatureCode } from './log-feature-codes';

describe('The codes of navigation logs', () => {
  it('are all there, and mean the same on the phone and on the web but for one', () => {
    const mobile: Record<string, string> = MobileLogFeatureCode;
    const web: Record<string, string> = WebLogFeatureCode;
    const shared = Object.keys(mobile).filter((name) => name in web);

    expect(Object.keys(mobile)).toHaveLength(195);
    expect(Object.keys(web)).toHaveLength(160);
    expect(shared).toHaveLength(133);
    expect(shared.filter((name) => mobile[name] !== web[name])).toEqual(['INVESTMENT_DETAIL']);
  });

  it.each([
    [MobileLogFeatureCode.ERROR, 'ERROR'],
    [MobileLogFeatureCode.REDEMPTION_AVAILABLE_RECAP, 'REDEM_AV_RECAP'],
    [MobileLogFeatureCode.REDEMPTION_USE_CAMERA, 'REDEM_USE_CAMERA'],
    [WebLogFeatureCode.INVESTMENT_DETAIL, 'INVESTMENT_DETAIL '],
    [WebLogFeatureCode.REDEMPTION_BLOCKED_CHOICE_C1, 'REDEM_BL_CHOICE_C1'],
  ])('%s is sent as "%s"', (code, text) => {
    expect(code).toBe(text);
  });
});
