import { createSelectorCreator, weakMapMemoize } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";

/** For selectors that pick items of a home: a list stays the same for as long as none of its items has changed. */
export const createItemsSelector = createSelectorCreator({
  memoize: weakMapMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
});
