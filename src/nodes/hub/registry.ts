import { hub } from "../classes";
import type { Registry } from "../decoder";
import { hubProfile } from "./hub";

export const hubDevices: Registry = [{ profile: hub.isProfile, decode: hubProfile }];
