/** Where an offer stands, by the numbers of the server. */
export enum SupervelmRequestStatus {
  PENDING,
  /** Open: the receiver can answer. */
  CREATED,
  ACCEPTED,
  REVOKED,
  REJECTED,
  FAILED_PAYMENT,
  FAILED,
  EXPIRED,
}
