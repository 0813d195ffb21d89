import { createAction } from "@reduxjs/toolkit";
import type { ConfigTree } from "./merge-config";

/** The configuration has been put together anew. */
export const loadConfig = createAction<{ config?: ConfigTree }>("corvel/config/LOAD_CONFIG");
/** A tester has chosen another environment. Its country and global values come with the next load. */
export const changeEnv = createAction<ConfigTree>("corvel/config/CHANGE_ENV");
