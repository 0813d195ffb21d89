import type { RootState } from "@/state/root-reducer";

const getSummary = (state: RootState) => state.serviceStatus.summary;
export const getSummaryItems = (state: RootState) => getSummary(state).components;
export const getSummaryStatus = (state: RootState) => getSummary(state).status.description;
export const getIsLoading = (state: RootState) => state.serviceStatus.isLoading;
/** Whether something shows already while it is read again. */
export const getIsRefreshing = (state: RootState) => getIsLoading(state) && getSummaryItems(state).length > 0;
