import { createAction } from "@reduxjs/toolkit";
import type { ConfigTree } from "./merge-config";

/** The configuration has been put together anew. */
export const loadConfig = createAction<{ config: ConfigTree }>("corvel/config/LOAD_CONFIG");
