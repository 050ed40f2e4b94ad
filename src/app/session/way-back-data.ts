import { Injectable } from '@angular/core';
import { PAYMENT_DATA, TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { MOVEMENT_DATA } from '@phone/storage/storage-keys.constants';
import { FlowData } from './flow-data';

/** Address of the page that has opened an area, for the area's way back. */
@Injectable({ providedIn: 'root' })
export class WayBackData extends FlowData<Record<'TRANSFER' | 'PAYMENT' | 'MOVEMENT', string>> {
  protected readonly keys = {
    TRANSFER: TRANSFER_DATA.initialNavigation,
    PAYMENT: PAYMENT_DATA.initialNavigation,
    MOVEMENT: MOVEMENT_DATA.initialNavigation,
  };
}
