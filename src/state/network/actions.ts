import { createAction } from "@reduxjs/toolkit";

/** The phone got or lost its network. */
export const setIsOnline = createAction<boolean>("corvel/network/SET_IS_ONLINE");
