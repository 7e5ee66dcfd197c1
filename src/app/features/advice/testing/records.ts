/*
 * Builds small records for tests: questions whose defaults a test can override, and answers from a
 * plain map of question ids to values.
 */
import type { ProfileQuestion } from '@core/models/advice';

/** A whole-number question whose id is its code. */
export const question = (
  code: string,
  topic = 'A',
  changes: Partial<ProfileQuestion> = {},
): ProfileQuestion => ({
  id: code,
  code,
  label: `${code}?`,
  answerType: 'INTEGER',
  topic: { code: topic, label: topic },
  ...changes,
});

/**
 * `answers({ a: 4 })` gives `[{ questionId: 'a', value: 4 }]`.
 */
export const answers = (values: Record<string, unknown>) =>
  Object.entries(values).map(([questionId, value]) => ({ questionId, value }));
