import { createReducer } from "@reduxjs/toolkit";
import { fromJS, type Map as ImmutableMap } from "immutable";
import { loadConfig } from "./actions";
import { defaultConfig } from "./default-config";
import { type ConfigTree, mergeConfig } from "./merge-config";

export type MergedConfig = ImmutableMap<string, unknown>;
export interface ConfigState {
  mergedConfig: MergedConfig;
}

const toMap = (tree: ConfigTree) => fromJS(tree) as MergedConfig;

export const initialState: ConfigState = { mergedConfig: toMap(defaultConfig) };

export const config = createReducer(initialState, (builder) => {
  builder.addCase(loadConfig, (_, { payload }) => ({
    mergedConfig: toMap(mergeConfig([payload.config, { configSaved: true }])),
  }));
});
