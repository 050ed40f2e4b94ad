import type { CapacitorConfig } from '@capacitor/cli';

/**
 * For the bank's shell: `npx cap add android` and `npx cap add ios` make the native projects from it. The app travels
 * inside the package; nothing is loaded from a server, and nothing goes out unencrypted.
 */
const config: CapacitorConfig = {
  appId: 'pe.quenora.empresas',
  appName: 'Quenora Empresas',
  webDir: 'dist/production/browser',
  zoomEnabled: true,
  android: { allowMixedContent: false, webContentsDebuggingEnabled: false },
  ios: { webContentsDebuggingEnabled: false },
  server: { cleartext: false, androidScheme: 'https' },
  plugins: {
    // The app hides it as soon as it knows its first page.
    SplashScreen: { launchAutoHide: false },
  },
};

export default config;
