/**
 * Holds the header's height, for other modules to import.
 */
export const HEADER_HEIGHT = 56;
