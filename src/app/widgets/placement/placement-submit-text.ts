export interface PlacementSubmitText {
  /** Below "component.cet.option.placement". */
  key: string;
  counts: Record<string, number>;
}

/** What the button of a placement form says, by how many funds and directed schemes are filled. */
export function placementSubmitText(funds: number, grids: number): PlacementSubmitText {
  if (!grids)
    return { key: funds > 1 ? 'submit-funds-only' : 'submit-funds-only-one', counts: { nbr: funds } };
  if (!funds) return { key: grids > 1 ? 'submit-grids-only' : 'submit-grid-only', counts: { nbr: grids } };
  return {
    key: grids > 1 ? 'submit-mixed' : 'submit-mixed-one-grid',
    counts: { nbrfunds: funds, nbgrids: grids },
  };
}
