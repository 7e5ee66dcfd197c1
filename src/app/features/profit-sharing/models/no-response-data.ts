/** What happens to an allocation without a reply, in translated texts. */
export interface NoResponseData {
  /** There is exactly one detail, and the header ends with it. */
  isMonoDetail: boolean;
  noResponseHeaderLabel: string;
  noResponseDetails: string[];
}
