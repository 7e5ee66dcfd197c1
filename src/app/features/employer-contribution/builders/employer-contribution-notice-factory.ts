/*
 * Flattens a contribution notice for display, lifting the text and image of its explanation and
 * example to the top level; a missing notice gives undefined, and missing parts give undefined
 * fields.
 */
import type { ContributionNotice } from '@core/models/employer-contribution';
import type { EmployerContributionNotice } from '../models/rules';

export const EmployerContributionNoticeFactory = {
  create(notice?: ContributionNotice | null): EmployerContributionNotice | undefined {
    if (!notice) return undefined;
    const { id, title, introduction, explanation, example } = notice;
    return {
      id,
      title,
      introduction,
      explanation_text: explanation?.text,
      explanation_image: explanation?.image,
      example_text: example?.text,
      example_image: example?.image,
    };
  },
};
