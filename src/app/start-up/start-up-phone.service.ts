import { inject, Injectable } from '@angular/core';
import { DeviceUsecase } from '@phone/device/device.usecase';
import { PhoneDeviceService } from '@phone/device/phone-device.service';
import { PhoneDisplayService } from '@phone/phone-display.service';
import { PhoneNetworkService } from '@phone/phone-network.service';
import { PhoneKeyboardService } from '@phone/phone-keyboard.service';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { PlatformService } from '@phone/platform.service';
import { DataService } from '@session/data.service';
import { attempt } from '@shared/helpers/attempt';

/** From this version on, Android draws apps up to the edges of the screen. */
const ANDROID_EDGE_TO_EDGE = 35;
const EDGE_COLOR = '#878c8f';

/** Prepares the phone for the app, and reads what the app needs to know of it. */
@Injectable({ providedIn: 'root' })
export class StartUpPhoneService {
  private readonly platform = inject(PlatformService);
  private readonly display = inject(PhoneDisplayService);
  private readonly device = inject(PhoneDeviceService);
  private readonly deviceUsecase = inject(DeviceUsecase);
  private readonly keyboard = inject(PhoneKeyboardService);
  private readonly network = inject(PhoneNetworkService);
  private readonly sharing = inject(PhoneSharingService);
  private readonly dataService = inject(DataService);

  async enableEdgeToEdge(): Promise<void> {
    if (!this.platform.android) return;
    if (((await this.device.info()).androidApiLevel ?? 0) < ANDROID_EDGE_TO_EDGE)
      return this.display.disableEdgeToEdge();
    await this.display.enableEdgeToEdge(EDGE_COLOR);
    await this.display.darkStatusBar();
  }

  /** Number pads of iPhones have no other key that closes them. */
  showKeyboardBar(): Promise<void> {
    return this.keyboard.showAccessoryBar();
  }

  async followNetwork(): Promise<void> {
    await this.network.onChange((connected) => (this.dataService.connected = connected));
    this.dataService.connected = await this.network.connected();
  }

  async readDevice(): Promise<void> {
    this.dataService.deviceId = await attempt(() => this.deviceUsecase.getId());
    await attempt(() => this.platform.ready());
    this.dataService.deviceHeight = this.platform.height();
  }

  hideSplash(): Promise<void> {
    return this.display.hideSplash();
  }

  deleteSharedFiles(): Promise<void> {
    return this.sharing.deleteFiles();
  }
}
