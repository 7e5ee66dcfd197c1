/** Writes a social security number in the groups of the employee's card; what follows them is dropped. */
export class SocialSecurityNumberFormatter {
  static readonly PATTERN = '# ## ## ## ### ###';
  private readonly text: string;

  constructor(text: string | null | undefined) {
    this.text = (text ?? '').replace(/\s/g, '').toUpperCase();
  }

  formatToDisplay(): string {
    let position = 0;
    return SocialSecurityNumberFormatter.PATTERN.replaceAll('#', () => this.text.charAt(position++)).trim();
  }
}
