import type { CollectorNative } from '../stand-ins/shell-plugins.model';

/** Names the call, never what it carries: that is the user's data. */
const note = (call: keyof CollectorNative) => async (): Promise<undefined> => {
  console.debug(`Collector: ${call}`);
  return undefined;
};

/** Takes the plugin's place in a plain browser, where nothing is collected. */
export class CollectorPluginWeb implements CollectorNative {
  readonly initialize = note('initialize');
  readonly start = note('start');
  readonly setCsid = note('setCsid');
  readonly setUserId = note('setUserId');
  readonly sendContext = note('sendContext');
  readonly sendTouchEvents = note('sendTouchEvents');
  readonly sendInputEvents = note('sendInputEvents');
}
