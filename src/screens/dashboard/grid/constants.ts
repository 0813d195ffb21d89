import { GROUP_SIZE } from "@/state/dashboard/layout";
import { size } from "@/theme/theme";

export const CELLS_PER_PAGE = GROUP_SIZE;
/** How long a cell takes to shrink. */
export const DELETE_ANIMATION_DURATION = 500;
export const WAIT_DELETE_ANIMATION_DURATION = 550;
/** Of the bar with the buttons that change the layout. */
export const MENU_HEIGHT = 56 + size.ss8;
