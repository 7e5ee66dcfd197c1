export interface PeriodicControlSection {
  /** A translation key. */
  title?: string;
  /** Shown as they are. */
  lines: string[];
}

export interface PeriodicControlCard {
  /** A translation key. */
  title: string;
  /** A translation key, or a translated text. */
  warningMessage?: string;
  sections: PeriodicControlSection[];
}
