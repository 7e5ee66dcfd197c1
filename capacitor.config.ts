import type { CapacitorConfig } from '@capacitor/cli';

/** How the phone shells run the app. What else they need stands in native/. */
export default {
  appId: 'app.velmora.savings',
  appName: 'Velmora',
  webDir: 'dist/browser',
  // Under the page while it loads, and under the status bar where the page cannot reach.
  backgroundColor: '#5b244d',
  server: { allowNavigation: [] },
  // Addresses that pages in the in-app browser may go to without being served: they end a flow.
  cordova: { preferences: { AllowedSchemes: 'velmora-savings' } },
  plugins: {
    // The app hides it; should it fail to, nobody waits for ever.
    SplashScreen: { launchShowDuration: 5000 },
    StatusBar: { style: 'DARK' },
    SystemBars: { initialViewportFitValueHint: 'cover' },
    Keyboard: { style: 'LIGHT' },
  },
} satisfies CapacitorConfig;
