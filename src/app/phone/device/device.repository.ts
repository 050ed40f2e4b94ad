export abstract class DeviceRepository {
  /** Id of this installation; null when the phone gives none. */
  abstract getId(): Promise<string | null>;
}
