declare const __APP_VERSION__: string;
declare const __BUILD_NUMBER__: string;

export const appInfo = {
  version: __APP_VERSION__,
  buildNumber: __BUILD_NUMBER__,
  isDevelopmentBuild: import.meta.env.DEV,
};
