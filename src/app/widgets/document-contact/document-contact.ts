/** A document to fill in, and where to send it. */
export interface DocumentContact {
  label?: string | null;
  documentUrl?: string | null;
  documentName: string;
  email?: string | null;
  objectEMail?: string | null;
  accountManagerCompany: string;
  referenceContract?: string;
  /** Line by line. */
  address: string[];
  isEmailShouldBeDisplayed: boolean;
}
