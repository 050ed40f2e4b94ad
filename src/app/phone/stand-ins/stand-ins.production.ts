import type { StandIns } from './stand-ins.model';

/** Empty in the build for the bank: only the phone's real plugins answer. */
export const standIns: StandIns = {};
