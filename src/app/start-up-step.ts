/** The first page waits no longer than this for each step before it. */
const STEP_LIMIT_MS = 3000;

/** Runs a step that the app can do without: it may fail, and a plugin may never answer. */
export async function attempt<T>(step: () => Promise<T> | T): Promise<T | undefined> {
  try {
    return await Promise.race([step(), after(STEP_LIMIT_MS)]);
  } catch {
    return undefined;
  }
}

const after = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time));
