declare const __IS_FOR_SERVICE__: boolean;

/** No browser lets a page look for devices by itself, so only the simulated phone has Bluetooth. */
export const hasBluetooth = !__IS_FOR_SERVICE__;
