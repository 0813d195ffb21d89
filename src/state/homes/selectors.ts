import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";

export const getCurrentHomeId = (state: RootState) => state.homes.currentHomeId;
/** The current home's id as the platform takes it. */
export const getAPIHomeId = getCurrentHomeId;
export const getHomeItems = (state: RootState) => state.homes.homeItems;
/** Whether the account has no home yet, or none any more. */
export const getHasNoHome = (state: RootState) => getUserId(state) !== "" && getHomeItems(state).length === 0;
export const getCurrentHome = (state: RootState) =>
  getHomeItems(state).find(({ id }) => id === getCurrentHomeId(state));
export const placeOfName = (homeId: string) => `name of ${homeId}`;
export const getCurrentHomeName = (state: RootState) => getCurrentHome(state)?.name ?? "";
export const getPrimaryHomeId = (state: RootState) =>
  getHomeItems(state).find(({ primary }) => primary)?.id ?? "";
export const getIsCurrentHomePrimary = (state: RootState) => getCurrentHome(state)?.primary ?? false;

export const getIsSwitching = (state: RootState) => state.homes.isSwitching;
export const getIsAdding = (state: RootState) => state.homes.isAdding;
export const getIsLeaving = (state: RootState) => state.homes.isLeaving;
export const getIsUploadingPicture = (state: RootState) => state.homes.isUploadingPicture;

const ROLES = ["OWNER", "PARTNER", "FAMILY", "GUEST"] as const;
type Role = (typeof ROLES)[number];

/**
 * What the signed-in user is in the current home. Whoever isn't told counts as one to whom all is open, and an owner can't
 * leave a full home by mistake.
 */
function getRole(state: RootState): Role | undefined {
  const home = getCurrentHome(state);
  if (!home) return undefined;
  if (home.owner) return "OWNER";
  const told = ROLES.find((role) => role === home.type?.trim().toUpperCase());
  return told ?? (home.owner === false ? "PARTNER" : "OWNER");
}
export const getIsUserTypeOwner = (state: RootState) => getRole(state) === "OWNER";
export const getIsUserTypeOwnerOrPartner = (state: RootState) =>
  ["OWNER", "PARTNER"].includes(getRole(state) ?? "");
export const getIsUserTypeFamily = (state: RootState) => getRole(state) === "FAMILY";
export const getIsUserTypeGuest = (state: RootState) => getRole(state) === "GUEST";
