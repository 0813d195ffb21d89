/** A build for a real service has no phone that could start it from outside. */
declare const __IS_FOR_SERVICE__: boolean;

/** Whether the simulated phone runs the closed app for a widget, a geofence or the like. It does so in a frame that nobody sees. */
export const isWithoutScreen = !__IS_FOR_SERVICE__ && window.parent !== window;
