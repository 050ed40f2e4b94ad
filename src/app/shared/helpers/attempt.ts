/** The app waits no longer than this for a step that it can do without. */
const STEP_LIMIT_MS = 3000;

/** Gives `undefined` when the step fails or takes too long. A plugin of the phone may never answer. */
export async function attempt<T>(step: () => Promise<T> | T, limit = STEP_LIMIT_MS): Promise<T | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, limit);
  });
  try {
    return await Promise.race([step(), late]);
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
