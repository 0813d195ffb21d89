import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

export const getIsUserInSecurityMode = (state: RootState) => state.security.isInSecurityMode;

/** Whether anything in the home raises the alarm. */
export const getIsSecurityHomeWithSecurityInstalled = (state: RootState) =>
  getProductItems(state).some(({ props }) => props.capabilities?.includes("SECURITY_DEVICE"));

export const getIsDeviceInSecurity = (state: RootState, { id }: { id: string }) =>
  getProductItems(state).some(
    (product) => product.id === id && product.props.capabilities?.includes("SECURITY_DEVICE"),
  );
