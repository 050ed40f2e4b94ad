const plugins = new Map<string, object>();

/**
 * A plugin of the bank's own shell; null when this shell lacks it. It comes inside a record because a promise
 * that answered the plugin itself would take it for another promise and wait forever.
 */
export async function shellPlugin<T extends object>(name: string): Promise<{ readonly plugin: T } | null> {
  const { Capacitor, registerPlugin } = await import('@capacitor/core');
  if (!Capacitor.isPluginAvailable(name)) return null;
  const plugin = (plugins.get(name) as T | undefined) ?? registerPlugin<T>(name);
  plugins.set(name, plugin);
  return { plugin };
}
