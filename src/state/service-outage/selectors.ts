import type { RootState } from "@/state/root-reducer";

export const getServiceOutageStatus = (state: RootState) => state.serviceOutage.payload;
export const getServiceOutageEtag = (state: RootState) => state.serviceOutage.etag;
