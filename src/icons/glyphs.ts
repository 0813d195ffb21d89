const EYE =
  "M2.5 12S6 5.5 12 5.5 21.5 12 21.5 12 18 18.5 12 18.5 2.5 12 2.5 12zM12 15a3 3 0 1 0 0-6 3 3 0 0 0 0 6z";

/** The outline of each glyph on a grid of 24 by 24 units. */
export const glyphs = {
  BACK: "M15 5l-7 7 7 7",
  BOOST: "M6 12.5l6-6 6 6M6 18.5l6-6 6 6",
  CLOSE: "M6.5 6.5l11 11M17.5 6.5l-11 11",
  EXCLAMATION: "M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18zM12 7.5v5.5M12 16.3v.2",
  FROST_PROTECTION: "M12 3v18M4.2 7.5l15.6 9M19.8 7.5l-15.6 9M9.5 4.5L12 7l2.5-2.5M9.5 19.5L12 17l2.5 2.5",
  HEATING:
    "M12.5 3c.4 3.6 5 5.8 5 11a5.5 5.5 0 0 1-11 0c0-2.1.9-3.7 2.1-5 .2 1.5.9 2.4 1.9 2.8-.4-3.2.4-6.4 2-8.8z",
  HOME: "M4 11.5L12 4.5l8 7M6 10v9.5h12V10M10 19.5v-5h4v5",
  HOT_WATER: "M12 3.5s6 6.3 6 10.7a6 6 0 0 1-12 0c0-4.4 6-10.7 6-10.7zM9.5 14.5a2.5 2.5 0 0 0 2.5 2.5",
  INFO: "M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18zM12 16.5V11M12 7.7v-.2",
  LINK_BROKEN:
    "M14.5 14.5l4-4a3.5 3.5 0 0 0-5-5l-1.5 1.5M9.5 9.5l-4 4a3.5 3.5 0 0 0 5 5l1.5-1.5M8 4v2M4 8h2M16 20v-2M20 16h-2",
  PASSWORD_HIDE: `${EYE}M4.5 19.5l15-15`,
  PASSWORD_SHOW: EYE,
  TICK_SIMPLE: "M5 12.5l4.5 4.5L19 7.5",
} as const;

export type IconType = keyof typeof glyphs;
