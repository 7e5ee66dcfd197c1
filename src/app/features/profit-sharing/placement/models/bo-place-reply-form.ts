/** What the fund page asks of the form it shows: that of a plan's funds, or that of the charities. */
export interface BoPlaceReplyForm {
  /** Writes the entered amounts into the reply, if they are valid. */
  validateControls(): void;
}
