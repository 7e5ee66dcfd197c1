/*
 * Gives the tests one way to work the questionnaire: open a topic, answer, move on, and check the
 * profile at the end. Screens are named by the keys of QUESTIONS, whose patterns are matched
 * against the heading. Typing and passing check that heading first, so a run that is on the wrong
 * screen stops there instead of answering another question.
 */
import type { Locator } from '@playwright/test';
import { type App, expect } from '../support';

export const ENTRY = '/advice/define-profile';
export const RESULT = '/advice/completed-profile';

/** The keeper's questions, by a word of their text. */
export const QUESTIONS = {
  children: /Combien d’enfants/,
  dependants: /à votre charge/,
  share: /Que représente/,
  since: /Depuis quand/,
  products: /Quels placements/,
  loss: /perd 10/,
  wish: /Que préférez-vous/,
};

export class Questionnaire {
  /**
   * Playwright looks a locator up anew at each use, so these two serve one screen after another.
   */
  readonly field: Locator;
  readonly next: Locator;

  constructor(private readonly app: App) {
    this.field = app.page.getByRole('textbox', { name: 'Votre réponse' });
    this.next = app.page.getByRole('button', { name: 'Question suivante' });
  }

  card(topic: string): Locator {
    return this.app.page.getByRole('group', { name: topic });
  }

  async open(topic: string): Promise<void> {
    await this.card(topic).getByRole('button').click();
    await expect(this.app.page).toHaveURL('/advice/questionnaire');
  }

  async isAt(question: keyof typeof QUESTIONS): Promise<void> {
    await expect(this.app.heading(QUESTIONS[question])).toBeVisible();
  }

  async choose(label: string): Promise<void> {
    // The text matches any part of a label, whatever its case. It has to fit one label on the
    // screen, or the click fails.
    await this.app.page.locator('app-question-field label').filter({ hasText: label }).click();
  }

  /** Leaves each screen as it is. */
  async pass(...questions: (keyof typeof QUESTIONS)[]): Promise<void> {
    for (const question of questions) {
      await this.isAt(question);
      // The click waits for an enabled button, so a screen without an answer ends in a timeout.
      await this.next.click();
    }
  }

  async type(question: keyof typeof QUESTIONS, text: string): Promise<void> {
    await this.isAt(question);
    // fill() replaces what the field held, so a second call corrects the first.
    await this.field.fill(text);
  }

  async endsWith(profile: string): Promise<void> {
    await expect(this.app.page).toHaveURL(RESULT);
    // The search stays inside the result page because the entry page can show the same profile
    // name as a heading.
    await expect(
      this.app.page.locator('app-completed-profile-page').getByRole('heading', { name: profile }),
    ).toBeVisible();
  }

  async jumpTo(topic: string): Promise<void> {
    await this.app.press('Voir toutes les étapes');
    await this.app.page.getByRole('dialog').getByRole('button', { name: topic }).click();
  }
}
