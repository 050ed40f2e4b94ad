const plugins = new Map<string, object>();

/**
 * A plugin of the bank's native app, or null when it is missing. It is wrapped in a record: a promise that gives the
 * plugin itself would take it for another promise and never end.
 */
export async function shellPlugin<T extends object>(name: string): Promise<{ readonly plugin: T } | null> {
  const { Capacitor, registerPlugin } = await import('@capacitor/core');
  if (!Capacitor.isPluginAvailable(name)) return null;
  const plugin = (plugins.get(name) as T | undefined) ?? registerPlugin<T>(name);
  plugins.set(name, plugin);
  return { plugin };
}
