import { HOME_DASHBOARD_CONFIG, HOME_QUICK_ACTION_CONFIG } from "@/api/rights";
import { getHomePermissionKey, hasPermission, hasPermissionsDocument } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";

/** Nobody may rearrange anything before it is known what the user may do. */
const holds = (template: string) => (state: RootState) =>
  hasPermissionsDocument(state) && hasPermission(state, getHomePermissionKey(state, template));

export const getCanEditProducts = holds(HOME_DASHBOARD_CONFIG);
export const getCanEditQuickActions = holds(HOME_QUICK_ACTION_CONFIG);
