import { RatingChoice, RatingPrompt, RatingTexts } from './ports';

/** No platform has a rating prompt with three custom answers, so the app shows its own. */
export class AskedRatingPrompt extends RatingPrompt {
  async prompt({ title, message, rate, later, refuse }: RatingTexts): Promise<RatingChoice> {
    const { ask } = await import('./ask');
    const answer = await ask<RatingChoice>({
      title,
      text: message,
      answers: [
        { label: rate, value: 1 },
        { label: later, value: 2 },
        { label: refuse, value: 3 },
      ],
    });
    return answer ?? 2;
  }
}
