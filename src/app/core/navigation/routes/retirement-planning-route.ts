/*
 * Paths of the retirement planning pages, relative under the plain key and complete under the
 * `_FULL` one.
 */
import { fullPaths } from './full-paths';

/**
 * `ROOT` is `planning` alone, while the complete paths begin with `retirement/planning`; to open a
 * page from anywhere, take its `_FULL` key, such as `HOME_FULL` for `retirement/planning/home`.
 */
export const RetirementPlanningRoute = {
  ROOT: 'planning',
  ...fullPaths('retirement/planning', '_FULL', {
    INTRO: 'intro',
    HOME: 'home',
    FORM: 'form',
    UPLOAD_CAREER_STATEMENT: 'upload-career-statement',
    CAREER_HISTORY: 'career-history',
    CAREER_HISTORY_DETAIL: 'career-history/detail',
    ESTIMATION: 'estimation',
    SIMULATION_SYNTHESIS: 'simulation-synthesis',
    OBJECTIVE: 'objective',
    ACTION_PLAN_INVEST_SAVINGS: 'action-plan/invest-savings',
    ACTION_PLAN_FUTURE_PAYMENTS: 'action-plan/future-payments',
    ACTION_PLAN_ADD_INVESTMENT: 'action-plan/add-investment',
    ACTION_PLAN_SYNTHESIS: 'action-plan-synthesis',
    END: 'end',
    TRACKING: 'tracking',
    TRACKING_ACTIONS: 'tracking/actions',
    TRACKING_PROJECT: 'tracking/project',
    TRACKING_SITUATION: 'tracking/situation',
  }),
} as const;
