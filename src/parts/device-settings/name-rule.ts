const PRINTABLE_ASCII = /^[\x20-\x7E]+$/;

export const isBlank = (name: string) => name.trim() === "";

/** Whether the home takes a name. */
export const validate = (name: string) => !isBlank(name) && PRINTABLE_ASCII.test(name);

/** Of a device that belongs to no heating zone. */
export const MAX_DEVICE_NAME_LENGTH = 32;
