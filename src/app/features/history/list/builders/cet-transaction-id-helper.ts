export class CetTransactionIdHelper {
  /** The id of the time-savings interrogation in a transaction's id; empty for an id of another form. */
  static getCetIdFromGatewayTimeId(id?: string | null): string {
    return id && /\d+-\d+-GATEWAYTIME-\d+/.test(id) ? id.slice(id.lastIndexOf('-') + 1) : '';
  }
}
