import { createReducer } from "@reduxjs/toolkit";
import { fromJS, type Map as ImmutableMap } from "immutable";
import { changeEnv, loadConfig } from "./actions";
import { createDefaultConfig } from "./default-config";
import { type ConfigTree, mergeConfig } from "./merge-config";

export type MergedConfig = ImmutableMap<string, unknown>;
export interface ConfigState {
  mergedConfig: MergedConfig;
}

const merge = (...layers: (ConfigTree | undefined)[]) => fromJS(mergeConfig(layers)) as MergedConfig;

export const initialState: ConfigState = { mergedConfig: merge(createDefaultConfig()) };

export const config = createReducer(initialState, (builder) => {
  builder
    .addCase(loadConfig, (_, { payload }) => ({
      mergedConfig: merge(payload.config, { configSaved: true }),
    }))
    .addCase(changeEnv, (_, { payload }) => ({ mergedConfig: merge(createDefaultConfig(), payload) }));
});
