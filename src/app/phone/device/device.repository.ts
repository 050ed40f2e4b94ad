export abstract class DeviceRepository {
  /** Id of this installation; null when the phone does not tell. */
  abstract getId(): Promise<string | null>;
}
