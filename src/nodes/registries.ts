import { hub } from "./classes";
import type { Registry } from "./decoder";
import { heatingDevices, heatingProducts } from "./heating/registry";
import { hubProfile } from "./hub/hub";

// Where two kinds of node can't be told apart by themselves, the one further up wins.

export const productRegistry: Registry = [...heatingProducts];

export const deviceRegistry: Registry = [{ profile: hub.isProfile, decode: hubProfile }, ...heatingDevices];
