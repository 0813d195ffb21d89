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
export const getCurrentHomeName = (state: RootState) => getCurrentHome(state)?.name ?? "";
export const getPrimaryHomeId = (state: RootState) =>
  getHomeItems(state).find(({ primary }) => primary)?.id ?? "";
export const getIsCurrentHomePrimary = (state: RootState) => getCurrentHome(state)?.primary ?? false;

export const getIsSwitching = (state: RootState) => state.homes.isSwitching;
export const getIsAdding = (state: RootState) => state.homes.isAdding;
export const getIsRenaming = (state: RootState) => state.homes.isRenaming;
export const getIsLeaving = (state: RootState) => state.homes.isLeaving;
export const getIsUploadingPicture = (state: RootState) => state.homes.isUploadingPicture;

/** What the signed-in user is in the current home. */
const isUser =
  (...types: string[]) =>
  (state: RootState) => {
    const { owner, type = "" } = getCurrentHome(state) ?? {};
    return types.includes(owner ? "OWNER" : type.toUpperCase());
  };
export const getIsUserTypeOwner = isUser("OWNER");
export const getIsUserTypeOwnerOrPartner = isUser("OWNER", "PARTNER");
export const getIsUserTypeFamily = isUser("FAMILY");
export const getIsUserTypeGuest = isUser("GUEST");
const isNamedMember = isUser("PARTNER", "FAMILY", "GUEST");
/** Whether it is known that the current home is somebody else's. */
export const getIsPlainMember = (state: RootState) =>
  isNamedMember(state) || (getCurrentHome(state)?.owner === false && !getIsUserTypeOwner(state));
