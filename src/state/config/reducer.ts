import { createReducer } from "@reduxjs/toolkit";
import { changeEnv, loadConfig } from "./actions";
import { createDefaultConfig } from "./default-config";
import { type ConfigTree, mergeConfig } from "./merge-config";

export interface ConfigState {
  mergedConfig: ConfigTree;
}

export const initialState: ConfigState = { mergedConfig: createDefaultConfig() };

export const config = createReducer(initialState, (builder) => {
  builder
    .addCase(loadConfig, (_, { payload }) => ({
      mergedConfig: mergeConfig([payload.config, { configSaved: true }]),
    }))
    .addCase(changeEnv, (_, { payload }) => ({
      mergedConfig: mergeConfig([createDefaultConfig(), payload]),
    }));
});
