import type { Artwork } from "../glyph";

/**
 * What the sign-in screen, alerts and headers show. It is there from the start; all other artwork loads later.
 * Many outlines come from Lucide: see NOTICE.
 */
export const firstScreens = {
  Back: "M15 5l-7 7 7 7",
  CircleFilled: { solid: "M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0z" },
  Close: "M5.5 5.5l13 13M18.5 5.5l-13 13",
  Edit: "M21.17 6.81a1 1 0 0 0-3.98-3.98l-13.35 13.34a2 2 0 0 0-.5 .83l-1.32 4.36a.5 .5 0 0 0 .62 .62l4.36-1.32a2 2 0 0 0 .83-.5zM15 5l4 4",
  Exclamation: {
    solid:
      "M10.3 4.7a1.7 1.7 0 0 1 3.4 0l-.5 9a1.2 1.2 0 0 1-2.4 0zM10.4 19a1.6 1.6 0 1 0 3.2 0 1.6 1.6 0 1 0-3.2 0z",
  },
  Info: "M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zM12 16v-4M12 8h.01",
  MultiChoiceOff: "M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3z",
  MultiChoiceOn:
    "M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3zM7.5 12.3l3 3 6-6.3",
  PasswordHide:
    "M10.73 5.08a10.74 10.74 0 0 1 11.21 6.57 1 1 0 0 1 0 .7 10.8 10.8 0 0 1-1.45 2.49M14.08 14.16a3 3 0 0 1-4.24-4.24M17.48 17.5a10.75 10.75 0 0 1-15.42-5.15 1 1 0 0 1 0-.7 10.75 10.75 0 0 1 4.45-5.14M2 2l20 20",
  PasswordShow:
    "M2.06 12.35a1 1 0 0 1 0-.7 10.75 10.75 0 0 1 19.88 0 1 1 0 0 1 0 .7 10.75 10.75 0 0 1-19.88 0M9 12a3 3 0 1 0 6 0 3 3 0 1 0-6 0z",
  Send: "M13.27 17.55a3 3-45 0 0-2.55 0l-5.51 2.57a1 1-45 0 1-1.2-1.34l7.07-16.98a1 1-45 0 1 1.84 0l7.07 16.98a1 1-45 0 1-1.34 1.28zM12 1.2v16.06",
  TickSimple: "M5 12.5l4.5 4.5 9.5-9.5",
} satisfies Record<string, Artwork>;
