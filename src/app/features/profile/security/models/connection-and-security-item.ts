import type { ConnectionAndSecurityAction } from '../../models/contact';

/** One line of the connection and security page; its texts are translated. */
export interface ConnectionAndSecurityItem {
  title: string;
  /** The value; a warning shows in its place. */
  label?: string;
  warningMessage?: string;
  /** The mobile number waits for the code that was sent by letter. */
  shouldDisplayOtpButton?: boolean;
  click: ConnectionAndSecurityAction;
  dataTestId: string;
  edit: boolean;
}
