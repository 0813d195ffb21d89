declare const __APP_VERSION__: string;
declare const __BUILD_NUMBER__: string;
declare const __BUNDLE_ID__: string;

/** The name of the app of the store. */
export const APP_STORE_BUNDLE_ID = "com.corvel.app";

export const appInfo = {
  version: __APP_VERSION__,
  buildNumber: __BUILD_NUMBER__,
  isDevelopmentBuild: import.meta.env.DEV,
  /** Names the build to the phone's own services. */
  bundleId: __BUNDLE_ID__,
};
