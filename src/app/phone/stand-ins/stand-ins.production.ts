import type { StandIns } from './stand-ins.model';

/** The build for the bank plays nothing: on a phone the real plugins answer, in a browser nobody does. */
export const standIns: StandIns = {};
