import { createAction } from "@reduxjs/toolkit";

interface Visibility {
  isVisible?: boolean;
}

/** Opens the side menu, or closes it. */
export const toggleNavigation = createAction(
  "corvel/appmenu/CHANGE_NAVIGATION_VISIBILITY",
  (payload: Visibility = {}) => ({ payload }),
);
