export abstract class DigitalBankingRepository {
  /** JSON text of the device-risk data; empty when there is none. */
  abstract getData(): Promise<string>;
}
