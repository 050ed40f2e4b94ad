import { InjectionToken } from '@angular/core';
import { standIns } from './stand-ins';
import type { StandIns } from './stand-ins.model';

export const STAND_INS = new InjectionToken<StandIns>('stand-ins', { providedIn: 'root', factory: () => standIns });
