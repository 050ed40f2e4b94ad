import type { CapacitorConfig } from '@capacitor/cli';

/**
 * For the native app: `npx cap add android` and `npx cap add ios` make the native projects from it. All files are part
 * of the installed app, none is loaded from a server.
 */
const config: CapacitorConfig = {
  appId: 'pe.quenora.empresas',
  appName: 'Quenora Empresas',
  webDir: 'dist/production/browser',
  zoomEnabled: true,
  // Older web views can't show the app's styles. They show the error page instead.
  android: { minWebViewVersion: 111, allowMixedContent: false, webContentsDebuggingEnabled: false },
  ios: { webContentsDebuggingEnabled: false },
  server: { cleartext: false, androidScheme: 'https', errorPath: 'unavailable.html' },
  plugins: {
    // Dark signs on the app's white headers, also when the phone is in dark mode. iPhones read both settings.
    StatusBar: { style: 'LIGHT' },
    SystemBars: { style: 'LIGHT' },
    // The app hides it itself when the first page stands. If the start fails, it goes after this time.
    SplashScreen: { launchShowDuration: 8000 },
  },
};

export default config;
