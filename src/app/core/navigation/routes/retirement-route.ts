/*
 * Paths of the retirement information, notice and life annuity pages. The plain keys are relative
 * to `retirement`, so `RETIREMENT_NOTICE_FORM` is `notice/form` and its `_FULL` key gives
 * `retirement/notice/form`. The planning pages share this first segment but have their own
 * constant.
 */
import { fullPaths } from './full-paths';

export const RetirementRoute = {
  ROOT: 'retirement',
  ...fullPaths('retirement', '_FULL', {
    RETIREMENT_INFO_HOME: 'info',
    RETIREMENT_INFO_THEME: 'info/theme',
    RETIREMENT_INFO_TOPIC: 'info/topic',
    RETIREMENT_INFO_USEFUL_LINKS: 'info/useful-links',
    RETIREMENT_NOTICE_REDIRECT: 'notice/redirect',
    RETIREMENT_NOTICE_HOME: 'notice',
    RETIREMENT_NOTICE_FORM: 'notice/form',
    RETIREMENT_NOTICE_SYNTHESIS: 'notice/synthesis',
    RETIREMENT_NOTICE_END: 'notice/end',
    RETIREMENT_LIFE_ANNUITY: 'life-annuity',
    RETIREMENT_LIFE_ANNUITY_USEFUL_LINKS: 'life-annuity/useful-inks',
  }),
} as const;
