import { RatingChoice, RatingPrompt, RatingTexts } from './ports';

/** No phone offers a prompt with three answers of the app's own, so the app asks by itself on each of them. */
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
